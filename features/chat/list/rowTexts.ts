import { BlockedStatus } from '@/constants/enums';
import { twoDigits } from '@/core/utils/text';
import { daysAgo, formatTimeOfDay, readTime } from '@/ui/dates';

/** A block takes the message's place. */
export function lastLineOf(text: string, blockedStatus: number, isHost: boolean): string {
  if (!text || blockedStatus === BlockedStatus.NOT_BLOCKED) return text;
  if (blockedStatus === BlockedStatus.BLOCKED_BY_SELF) return `You blocked this ${isHost ? 'user' : 'buddy'}`;
  return isHost ? 'User blocked you' : 'Wellness buddy blocked you';
}

/** "09:05 PM" today, then "Yesterday", then "05/03/2024". */
export function lastTimeOf(time: string | undefined): string {
  const date = readTime(time);
  if (!date) return '';
  if (daysAgo(date) <= 0) return formatTimeOfDay(date);
  if (daysAgo(date) === 1) return 'Yesterday';
  return `${twoDigits(date.getDate())}/${twoDigits(date.getMonth() + 1)}/${date.getFullYear()}`;
}
