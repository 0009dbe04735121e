// Android gives pushes and tokens to one service only, and that is Firebase messaging's (plugins/withNativeKits.js).
// MoEngage gets its own from here. On iOS it hears them from the system.
import { isAndroid } from '@/core/utils/device';
import { moEngage } from '@/platform/kits/moEngage';
import type { PushData } from '@/platform/kits/notifications/contract';
import { initAnalytics } from './startUp';

/** Pushes of other senders are left alone. */
export function handleCampaignPush(data: PushData): void {
  if (data.push_from !== 'moengage' || !isAndroid()) return;
  initAnalytics(); // a push can start the process without the screen that does this
  moEngage.passPush(data);
}

export function passTokenToCampaigns(token: string): void {
  if (!isAndroid()) return;
  initAnalytics();
  moEngage.passPushToken(token);
}
