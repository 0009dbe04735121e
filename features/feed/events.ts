import { logImpressionEvent, logTapEvent } from '@/analytics/events';
import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { BOOKING_SOURCE } from '@/constants/enums';
import type { FeedCard, Medium } from '@/core/models/host';
import { globalValues } from '@/core/state/globalValues';
import { extractHostData, getHostAvailabilityStatus } from '@/core/utils/hostData';
import { isNewCustomer } from '../wallet/newCustomer';
import { offersCall } from './card/callRules';

export const ON_HOME_SCREEN = { [AnalyticsConstants.SCREEN_NAME]: AnalyticsConstants.HOME_SCREEN };

const aboutCard = (host: FeedCard, position: number) => ({
  ...extractHostData(host),
  [AnalyticsConstants.CARD_POSITION]: position,
});

/** Goes by the sessions alone: a busy host counts as active here. */
const getHostActiveStatus = ({ sessions }: FeedCard) => getHostAvailabilityStatus({ sessions });

export function logCardImpression(host: FeedCard, position: number, direction: 'up' | 'down'): void {
  logImpressionEvent(AnalyticsConstants.CARD_IMPRESSION, {
    ...aboutCard(host, position),
    [AnalyticsConstants.IMPRESSION_TYPE]: AnalyticsConstants.SCROLL,
    [AnalyticsConstants.HOST_AUDIO_AVAILABLE_FE]: offersCall(host, 'audio', isNewCustomer()),
    [AnalyticsConstants.IS_CERTIFIED]: Boolean(host.certificates_info?.badge?.url),
    [AnalyticsConstants.HOST_VIDEO_AVAILABLE_FE]: offersCall(host, 'video', isNewCustomer()),
    [AnalyticsConstants.CHAT_CTA_VISIBLE]: String(!host.is_available),
    [AnalyticsConstants.SCROLL_DIRECTION]: direction,
  });
}

export function logCallTap(host: FeedCard, position: number, medium: Medium): void {
  logTapEvent(medium === 'audio' ? AnalyticsConstants.TAP_AUDIO_CALL : AnalyticsConstants.TAP_VIDEO_CALL, {
    ...ON_HOME_SCREEN,
    ...aboutCard(host, position),
    [AnalyticsConstants.SOURCE]: BOOKING_SOURCE.FEED,
    [AnalyticsConstants.WALLET_BALANCE]: globalValues.getState().walletBalance,
  });
}

export function logChatTap(host: FeedCard, position: number): void {
  logTapEvent(AnalyticsConstants.TAP_CHAT_CTA, {
    ...aboutCard(host, position),
    ...ON_HOME_SCREEN,
    [AnalyticsConstants.FAKE_AVAILABILITY_STATUS]: isNewCustomer(),
    [AnalyticsConstants.HOST_ACTIVE_STATUS]: getHostActiveStatus(host),
  });
}
