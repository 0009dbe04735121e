import { logImpressionEvent, logTapEvent } from '@/analytics/events';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { BOOKING_SOURCE } from '@/constants/enums';
import { EVENT_NAMES } from '@/constants/eventNames';
import type { Medium } from '@/core/models/host';
import { globalValues } from '@/core/state/globalValues';
import { ToolTipContent } from '@/ui/tooltip/toolTips';
import { aboutTherapist, namesOf } from '../../calls/therapistDetails';
import { getCallDurations } from '../../moderation/callDurations';
import { trackCallFlow } from '../../therapy/events';
import { getAvailabilityStatus, type TherapistProfile } from '../../therapy/therapistRecords';
import type { PastHost, SessionHistoryItem } from '../sessionRows';

export const ON_RECENT_SCREEN = { [A.SCREEN_NAME]: A.PAST_SESSION_SCREEN };

/** For the row's `PersonMenu`. */
export function menuEvents(row: SessionHistoryItem) {
  const { audioDuration, videoDuration } = getCallDurations(row);
  const aboutCall = {
    [A.CALL_ID]: row.id,
    [A.BOOKING_DATE]: row.booking_date,
    [A.AUDIO_DURATION]: audioDuration,
    [A.VIDEO_DURATION]: videoDuration,
  };
  const aboutHost = { [A.HOST_ID]: row.expert?.id };
  return {
    opened: {
      ...aboutCall,
      [A.IS_HOST]: false,
      [A.BOOKED_AT]: row.booked_at,
      [A.ACTIVITY_TYPE]: row.type,
    },
    report: { ...aboutCall, ...aboutHost },
    block: { ...aboutCall, ...aboutHost, [A.CALL_TYPE]: row.type },
    unblocked: { [A.SOURCE]: A.PAST_SESSION, ...aboutHost },
  };
}

export function logChatTap(host: PastHost, position: number): void {
  const { audio, video } = host.sessions ?? {};
  logTapEvent(A.TAP_CHAT_CTA, {
    ...ON_RECENT_SCREEN,
    [A.HOST_USER_NAME]: host.name,
    [A.HOST_ID]: host.id,
    [A.HOST_LOCALE]: namesOf(host.preferred_languages),
    [A.HOST_AUDIO_PRICE]: audio?.coins_per_minute ?? '',
    [A.HOST_VIDEO_PRICE]: video?.coins_per_minute ?? '',
    [A.HOST_AUDIO_AVAILABLE]: audio?.is_available ?? false,
    [A.HOST_VIDEO_AVAILABLE]: video?.is_available ?? false,
    [A.CARD_POSITION]: position,
  });
}

/** The dashboards count these with the feed's calls, and tell them apart by the source. */
export const logCallTap = (medium: Medium) =>
  logTapEvent(medium === 'audio' ? A.TAP_AUDIO_CALL : A.TAP_VIDEO_CALL, {
    [A.SCREEN_NAME]: A.HOME_SCREEN,
    [A.SOURCE]: BOOKING_SOURCE.PAST_SESSION_SCREEN,
    [A.WALLET_BALANCE]: globalValues.getState().walletBalance,
  });

export const logChatShowTooltip = () =>
  logImpressionEvent(A.VIEWED_CHAT_TOOLTIP, {
    ...ON_RECENT_SCREEN,
    [A.TOOLTIP_TEXT]: ToolTipContent.CHAT_TOOLTIP,
  });

export const trackInitiateSession = (therapist: TherapistProfile) =>
  trackCallFlow(EVENT_NAMES.TAP_INITIATE_SESSION, 'TAP', A.PAST_SESSION_SCREEN, {
    source: A.SOURCE_DIRECT,
    ...aboutTherapist(therapist),
    host_locale: namesOf(therapist.preferred_languages),
    host_availability_status: getAvailabilityStatus(therapist),
    price: String(therapist.sessions?.video?.coins_per_session ?? ''),
  });
