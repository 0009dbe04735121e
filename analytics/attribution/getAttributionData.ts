import axios from 'axios';
import { STORAGE_KEYS } from '@/constants/storageKeys';
import { fetchAdvertisingId } from '@/core/advertisingId';
import { getEnvVars } from '@/core/env';
import { attempt } from '@/core/errors';
import { rawStore } from '@/core/storage/rawStore';
import { appsFlyer } from '@/platform/kits/appsFlyer';
import { device } from '@/platform/kits/device';
import { meta } from '@/platform/kits/meta';
import { permissions } from '@/platform/kits/permissions';
import { getOrCreateEventId } from '../eventId';
import { getExtinfo } from './extinfo';
import { getReferrerData } from './referrer';
import { readStoredAttribution } from './storedAttribution';
import { sha256 } from './userPII';

export type AttributionPayload = Awaited<ReturnType<typeof getAttributionData>>;

const PUBLIC_IP_TIMEOUT_MS = 5_000;

/** What credits an install or a login to a campaign. Fails only when storage or the device's id does. */
export async function getAttributionData() {
  const eventId = await getOrCreateEventId();
  const uniqueId = await device.uniqueId();
  const appsFlyerId = await orNull('the AppsFlyer id', () => appsFlyer.getDeviceId());
  const advertisingId = await fetchAdvertisingId();
  const mayTrack =
    (await orNull('the tracking permission', () => permissions.status('tracking'))) === 'granted';
  const attribution = await readStoredAttribution();
  const referrer = await getReferrerData();
  const anonymousId = await orNull("Meta's anonymous id", () => meta.getAnonymousId());
  const [userId = null, name = null, mobileNo = null] = await rawStore.readMany([
    STORAGE_KEYS.USER_ID,
    STORAGE_KEYS.NAME,
    STORAGE_KEYS.MOBILE_NO,
  ]);
  const ipAddress = await orNull('the public address', fetchPublicIp);
  const userAgent = await orNull('the user agent', () => device.userAgent());
  const extinfo = await getExtinfo();
  const app = device.app();

  return {
    event_time: Math.floor(Date.now() / 1000),
    device_mmp_id: appsFlyerId ?? uniqueId,
    client_ip_address: ipAddress,
    ad_source: adSourceOf(attribution.network),
    ad_group_id: attribution.adgroup ?? null,
    campaign_id: attribution.campaign ?? null,
    match_type: attribution.match_type ?? null,
    click_time: attribution.click_time ?? null,
    install_time: attribution.install_time ?? null,
    device: {
      appsflyer_id: appsFlyerId,
      gaid: advertisingId,
      idfa: null,
      gaid_limit_ad_tracking: !mayTrack,
      user_agent: userAgent,
      os_version: device.osVersion(),
      app_version_name: app.versionName,
      app_version_code: app.buildNumber,
    },
    referrer,
    meta_capi: {
      event_id: eventId,
      anon_id: anonymousId,
      extinfo,
      advertiser_tracking_enabled: mayTrack ? 1 : 0,
      application_tracking_enabled: 0,
    },
    user: {
      user_id: userId,
      username: name,
      mobile_no: mobileNo,
      mobile_no_sha256: mobileNo ? await sha256(mobileNo) : null,
      fb_clid: attribution.fb_clid ?? null,
    },
  };
}

async function orNull<Text extends string>(what: string, read: () => Promise<Text | null | undefined>) {
  return (await attempt(`Error reading ${what}`, read)) || null;
}

function adSourceOf(network: string | null | undefined) {
  if (/facebook|meta/i.test(network ?? '')) return 'meta';
  return /google/i.test(network ?? '') ? 'google' : 'other';
}

// Not through our HTTP clients: an outside host gets none of our headers.
async function fetchPublicIp() {
  const { data } = await axios.get<{ ip?: string }>(getEnvVars().PUBLIC_IP_URL, {
    params: { format: 'json' },
    timeout: PUBLIC_IP_TIMEOUT_MS,
  });
  return data.ip;
}
