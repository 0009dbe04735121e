import { Strings } from '@/constants/strings';
import { serverNow } from '@/core/serverClock';
import { twoDigits } from '@/core/utils/text';
import { clock, daysAgo, formatDay, readTime, shortMonth } from '@/ui/dates';

const WEEKDAYS = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'];

export const isSameDay = (one: string, other: string) =>
  new Date(one).toDateString() === new Date(other).toDateString();

/** "Today", "Yesterday", the weekday within a week, else the date. */
export function getDayLabel(time: string | undefined): string {
  const date = readTime(time);
  if (!date) return '';
  const days = daysAgo(date);
  if (days <= 0) return 'Today';
  if (days === 1) return 'Yesterday';
  return days < 7 ? WEEKDAYS[date.getDay()]! : formatDay(date);
}

export function getLastOnlineString(time: string | undefined): string {
  const date = readTime(time);
  return date ? `Last Active ${howLongAgo(date)}` : '';
}

function howLongAgo(date: Date): string {
  const minutes = Math.floor((serverNow() - date.getTime()) / 60_000);
  if (minutes < 1) return 'Just now';
  if (minutes < 60) return `${minutes} ${minutes === 1 ? Strings.MIN : Strings.MINS} ago`;
  const hours = Math.floor(minutes / 60);
  const days = daysAgo(date);
  if (days === 0) return `${hours} ${hours === 1 ? Strings.HOUR : Strings.HOURS} ago`;
  return `${days === 1 ? 'Yesterday' : `${twoDigits(date.getDate())} ${shortMonth(date)}`} at ${clock(date)}`;
}
