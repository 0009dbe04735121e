import { Strings } from '@/constants/strings';
import { serverNow } from '../serverClock';

const minutesUntil = (time: string) => (new Date(time).getTime() - serverNow()) / 60_000;

/** Whole minutes, for analytics. */
export function getWaitTime(busyTill: string | null | undefined): number | null {
  if (!busyTill) return null;
  const minutes = minutesUntil(busyTill);
  return minutes > 0 ? Math.trunc(minutes) : 0;
}

/** Rounded minutes, for people. */
export function getWaitTimeText(busyTill: string | null | undefined): string {
  const minutes = busyTill ? minutesUntil(busyTill) : 0;
  if (!(minutes > 0)) return Strings.WB_BUSY;
  const rounded = Math.round(minutes);
  return `${Strings.WB_BUSY_TILL} ${rounded} ${rounded === 1 ? 'minute' : 'minutes'}`;
}
