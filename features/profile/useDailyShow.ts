import { useEffect, useEffectEvent, useState } from 'react';
import { DAILY_SHOW_PREFIXES } from '@/constants/storageKeys';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { fetchDataWithoutParse, saveToStorage } from '@/core/storage/storage';

async function readCount(key: string) {
  return Number.parseInt((await fetchDataWithoutParse(DAILY_SHOW_PREFIXES.COUNT + key)) || '0', 10);
}

async function storeCount(key: string, count: number) {
  await saveToStorage(DAILY_SHOW_PREFIXES.COUNT + key, String(count));
  await saveToStorage(DAILY_SHOW_PREFIXES.DATE + key, new Date().toISOString());
}

/** The first check of a local day starts a new count, and always says yes. */
async function isDue(key: string, maxCount: number) {
  const lastShown = await fetchDataWithoutParse(DAILY_SHOW_PREFIXES.DATE + key);
  const isSameDay = lastShown !== null && new Date(lastShown).toDateString() === new Date().toDateString();
  if (isSameDay) return (await readCount(key)) < maxCount;
  await storeCount(key, 0);
  return true;
}

/**
 * Lets the pop-up named `key` show `maxCount` times a day, and never once the person has chosen a username.
 * It checks the count while `enabled`. While not `active`, the answer is no.
 */
export function useDailyShow(key: string, maxCount = 1, enabled = false, active = false) {
  const { isProfileUsernameUpdate } = useGlobalContext('isProfileUsernameUpdate');
  const [shouldShow, setShouldShow] = useState(false);

  const check = useEffectEvent(async () => active && (await isDue(key, maxCount)));
  useEffect(() => {
    if (!enabled || isProfileUsernameUpdate) return undefined;
    let isCurrent = true;
    void check().then((due) => {
      if (isCurrent) setShouldShow(due); // a slow read must not undo a newer answer
    });
    return () => void (isCurrent = false);
  }, [isProfileUsernameUpdate, key, enabled, active]);

  /** Counts one showing: call it when the pop-up is dismissed or has done its job, not when it opens. */
  async function incrementAndHide() {
    const count = (await readCount(key)) + 1;
    await storeCount(key, count);
    setShouldShow(count < maxCount);
  }

  return { shouldShow: shouldShow && !isProfileUsernameUpdate, incrementAndHide };
}
