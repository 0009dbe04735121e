import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { getEnvVars } from '@/core/env';
import { logError } from '@/core/errors';
import type { MetaProperties } from '@/platform/kits/meta/contract';

/** The properties of one event or one user, in the order in which they were first written. */
export type EventPropertyMap = Record<string, unknown>;

const { FIREBASE_ID_TOKEN, PAN_CARD_NO } = AnalyticsConstants;

/**
 * What people write or answer, and what their therapist treats, which tells what they suffer from. No outside service gets
 * it. README.md says which events have it.
 */
const PEOPLES_WORDS: readonly string[] = [
  AnalyticsConstants.MESSAGE_TEXT,
  AnalyticsConstants.PREV_MESSAGE_SENT,
  AnalyticsConstants.PREV_RESPONSE_TEXT,
  AnalyticsConstants.CUSTOM_USER_CONTENT,
  AnalyticsConstants.SUMMARY,
  AnalyticsConstants.NAME_ENTERED,
  AnalyticsConstants.PAN_CARD_NAME,
  AnalyticsConstants.VPA,
  AnalyticsConstants.CERTIFICATE_TITLE,
  'feedback_text',
  'answer_selected',
  'therapist_details',
];

const isSecret = (name: string) =>
  name === FIREBASE_ID_TOKEN || (PEOPLES_WORDS.includes(name) && !getEnvVars().SHARES_PEOPLES_WORDS);

/**
 * Every property passes here on its way out. A sign-in token is dropped, and so are people's own words; a tax-card number
 * keeps its last four characters.
 */
export function withoutSecrets(properties: EventPropertyMap = {}): EventPropertyMap {
  const safe = Object.fromEntries(Object.entries(properties).filter(([name]) => !isSecret(name)));
  if (safe[PAN_CARD_NO]) safe[PAN_CARD_NO] = asText(safe[PAN_CARD_NO]).replace(/.(?=.{4})/g, '*');
  return safe;
}

export function asText(value: unknown): string {
  if (typeof value === 'string') return value;
  if (typeof value === 'number') return String(value);
  if (Array.isArray(value)) return value.map(asText).join(',');
  return asJson(value) ?? 'null';
}

export function asTexts(properties: EventPropertyMap): Record<string, string> {
  return Object.fromEntries(Object.entries(properties).map(([name, value]) => [name, asText(value)]));
}

/** The extra parameters of a purchase: texts, without those that have no value. */
export function asPurchaseParams(extraParams?: EventPropertyMap) {
  const given = Object.entries(withoutSecrets(extraParams)).filter(([, value]) => value !== undefined);
  return asTexts(Object.fromEntries(given));
}

/** Meta takes numbers and texts only: anything else goes as JSON, or not at all where it has no JSON form. */
export function getMetaSafeEventProperties(properties: EventPropertyMap | null | undefined): MetaProperties {
  if (!properties) {
    logError('getMetaSafeEventProperties', new Error('No properties given'));
    return {};
  }
  const safe: MetaProperties = {};
  for (const [name, value] of Object.entries(properties)) {
    if (value === undefined || typeof value === 'number' || typeof value === 'string') {
      safe[name] = value;
    } else {
      const json = asJson(value);
      if (json !== undefined) safe[name] = json;
    }
  }
  return safe;
}

function asJson(value: unknown): string | undefined {
  try {
    return JSON.stringify(value);
  } catch {
    return undefined;
  }
}
