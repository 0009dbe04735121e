import { useInfiniteQuery } from '@tanstack/react-query';
import { QueryKeys } from '@/constants/queryKeys';
import { cursorPagedList } from '@/core/query/cursorPages';
import { useGlobalContext } from '@/core/state/GlobalContext';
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
