import { AxiosError, isAxiosError, type AxiosResponse } from 'axios';

export const UNREADABLE = 'ERR_UNREADABLE';

/** It carries no response: nobody may take the status for our server's word on the request. */
export const unreadable = (message: string, { config }: AxiosResponse) =>
  new AxiosError(message, UNREADABLE, config);

// By the body: servers also label an empty answer as HTML. A 5xx page says what it seems to say, and keeps its status.
const isWebPage = ({ status, data }: AxiosResponse) =>
  status < 500 && typeof data === 'string' && /^\s*</.test(data);

/** A Wi-Fi portal or a proxy answers in our server's place, with any status. */
export async function refuseWebPage(sending: Promise<AxiosResponse>): Promise<AxiosResponse> {
  const response = await sending.catch((error: unknown) => {
    if (isAxiosError(error) && error.response && isWebPage(error.response)) return error.response;
    throw error;
  });
  if (isWebPage(response)) throw unreadable('A web page came instead of an answer', response);
  return response;
}

export function refuseMissingRecord(response: AxiosResponse): AxiosResponse {
  const { config, data } = response;
  const isRecord = typeof data === 'object' && data !== null && !Array.isArray(data);
  if (config.expectsRecord && !isRecord) throw unreadable('The answer holds no record', response);
  return response;
}
