import { logScreenEvent, logTapEvent } from '@/analytics/events';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { globalValues } from '@/core/state/globalValues';
import { getCallDurations } from '../callDurations';
import { otherPerson, type Choice, type Complaint } from './complaint';

export interface Origin {
  source: string;
  channelId: string;
}

function commonProperties(complaint: Complaint, { source, channelId }: Origin) {
  const { subject, isHost, entityType } = complaint;
  const { audioDuration, videoDuration } = getCallDurations(subject);
  return {
    [A.SOURCE]: source,
    [A.CALL_ID]: subject.id,
    [A.BOOKING_DATE]: subject.booking_date,
    [A.BOOKED_AT]: subject.booked_at,
    [A.CALL_TYPE]: subject.type,
    [A.AUDIO_DURATION]: audioDuration,
    [A.VIDEO_DURATION]: videoDuration,
    [A.USER_ID]: globalValues.getState().user?.user_id,
    [isHost ? A.CUSTOMER_ID : A.HOST_ID]: otherPerson(complaint, 'id'),
    [A.IS_HOST]: isHost,
    ...(entityType === 'chat' && { [A.CHAT_ID]: channelId }),
  };
}

export function logSheetViewed(complaint: Complaint, origin: Origin): void {
  const [ofUser, ofHost] = complaint.isBlock
    ? [A.VIEWED_BLOCK_USER_BOTTOM_SHEET, A.VIEWED_BLOCK_HOST_BOTTOM_SHEET]
    : [A.VIEWED_REPORT_USER_BOTTOM_SHEET, A.VIEWED_REPORT_HOST_BOTTOM_SHEET];
  logScreenEvent(complaint.isHost ? ofUser : ofHost, commonProperties(complaint, origin));
}

export function logSubmitted(complaint: Complaint, origin: Origin, { reasonId, summary }: Choice): void {
  logTapEvent(complaint.isBlock ? A.TAP_BLOCK_SUBMIT_CTA : A.TAP_REPORT_SUBMIT_CTA, {
    ...commonProperties(complaint, origin),
    [A.SCREEN_NAME]: complaint.isBlock ? A.BLOCK_BOTTOM_SHEET : A.REPORT_BOTTOM_SHEET,
    [A.BLOCKED_USER_ID]: otherPerson(complaint, 'id'),
    [A.REASON_CATEGORY]: String(reasonId),
    [A.IS_DESCRIPTION]: summary.trim() !== '',
    [A.CUSTOM_USER_CONTENT]: summary,
  });
}
