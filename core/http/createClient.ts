import axios, { CanceledError, type AxiosAdapter, type AxiosResponse, type CreateAxiosDefaults } from 'axios';
import { STORAGE_KEYS } from '@/constants/storageKeys';
import { device } from '@/platform/kits/device';
import { getEnvVars } from '../env';
import { storedAppOpenCount } from '../state/appOpenCount';
import { watchPerson } from '../state/person';
import { fetchDataWithoutParse } from '../storage/storage';
import type { Request } from './requestOptions';
import { noteSending } from './retries';
import { transport } from './transport';
import { refuseMissingRecord, refuseWebPage } from './unreadable';

const AUTHORIZATION = 'JWT-AUTHORIZATION';
const UPLOAD_TIMEOUT_MS = 120_000;

/** A server that never answers must not mean a spinner for ever. */
export const LONGEST_WAIT_MS = 30_000;

const base = new URL(getEnvVars().BASE_API_URL);

/** Paths are joined to the base; whole addresses (a list's `next`) may point anywhere. */
const wholeAddress = ({ url = '' }: Request) =>
  /^([a-z][a-z\d+.-]*:)?\/\//i.test(url) ? new URL(url, base) : null;

export const goesToOurServer = (request: Request) => (wholeAddress(request) ?? base).host === base.host;

/** What a client does with a request. Each of its tries goes out through `sendOnce`. */
type Send = (request: Request, sendOnce: AxiosAdapter) => Promise<AxiosResponse>;

/** No try goes out for the next person, and no outcome, good or bad, reaches them: the caller sees a cancellation. */
function sendForOnePerson(request: Request, send: Send) {
  const isSamePerson = watchPerson();
  function checkPerson() {
    if (!request.outlivesPerson && !isSamePerson())
      throw new CanceledError('The person has changed', request);
  }
  return send(request, async (attempt) => {
    checkPerson();
    noteSending(attempt);
    return refuseWebPage(transport(attempt)).finally(checkPerson);
  }).finally(checkPerson);
}

/** A client of our back end whose requests are sent by `send`. */
export function createClient(defaults: CreateAxiosDefaults, send: Send) {
  const client = axios.create({
    ...defaults,
    baseURL: base.href,
    paramsSerializer: { indexes: null }, // lists repeat their key, without brackets
    adapter(request) {
      const address = wholeAddress(request);
      if (address && goesToOurServer(request)) {
        address.protocol = base.protocol; // behind a proxy the server writes http:// into `next`
        request.url = address.href;
      }
      if (request.data instanceof FormData) {
        if (request.timeout === defaults.timeout) request.timeout = UPLOAD_TIMEOUT_MS;
        request.timeoutIsFinal = true;
      }
      return sendForOnePerson(request, send);
    },
  });
  client.interceptors.response.use(refuseMissingRecord);
  return client;
}

/** No common headers, no retries, no refresh: for the refresh itself and for outside services. */
export const plainClient = createClient(
  { timeout: LONGEST_WAIT_MS, outlivesPerson: true },
  (request, sendOnce) => sendOnce(request),
);

export function setToken(request: Request, token: string | null): void {
  if (token && goesToOurServer(request)) request.headers.set(AUTHORIZATION, `Bearer ${token}`);
  else request.headers.delete(AUTHORIZATION);
}

export const tokenOf = (request: Request) =>
  (request.headers.get(AUTHORIZATION) as string | undefined)?.replace('Bearer ', '') ?? null;

/** Read anew for every attempt, so that a refreshed token is used at once. */
export async function addCommonHeaders(request: Request, fallback?: { country: string; appOpens: string }) {
  const [token, country] = await Promise.all([
    fetchDataWithoutParse(STORAGE_KEYS.ACCESS_TOKEN),
    fetchDataWithoutParse(STORAGE_KEYS.COUNTRY),
  ]);
  const appOpens = await storedAppOpenCount(); // last: a screen's effects run before the one that counts
  const { versionName, buildNumber } = device.app();
  setToken(request, token);
  request.headers.set({
    'Service-Type': 2,
    'app-version': versionName,
    'app-version-code': buildNumber,
    'X-Country-Code': country || (fallback?.country ?? null),
    'X-App-Open-Count': appOpens || (fallback?.appOpens ?? null),
    'X-Platform-Type': 'android', // the server expects it from every platform
  });
}
