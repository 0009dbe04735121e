import { attempt } from '@/core/errors';
import { notifications } from '@/platform/kits/notifications';
import type { PushData } from '@/platform/kits/notifications/contract';
import { conversationOf, isChatPush } from './chatPush';

type Which = { type: 'chat'; channelId: string } | { type: 'missedCalls' };

const belongsTo = (which: Which, data: PushData) =>
  which.type === 'chat'
    ? isChatPush(data) && conversationOf(data).channelId === which.channelId
    : data.type === 'call.missed';

/** Takes one conversation's notifications, or those of missed calls, out of the tray. Never fails. */
export async function clearNotifications(which: Which): Promise<void> {
  const shown = await attempt('Error reading the shown notifications:', () => notifications.shown());
  for (const { id, data } of shown ?? []) {
    if (id && belongsTo(which, data))
      void attempt('Error dismissing a notification:', () => notifications.dismiss(id));
  }
}
