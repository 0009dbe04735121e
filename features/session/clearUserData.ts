import { isDailyShowKey, STORAGE_KEYS } from '@/constants/storageKeys';
import { attempt, logError } from '@/core/errors';
import { rawStore } from '@/core/storage/rawStore';
import { fetchData, saveData } from '@/core/storage/storage';

/** What the device remembers, whoever is signed in. */
const KEPT_KEYS: readonly string[] = [
  STORAGE_KEYS.TOOLTIP_VIEWED,
  STORAGE_KEYS.APP_OPEN_COUNT,
  STORAGE_KEYS.Chat_TOOLTIP,
  STORAGE_KEYS.Call_Log_Chat_TOOLTIP,
  STORAGE_KEYS.LAST_INTERACTED_NOTIFICATION_ID,
  STORAGE_KEYS.PUSH_PROVIDER_UPGRADED,
  STORAGE_KEYS.LEFT_PUSH_TOKEN,
  STORAGE_KEYS.VIEWED_DAILY_GUIDELINE_REMINDER,
  STORAGE_KEYS.CERTIFIED_BADGE_SHOWN,
  STORAGE_KEYS.CHAT_FEATURE_USED,
  STORAGE_KEYS.AD_ATTRIBUTION_EVENT_ID,
  // Money that is under way. Each payment names its payer, and the payout is in nobody else's history.
  STORAGE_KEYS.UNFINISHED_PAYMENTS,
  STORAGE_KEYS.OWN_PAYOUT,
];

const isKept = (key: string) => KEPT_KEYS.includes(key) || isDailyShowKey(key);

export async function clearUserDataFromStorage(): Promise<void> {
  try {
    const personal = (await rawStore.keys()).filter((key) => !isKept(key));
    if (personal.length > 0) await rawStore.remove(...personal);
  } catch (error) {
    // Better to lose the device's memories than to leave somebody's session behind.
    logError('Error removing the user data:', error);
    const isChatUsed = await fetchData(STORAGE_KEYS.CHAT_FEATURE_USED);
    const payments = await fetchData(STORAGE_KEYS.UNFINISHED_PAYMENTS);
    await attempt('Error clearing the storage:', () => rawStore.clear());
    await saveData(STORAGE_KEYS.CHAT_FEATURE_USED, isChatUsed); // or chat would wait for the next person to open it
    await saveData(STORAGE_KEYS.UNFINISHED_PAYMENTS, payments); // or somebody would have paid for nothing
  }
}
