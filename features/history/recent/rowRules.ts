import type { Medium } from '@/core/models/host';
import { textOf } from '@/core/utils/values';
import { formatTimeOfDay } from '@/ui/dates';
import type { PastHost, SessionHistoryItem } from '../sessionRows';

// What a row of a customer's past sessions shows and offers.

export const isMediumOn = (host: PastHost, medium: Medium) =>
  host.is_available === true && host.sessions?.[medium]?.is_available === true;

const allowsChat = (host: PastHost, isChatEnabled: boolean) => isChatEnabled && host.is_chat_enabled === true;

/** The chat button stands in place of both call buttons. */
export const showsChatButton = (host: PastHost, isChatEnabled: boolean) =>
  allowsChat(host, isChatEnabled) && !isMediumOn(host, 'audio') && !isMediumOn(host, 'video');

export const showsChatOption = (host: PastHost, isChatEnabled: boolean) =>
  allowsChat(host, isChatEnabled) &&
  (host.sessions?.audio?.is_available === true || host.sessions?.video?.is_available === true);

export const hasSwitchedOff = ({ expert }: SessionHistoryItem) =>
  expert?.sessions?.audio?.is_available === false && expert.sessions.video?.is_available === false;

/** "09:05 PM • 3m + 12m" */
export function sublineOf({ booked_at, duration }: SessionHistoryItem): string {
  if (!duration) return '';
  const lengths = typeof duration === 'object' ? Object.values(duration) : [duration];
  const length = lengths.map(textOf).filter(Boolean).join(' + ');
  return [formatTimeOfDay(booked_at), length].filter(Boolean).join(' • ');
}
