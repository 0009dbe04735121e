import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { appsFlyer } from '@/platform/kits/appsFlyer';
import { logIfItFails } from './logIfItFails';
import type { EventPropertyMap } from './properties';

/** The only events that AppsFlyer gets, each with the name it has there. */
const appsflyerEvents = new Map<string, string>([
  [AnalyticsConstants.LOGIN, 'af_login'],
  [AnalyticsConstants.CALL_CONNECTED, 'call_connected'],
  [AnalyticsConstants.PAYMENT_SUCCESS, 'payment_success'],
  [AnalyticsConstants.PURCHASE, 'af_purchase'],
]);

export function sendAppsFlyerEvent(eventName: string, values: EventPropertyMap = {}) {
  send('AppsFlyer event', eventName, values);
}

export function sendAppsFlyerPurchaseEvent(eventName: string, revenue: number, currency: string) {
  send('AppsFlyer purchase event', eventName, {
    [AnalyticsConstants.AF_REVENUE]: revenue,
    [AnalyticsConstants.AF_CURRENCY]: currency,
  });
}

function send(kind: string, eventName: string, values: EventPropertyMap) {
  const name = appsflyerEvents.get(eventName);
  if (!name) return;
  const logged = appsFlyer
    .logEvent(name, values)
    .then((answer) => console.log(`${kind} logged: ${name}`, answer));
  logIfItFails(`${kind} failed: ${name}`, logged);
}
