import { logScreenEvent, logTapEvent, type EventPropertyMap } from '@/analytics/events';
import { AnalyticsConstants } from '@/constants/analyticsConstants';

const ofCard = (hostData: EventPropertyMap, screenName: string, position: number) => ({
  ...hostData,
  [AnalyticsConstants.SCREEN_NAME]: screenName,
  [AnalyticsConstants.CARD_POSITION]: position,
});

const trackers = {
  trackTapCertificationsCta: (label: string, category: string) =>
    logTapEvent(AnalyticsConstants.TAP_CERTIFICATIONS_CTA, {
      [AnalyticsConstants.SCREEN_NAME]: AnalyticsConstants.CERTIFICATIONS_FLOW,
      [AnalyticsConstants.LABEL]: label,
      [AnalyticsConstants.CATEGORY]: category,
    }),

  trackTapCertifiedListenerBadge: (hostData: EventPropertyMap, screenName: string, position: number) =>
    logTapEvent(AnalyticsConstants.TAP_CERTIFIED_LISTENER_BADGE, ofCard(hostData, screenName, position)),

  trackViewedCertifiedListenerBs: (
    hostData: EventPropertyMap,
    screenName: string,
    position: number,
    title: string,
  ) =>
    logScreenEvent(AnalyticsConstants.VIEWED_CERTIFIED_LISTENER_BS, {
      ...ofCard(hostData, screenName, position),
      [AnalyticsConstants.CERTIFICATE_TITLE]: title,
    }),

  trackTapCertificateDetailsUrl: (
    hostData: EventPropertyMap,
    screenName: string,
    position: number,
    url: string,
    title: string,
  ) =>
    logTapEvent(AnalyticsConstants.TAP_CERTIFICATE_DETAILS_URL, {
      ...ofCard(hostData, screenName, position),
      [AnalyticsConstants.URL]: url,
      [AnalyticsConstants.CERTIFICATE_TITLE]: title,
    }),
};

/** The events about certificates. The trackers never change. */
export const useTrack = () => trackers;
