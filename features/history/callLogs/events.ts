import { logScreenEvent, logTapEvent } from '@/analytics/events';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { globalValues } from '@/core/state/globalValues';
import type { SessionHistoryItem } from '../sessionRows';

export function logTabChosen(isMissedTab: boolean, unreadCount: number): void {
  const { user } = globalValues.getState();
  logTapEvent(isMissedTab ? A.TAP_MISSED_CALL_SCREEN : A.TAP_CONNECTED_CALL_SCREEN, {
    [A.SCREEN_NAME]: A.PAST_SESSION_SCREEN,
    [A.HOST_USER_NAME]: user?.name,
    [A.HOST_ID]: user?.user_id,
    [A.GENDER]: user?.gender,
    [A.PAST_SESSION_SCREEN_TAB]: isMissedTab ? A.MISSED_PAST_CALLS_SCREEN : A.CONNECTED_PAST_CALLS_SCREEN,
    [A.UNREAD_COUNT]: isMissedTab ? unreadCount : 0,
  });
}

export const logTabViewed = (isMissedTab: boolean) =>
  logScreenEvent(A.VIEWED_PAST_SESSION_SCREEN, {
    [A.SCREEN_NAME]: A.PAST_SESSION_SCREEN,
    [A.Filter]: isMissedTab ? A.MISSED_CALL : A.CONNECTED_CALL,
  });

export const logConnectedChatTap = ({ customer }: SessionHistoryItem, position: number) =>
  logTapEvent(A.TAP_CHAT_CTA, {
    [A.SCREEN_NAME]: A.CONNECTED_CALL,
    [A.USERNAME]: customer?.name,
    [A.USER_ID]: customer?.user_id,
    [A.CARD_POSITION]: position,
  });

/** Unlike its twin above, it names the caller by the profile's id. */
export const logMissedChatTap = ({ customer }: SessionHistoryItem, position: number) =>
  logTapEvent(A.TAP_CHAT_CTA, {
    [A.SCREEN_NAME]: A.PAST_SESSION_SCREEN,
    [A.USER_NAME]: customer?.name,
    [A.USER_ID]: customer?.id,
    [A.CARD_POSITION]: position,
  });

export function logPictureTap({ customer }: SessionHistoryItem): void {
  const { user } = globalValues.getState();
  logTapEvent(A.TAP_PROFILE_ICON, {
    [A.SCREEN_NAME]: A.PROFILE_DETAIL_BOTTOM_SHEET,
    [A.SOURCE]: A.PAST_SESSION_SCREEN,
    [A.USER_ID]: customer?.user_id,
    [A.HOST_ID]: user?.user_id,
  });
}

/** For the row's `PersonMenu`. */
export function menuEvents(row: SessionHistoryItem) {
  const aboutCaller = { [A.CUSTOMER_ID]: row.customer?.user_id, [A.IS_HOST]: true };
  const aboutCall = {
    ...aboutCaller,
    [A.CALL_ID]: row.id,
    [A.BOOKING_DATE]: row.booking_date,
    [A.CALL_DURATION]: row.duration,
  };
  return {
    opened: { ...aboutCall, [A.BOOKED_AT]: row.booked_at, [A.ACTIVITY_TYPE]: row.type },
    report: aboutCall,
    block: { ...aboutCall, [A.CALL_TYPE]: row.type },
    unblock: { ...aboutCaller, [A.SOURCE]: A.CONNECTED_PAST_CALLS_SCREEN },
  };
}
