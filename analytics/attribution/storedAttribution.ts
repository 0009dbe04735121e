import { STORAGE_KEYS } from '@/constants/storageKeys';
import { saveData } from '@/core/storage/storage';
import { rawStore } from '@/core/storage/rawStore';

export async function storeConversionData(data: Record<string, unknown>) {
  await saveData(STORAGE_KEYS.APPSFLYER_ATTRIBUTION, {
    network: data.media_source,
    campaign: data.campaign,
    adgroup: data.af_adset,
    match_type: data.match_type,
    click_time: data.click_time,
    install_time: data.install_time,
    fb_clid: data.af_sub2 ?? null,
  });
  // The login requests send these.
  await saveData(STORAGE_KEYS.APPSFLYER_QUERY_PARAMS, {
    af_campaign: data.campaign,
    af_adgroup: data.af_adset,
    af_creative: data.af_ad,
  });
}

export async function readStoredAttribution(): Promise<Partial<Record<string, string | null>>> {
  return JSON.parse((await rawStore.read(STORAGE_KEYS.APPSFLYER_ATTRIBUTION)) || '{}');
}
