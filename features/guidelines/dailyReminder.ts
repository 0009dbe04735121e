import { STORAGE_KEYS } from '@/constants/storageKeys';
import { fetchData, saveData } from '@/core/storage/storage';

/** The reminder's day is the UTC day: it comes back at 05:30 in India, not at midnight. */
const today = () => new Date().toISOString().slice(0, 10);

export async function shouldShowDailyReminderGuidelines(): Promise<boolean> {
  return (await fetchData(STORAGE_KEYS.VIEWED_DAILY_GUIDELINE_REMINDER)) !== today();
}

export function handleDailyReminderGuidelinesViewed(): Promise<void> {
  return saveData(STORAGE_KEYS.VIEWED_DAILY_GUIDELINE_REMINDER, today());
}
