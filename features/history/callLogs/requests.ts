import { useInfiniteQuery } from '@tanstack/react-query';
import { QueryKeys } from '@/constants/queryKeys';
import { STORAGE_KEYS } from '@/constants/storageKeys';
import { cursorPagedList } from '@/core/query/cursorPages';
import { queryClient } from '@/core/query/queryClient';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { globalValues } from '@/core/state/globalValues';
import { fetchDataWithoutParse } from '@/core/storage/storage';
import { useFetchMissedCallBadgeCount } from '../../calls/useFetchMissedCallBadgeCount';
import {
  transformCallLogSession,
  transformMissedCallApiResponse,
  transformTherapistResponse,
} from './callLogModel';

const getCallLogSessions = (isHost: boolean, isTherapist: boolean) =>
  cursorPagedList({
    queryKey: [QueryKeys.CallLogSessions, { isHost, isTherapist }],
    path: isTherapist ? '/therapists/appointments/finished/' : '/experts/bookings/past-sessions/',
    toRaw: isTherapist ? transformTherapistResponse : undefined,
    transform: transformCallLogSession,
  });

export function useCallLogSessions(enabled = true) {
  const { isHost, isTherapist } = useGlobalContext('isHost', 'isTherapist');
  return useInfiniteQuery({ ...getCallLogSessions(Boolean(isHost), Boolean(isTherapist)), enabled });
}

const getMissedCalls = cursorPagedList({
  queryKey: [QueryKeys.MissedCalls, {}],
  path: 'experts/bookings/missed-calls/',
  transform: transformMissedCallApiResponse,
});

export const useMissedCalls = (enabled = true) => useInfiniteQuery({ ...getMissedCalls, enabled });

/** Fetches nothing, as the missed tab's query is disabled: that tab reloads when it is next shown. */
export const invalidateMissedCalls = () =>
  queryClient.invalidateQueries({ queryKey: getMissedCalls.queryKey, exact: true });

export const areMissedCallsOutdated = () =>
  queryClient.getQueryState(getMissedCalls.queryKey)?.isInvalidated === true;

/** Gives the function that counts the calls missed since the newest one that the host has seen. */
export function useRecountMissedCalls() {
  const { fetchMissedCallBadgeCount } = useFetchMissedCallBadgeCount();
  return async () => {
    if (!globalValues.getState().isHost) return;
    const since = await fetchDataWithoutParse(STORAGE_KEYS.LAST_MISSED_CALL_TIMESTAMP);
    if (since) await fetchMissedCallBadgeCount(since);
  };
}
