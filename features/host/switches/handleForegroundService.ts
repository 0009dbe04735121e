import { extraConfig } from '@/core/env';
import { attempt } from '@/core/errors';
import { isIOS } from '@/core/utils/device';
import { takeTurns } from '@/core/utils/takeTurns';
import { foregroundService } from '@/platform/kits/foregroundService';
import { startForegroundService, stopForegroundService } from '../../session/keepActiveService';

// Changes take turns: a stop that overtook a start would leave the service running for a host who is offline.
const setRunning = takeTurns((shallRun: boolean) =>
  attempt('Error in toggling foreground service', async () => {
    if (shallRun === foregroundService.isRunning()) return;
    await (shallRun ? startForegroundService() : stopForegroundService());
  }),
);

/** Keeps the app alive for calls while the host is online. */
export function handleForegroundService(isOnline: boolean): void {
  if (!isIOS() && extraConfig.enableForegroundService) void setRunning(isOnline);
}
