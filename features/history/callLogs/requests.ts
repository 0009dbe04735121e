import { useInfiniteQuery } from '@tanstack/react-query';
import { QueryKeys } from '@/constants/queryKeys';
import { cursorPagedList, type CursorPage } from '@/core/query/cursorPages';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { rowsOf, type Caller, type SessionHistoryItem, type SessionPage } from '../sessionRows';

interface FinishedAppointment extends SessionHistoryItem {
  appointment_date?: string | null;
  starts_at?: string | null;
  customer_profile?: Caller | null;
}

/** Makes a therapist's appointments look like any host's calls. A report names them by their `booking_id`, which stays. */
export const transformTherapistResponse = (page: CursorPage<FinishedAppointment>): SessionPage => ({
  ...page,
  results: rowsOf(page).map((appointment) => ({
    ...appointment,
    booking_date: appointment.appointment_date,
    booked_at: appointment.starts_at,
    customer: appointment.customer_profile,
    type: '',
    session_id: '',
    money_earned: appointment.money_earned ?? 0,
  })),
});

const getCallLogSessions = (isHost: boolean, isTherapist: boolean) =>
  cursorPagedList({
    queryKey: [QueryKeys.CallLogSessions, { isHost, isTherapist }],
    path: isTherapist ? '/therapists/appointments/finished/' : '/experts/bookings/past-sessions/',
    toRaw: isTherapist ? transformTherapistResponse : undefined,
    transform: rowsOf<SessionHistoryItem>,
  });

export function useCallLogSessions(enabled: boolean) {
  const { isHost, isTherapist } = useGlobalContext('isHost', 'isTherapist');
  return useInfiniteQuery({ ...getCallLogSessions(isHost, isTherapist), enabled });
}

const getMissedCalls = cursorPagedList({
  queryKey: [QueryKeys.MissedCalls, {}],
  path: 'experts/bookings/missed-calls/',
  transform: rowsOf<SessionHistoryItem>,
});

export const useMissedCalls = (enabled: boolean) => useInfiniteQuery({ ...getMissedCalls, enabled });
