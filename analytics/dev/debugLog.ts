import type { EventPropertyMap } from '../properties';
import { analyticsDebugEventStore as store } from './analyticsDebugEventStore';
import { maskSecrets } from './maskSecrets';

const convertEventPayload = (properties: EventPropertyMap) =>
  Object.entries(properties).map(([name, value]) => ({ id: name, name, value }));

export function post(name: string, properties: EventPropertyMap) {
  store.post(name, convertEventPayload(maskSecrets(properties)), []);
}

/** Prints the caller's own properties, and posts the whole event with an error for each property that lacks a value. */
export function postCheckedEvent(name: string, own: EventPropertyMap, event: EventPropertyMap) {
  try {
    console.log(`AnalyticsEvent - ${name}: ${JSON.stringify(maskSecrets(own), null, 2)}`);
    const entries = convertEventPayload(maskSecrets(event));
    const errors = entries
      .filter(({ value }) => !store.validateFieldValue(value))
      .map(({ id, value }) => ({
        propertyId: id,
        message: `Missing / Invalid value received for key "${id}" : "${String(value)}"`,
      }));
    if (entries.length > 0) store.post(name, entries, errors);
  } catch {
    console.warn(`Analytics event - ${name} has invalid properties value: `, Object.keys(event));
  }
}
