import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { EVENT_NAMES, type EventName } from '@/constants/eventNames';
import { attempt, logError } from '@/core/errors';
import { crashReports } from '@/platform/kits/crashReports';
import { meta } from '@/platform/kits/meta';
import { moEngage } from '@/platform/kits/moEngage';
import { debugLog } from './debugLog';
import { asPurchaseParams, asTexts, type EventPropertyMap, withoutSecrets } from './properties';
import {
  identifyUser,
  sendToFirebase,
  sendToMeta,
  setFirebaseUserProperties,
  setMoEngageAttributes,
} from './services';
import { getRechargeCount } from './userProperties';

const EventCategory = {
  TAP: 'tap',
  SCREEN_VIEW: 'screen_view',
  IMPRESSION: 'impression',
  CONVERSION: 'conversion',
  NONE: 'none',
  APP: 'app',
  NOTIFICATION: 'notification',
} as const;
export type EventCategoryKey = keyof typeof EventCategory;

const EventFor = {
  GA: 'ga',
  META: 'meta',
  MIXPANEL: 'mixpanel',
  ALL: 'all',
  MOENGAGE: 'moengage',
} as const;
type Destination = (typeof EventFor)[keyof typeof EventFor];

/** The call screens send these through `logEvent`; `track` refuses them. */
const WITHOUT_BUILDER: EventName[] = [
  EVENT_NAMES.PARTICIPANT_LEFT_CALL,
  EVENT_NAMES.PARTICIPANT_JOINED_CALL,
  EVENT_NAMES.HOST_HANDLE_HUNG_CALL,
  EVENT_NAMES.HANDLE_BOOKING_CANCEL,
  EVENT_NAMES.HANDLE_BOOKING_FINISHED,
  EVENT_NAMES.HANDLE_CALL_ENDED,
  EVENT_NAMES.HANDLE_BOOKING_ACCEPTED,
];

/** The payload builder of each event. So far every event sends the properties that it is given. */
const Events = new Map(
  Object.values(EVENT_NAMES)
    .filter((name) => !WITHOUT_BUILDER.includes(name))
    .map((name) => [name, withoutSecrets]),
);

/**
 * The event layer of the therapist, session-history and payout screens. Its dashboards expect other rules than those of
 * `logEvent`: no event id, `is_debug` always false, the global properties win over the caller's, never AppsFlyer, and
 * each service fails on its own. Nothing here fails toward the caller, and there is nothing to wait for.
 */
class AppEvent {
  track(
    name: EventName,
    properties?: EventPropertyMap,
    category: EventCategoryKey = 'NONE',
    destination: Destination = EventFor.ALL,
  ) {
    try {
      const buildPayload = Events.get(name);
      if (!buildPayload) throw new Error(`No payload builder for ${name}`);
      const event = {
        ...buildPayload(properties),
        [AnalyticsConstants.CATEGORY]: EventCategory[category],
        [AnalyticsConstants.RECHARGE_COUNT]: getRechargeCount(),
        [AnalyticsConstants.IS_DEBUG]: false,
      };
      debugLog?.post(name, event);

      const goesTo = (service: Destination) => destination === service || destination === EventFor.ALL;
      if (goesTo(EventFor.META)) this.logEventToMeta(name, event);
      if (goesTo(EventFor.GA)) this.logEventToGA(name, event);
      if (goesTo(EventFor.MOENGAGE)) this.logEventToMoengage(name, event);
    } catch (error) {
      crashReports.log(`error tracking events ${String(error)}`);
      logError('Error tracking events', error);
    }
  }

  purchase({
    value,
    currency,
    extraParams,
  }: {
    value: number | string;
    currency: string;
    extraParams?: EventPropertyMap;
  }) {
    void attempt('Purchase event failed', () => {
      const amount = typeof value === 'string' ? parseFloat(value) : value;
      const params = asPurchaseParams(extraParams);
      meta.logPurchase(amount, currency, params);
      const event = { value: amount, currency, ...params };
      debugLog?.post(EVENT_NAMES.PURCHASE, event);
      this.logEventToGA(EVENT_NAMES.PURCHASE, event);
    });
  }

  setUserProperties(properties: EventPropertyMap) {
    void attempt('Setting user properties failed', () => {
      const safe = withoutSecrets(properties);
      setFirebaseUserProperties(safe);
      setMoEngageAttributes(safe);
      debugLog?.post(EVENT_NAMES.SET_USER_PROPERTIES, safe);
    });
  }

  setGlobalUserProperties(properties: EventPropertyMap) {
    void attempt('Setting user properties failed', () => {
      const safe = withoutSecrets(properties);
      identifyUser(safe);
      debugLog?.post(EVENT_NAMES.SET_USER_GLOBAL_PROPERTIES, asTexts(safe));
    });
  }

  private logEventToGA(name: string, payload: EventPropertyMap) {
    void attempt('Firebase Analytics event failed', () => sendToFirebase(name, payload));
  }

  private logEventToMeta(name: string, payload: EventPropertyMap) {
    void attempt('Meta event failed', () => sendToMeta(name, payload));
  }

  private logEventToMoengage(name: string, payload: EventPropertyMap) {
    void attempt('MoEngage event failed', () => moEngage.trackEvent(name, payload));
  }
}

export const AppEvents = new AppEvent();
