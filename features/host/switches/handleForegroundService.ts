import { extraConfig } from '@/core/env';
import { attempt } from '@/core/errors';
import { isIOS } from '@/core/utils/device';
import { startForegroundService, stopForegroundService } from '@/features/session/keepActiveService';
import { foregroundService } from '@/platform/kits/foregroundService';

// Changes take turns: a stop that overtook a start would leave the service running for a host who is offline.
let lastChange: Promise<unknown> = Promise.resolve();

/** Keeps the app alive for calls while the host is online. */
export function handleForegroundService(isOnline: boolean): void {
  if (isIOS() || !extraConfig.enableForegroundService) return;
  lastChange = lastChange.then(() =>
    attempt('Error in toggling foreground service', async () => {
      if (isOnline === foregroundService.isRunning()) return;
      await (isOnline ? startForegroundService() : stopForegroundService());
    }),
  );
}
