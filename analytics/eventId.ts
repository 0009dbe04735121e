import { STORAGE_KEYS } from '@/constants/storageKeys';
import { rawStore } from '@/core/storage/rawStore';
import { crypto } from '@/platform/kits/crypto';

let underWay: Promise<string> | undefined;

/** One id for each installation; it links the app's events with the attribution records. */
export function getOrCreateEventId(): Promise<string> {
  // A first start logs several events at once. They share one look-up, or each would create an id of its own.
  underWay ??= readOrCreate().finally(() => (underWay = undefined));
  return underWay;
}

async function readOrCreate() {
  const stored = await rawStore.read(STORAGE_KEYS.AD_ATTRIBUTION_EVENT_ID);
  if (stored) return stored;
  const id = crypto.randomUuid();
  await rawStore.write(STORAGE_KEYS.AD_ATTRIBUTION_EVENT_ID, id);
  return id;
}
