import { BlockedStatus } from '@/constants/enums';
import { twoDigits } from '@/core/utils/text';
import { formatTimeOfDay, readTime } from '@/ui/dates';

/** A block takes the message's place. */
export function lastLineOf(text: string, blockedStatus: number, isHost: boolean): string {
  if (!text || blockedStatus === BlockedStatus.NOT_BLOCKED) return text;
  if (blockedStatus === BlockedStatus.BLOCKED_BY_SELF) return `You blocked this ${isHost ? 'user' : 'buddy'}`;
  return isHost ? 'User blocked you' : 'Wellness buddy blocked you';
}

/** "09:05 PM" today, then "Yesterday", then "05/03/2024". */
export function lastTimeOf(time: string | undefined, now = new Date()): string {
  const date = readTime(time);
  if (!date) return '';
  const yesterday = new Date(now.getFullYear(), now.getMonth(), now.getDate() - 1);
  if (date.toDateString() === now.toDateString()) return formatTimeOfDay(date);
  if (date.toDateString() === yesterday.toDateString()) return 'Yesterday';
  return `${twoDigits(date.getDate())}/${twoDigits(date.getMonth() + 1)}/${date.getFullYear()}`;
}
