import { STORAGE_KEYS } from '@/constants/storageKeys';
import { fetchData, saveData } from '@/core/storage/storage';
import type { ToolTipName } from './toolTips';

type TooltipViewedRecord = Partial<Record<ToolTipName, true>>;

// An update reads the whole record and writes it back, so updates take turns, and readers wait for them.
let lastUpdate: Promise<void> = Promise.resolve();

async function readRecord(): Promise<TooltipViewedRecord> {
  const stored = await fetchData(STORAGE_KEYS.TOOLTIP_VIEWED);
  return stored && typeof stored === 'object' && !Array.isArray(stored) ? stored : {};
}

export async function isToolTipViewed(name: ToolTipName): Promise<boolean> {
  await lastUpdate;
  return (await readRecord())[name] === true;
}

export function markToolTipViewed(name: ToolTipName): Promise<void> {
  lastUpdate = lastUpdate.then(async () => {
    await saveData(STORAGE_KEYS.TOOLTIP_VIEWED, { ...(await readRecord()), [name]: true });
  });
  return lastUpdate;
}
