import { setTimeout as wait } from 'node:timers/promises';
import type { HttpBindings } from '@hono/node-server';
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response';
import type { Context, MiddlewareHandler } from 'hono';
import type { ContentfulStatusCode } from 'hono/utils/http-status';
import { isForm } from '../http/forms';

interface ReceivedRequest {
  method: string;
  path: string;
  /** The query as it was sent, with its "?". */
  search: string;
  query: Record<string, string[]>;
  /** By lower-case name. */
  headers: Record<string, string>;
  /** Parsed if it is JSON, a list of `FormPart` if it is a form, null if there is none. */
  body: any;
  /** Null while there is no answer, and for ever if it was lost. */
  status: number | null;
}

/** One part of a multipart form, in the order of sending. */
type FormPart =
  { name: string; value: string } | { name: string; fileName: string; type: string; bytes: Buffer };

type Fault = { pattern: string; times: number } & (
  | { kind: 'fail'; status: number; body: unknown }
  | { kind: 'hang' }
  | { kind: 'slow'; ms: number }
  | { kind: 'lose' }
  | { kind: 'cut' }
);

/** A pattern is a path, with "*" for any one part, and perhaps a method in front: "PATCH /experts/sessions/*". */
export function matches(pattern: string, request: Pick<ReceivedRequest, 'method' | 'path'>) {
  const [path = '', method = request.method] = pattern.split(' ').reverse();
  const [wanted, given] = [path, request.path].map((text) => text.split('/').filter(Boolean));
  return (
    method === request.method &&
    wanted!.length === given!.length &&
    wanted!.every((part, index) => part === '*' || part === given![index])
  );
}

export type Traffic = ReturnType<typeof createTraffic>;
export type NodeEnv = { Bindings: HttpBindings };

/** Notes every request, and lets the faults that were ordered happen to it. */
export function createTraffic() {
  const requests: ReceivedRequest[] = [];
  const faults = new Set<Fault>();
  const hanging = new Map<() => void, ReceivedRequest>();

  const middleware: MiddlewareHandler<NodeEnv> = async (c, next) => {
    const request = await describe(c);
    requests.push(request);
    const fault = [...faults].find(({ pattern }) => matches(pattern, request));
    if (fault && --fault.times <= 0) faults.delete(fault);

    if (fault?.kind === 'hang') await new Promise<void>((release) => hanging.set(release, request));
    if (fault?.kind === 'slow') await wait(fault.ms, undefined, { ref: false });

    if (fault?.kind === 'fail') c.res = c.json(fault.body, fault.status as ContentfulStatusCode);
    else if (fault?.kind !== 'cut') await next();

    if (fault?.kind === 'cut' || fault?.kind === 'lose') breakOff(c);
    else request.status = c.res.status;
  };

  function mend(pattern?: string) {
    for (const fault of faults) if (!pattern || fault.pattern === pattern) faults.delete(fault);
    for (const [release, request] of hanging) {
      if (pattern && !matches(pattern, request)) continue;
      hanging.delete(release);
      release();
    }
  }

  return { requests, faults, middleware, mend };
}

async function describe(c: Context): Promise<ReceivedRequest> {
  return {
    method: c.req.method,
    path: c.req.path,
    search: new URL(c.req.url).search,
    query: { ...c.req.queries() },
    headers: { ...c.req.header() },
    body: isForm(c) ? await readParts(c) : await readText(c),
    status: null,
  };
}

async function readText(c: Context) {
  const text = await c.req.text();
  return text ? c.req.json().catch(() => text) : null;
}

/** A form that can't be read is an empty one, which its route refuses. */
async function readParts(c: Context): Promise<FormPart[]> {
  const form = await c.req.formData().catch(() => new FormData());
  return Promise.all(
    [...form].map(async ([name, value]) =>
      typeof value === 'string'
        ? { name, value }
        : {
            name,
            fileName: value.name,
            type: value.type,
            bytes: Buffer.from(await value.arrayBuffer()),
          },
    ),
  );
}

/** Ends in the middle of an answer. If not one byte arrived, a browser would repeat the request by itself. */
function breakOff(c: Context<NodeEnv>) {
  c.env.outgoing.socket?.end('HTTP/1.1 200 OK\r\nContent-Length: 100\r\n\r\n{');
  c.res = RESPONSE_ALREADY_SENT;
}
