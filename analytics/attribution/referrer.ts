import { installReferrer } from '@/platform/kits/installReferrer';

const positive = (seconds: unknown) => (Number(seconds) > 0 ? Number(seconds) : null);

/** The campaign that led to the Google Play page. Every field is null where that can't be read. */
export async function getReferrerData() {
  const info = await installReferrer.read().catch(() => null);
  const query = new URLSearchParams(info?.installReferrer ?? '');
  return {
    raw: info?.installReferrer ?? null,
    utm_source: query.get('utm_source'),
    utm_medium: query.get('utm_medium'),
    utm_campaign: query.get('utm_campaign'),
    utm_content: query.get('utm_content'),
    utm_term: query.get('utm_term'),
    gclid: query.get('gclid'),
    gbraid: query.get('gbraid'),
    wbraid: query.get('wbraid'),
    click_timestamp_seconds: positive(info?.referrerClickTimestampSeconds),
    install_begin_timestamp_seconds: positive(info?.installBeginTimestampSeconds),
  };
}

export const getGclid = async () => (await getReferrerData()).gclid;
