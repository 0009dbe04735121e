import { isAxiosError, type AxiosInstance } from 'axios';
import { STORAGE_KEYS } from '@/constants/storageKeys';
import { attempt, isRefusal, logError, statusOf } from '../errors';
import type { TokenPair } from '../models/user';
import { GlobalStateConstants, GlobalStateSingleton } from '../state/GlobalStateSingleton';
import { holdPerson, watchPerson } from '../state/person';
import { rawStore } from '../storage/rawStore';
import { fetchDataWithoutParse, saveData } from '../storage/storage';
import { textOf } from '../utils/values';
import { goesToOurServer, plainClient } from './createClient';
import type { Request } from './requestOptions';
import { isTimeout } from './retries';
import { UNREADABLE, unreadable } from './unreadable';

export const REFRESH_PATH = 'api/token/refresh';

const { ACCESS_TOKEN, REFRESH_TOKEN } = STORAGE_KEYS;

const storedAccessToken = () => fetchDataWithoutParse(ACCESS_TOKEN);
const storedRefreshToken = () => fetchDataWithoutParse(REFRESH_TOKEN);

export const isExpiredLogin = (error: unknown, request: Request) =>
  statusOf(error) === 401 && goesToOurServer(request);

/** At most one for each client. */
const exchanges = new Set<Promise<unknown>>();

/**
 * Exchanges the stored pair for a new one and answers the access token to go on with. If the other client, a logout or
 * a login changed the pair meanwhile, that holds, whatever our own answer is.
 */
export async function exchangeTokens(client: AxiosInstance): Promise<string | null> {
  const isSamePerson = watchPerson();
  const [access, refresh] = await Promise.all([storedAccessToken(), storedRefreshToken()]);
  const isOvertaken = async () => (await storedRefreshToken()) !== refresh || !isSamePerson();

  const exchange = client
    .post<Partial<TokenPair>>(
      REFRESH_PATH,
      { access, refresh },
      { expectsRecord: true, timeoutIsFinal: true },
    )
    .then(async (response) => {
      if (await isOvertaken()) return storedAccessToken();
      const { data } = response;
      if (!textOf(data.access)) throw unreadable('The answer holds no token', response);
      await holdPerson(async () => {
        await saveData(ACCESS_TOKEN, data.access);
        await saveData(REFRESH_TOKEN, data.refresh);
      });
      return data.access ?? null;
    });
  exchanges.add(exchange);
  try {
    return await exchange;
  } catch (error) {
    // A server that takes each refresh token once refuses the slower client, perhaps before the other has stored its pair.
    if (statusOf(error)) await Promise.allSettled(exchanges);
    if (await isOvertaken()) return await storedAccessToken();
    throw error;
  } finally {
    exchanges.delete(exchange);
  }
}

/**
 * The new access token, or null after a failure, which also removes the stored pair. But nobody loses their login to
 * our own time limit or to a Wi-Fi portal's page: those are thrown, and the next 401 tries again.
 */
export async function refreshAuthToken(): Promise<string | null> {
  try {
    return await exchangeTokens(plainClient);
  } catch (error) {
    logError('Failed to refresh token:', error);
    if (isAxiosError(error) && (isTimeout(error) || error.code === UNREADABLE)) throw error;
    // Nor does a server that is away for a moment end a paid call.
    if (!isRefusal(error) && GlobalStateSingleton.getValue(GlobalStateConstants.ACTIVE_CALL)) throw error;
    await attempt('Token refresh failed:', () => rawStore.remove(ACCESS_TOKEN, REFRESH_TOKEN));
    return null;
  }
}

/** One refresh for all the requests of a client that meet a 401 together; they go on in the order they came. */
export function shareRefresh(refresh: () => Promise<string | null>) {
  let running: Promise<string | null> | undefined;
  return async (refusedToken: string | null): Promise<string | null> => {
    if (running) return running;
    const stored = await storedAccessToken();
    // A slow 401 can arrive after the refresh that it asks for has ended.
    if (!running && (stored || null) !== refusedToken) return stored;
    return (running ??= refresh().finally(() => (running = undefined)));
  };
}
