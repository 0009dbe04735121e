import type { AxiosResponse } from 'axios';
import { watchPerson } from '../state/person';
import type { Request } from './requestOptions';

interface RunningChange {
  body: unknown;
  answer: Promise<AxiosResponse>;
  signal: Request['signal'];
  isSamePerson: () => boolean;
}

/** The latest change of each address. */
const running = new Map<string, RunningChange>();

const textOfForm = (form: FormData) =>
  JSON.stringify(
    [...form.entries()].map(([name, value]) => {
      const { uri, size, type } = value as { uri?: string; size?: number; type?: string };
      return [name, typeof value === 'string' ? value : { uri, size, type, name: value.name }];
    }),
  );

/**
 * A change that is under way is not sent again: a busy phone hands over both taps of a double before it has drawn
 * anything as disabled, and the second gets the first one's answer.
 */
export function shareRunningChange(
  request: Request,
  send: () => Promise<AxiosResponse>,
): Promise<AxiosResponse> {
  if (request.hasOwnAnswer) return send();
  const address = `${request.method} ${request.url} ${JSON.stringify(request.params)}`;
  const body = request.data instanceof FormData ? textOfForm(request.data) : request.data;

  const latest = running.get(address);
  const isShared = latest?.body === body && !latest?.signal?.aborted && latest?.isSamePerson();
  // A copy each, as axios parses the body in place.
  if (latest && isShared) return latest.answer.then((response) => ({ ...response }));

  const change: RunningChange = {
    body,
    answer: send().finally(() => {
      if (running.get(address) === change) running.delete(address);
    }),
    signal: request.signal,
    isSamePerson: watchPerson(),
  };
  running.set(address, change);
  return change.answer.then((response) => ({ ...response }));
}
