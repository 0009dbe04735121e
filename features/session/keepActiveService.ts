import { Strings } from '@/constants/strings';
import { theme } from '@/constants/theme';
import { attempt, logError } from '@/core/errors';
import { isIOS } from '@/core/utils/device';
import { dialogs } from '@/platform/kits/dialogs';
import { foregroundService } from '@/platform/kits/foregroundService';
import type { ServiceNotification } from '@/platform/kits/foregroundService/contract';
import { permissions } from '@/platform/kits/permissions';

// Android would end the app of a host who waits for calls in the background; a foreground service keeps it alive.

const notification: ServiceNotification = {
  id: 1,
  title: Strings.MIVO_APP_IS_ACTIVE,
  message: Strings.STAY_ON_THE_APP_TO_RECEIVE_CALLS,
  icon: 'notification_icon',
  largeIcon: 'ic_launcher',
  color: theme.colors.base.black,
};

const heartbeat = {
  everyMs: 5000,
  run: () => console.debug('The foreground service is running'),
};

export function registerAppKeepActiveService(): void {
  if (isIOS() || foregroundService.isRunning()) return;
  foregroundService.register((error) => {
    dialogs.alert('Service Error', error.message);
    logError('Foreground service error:', error);
  });
}

/** Starts it afresh. Without leave to show its notification, nothing happens. */
export async function startForegroundService(): Promise<void> {
  if (isIOS()) return;
  await attempt('Error starting the foreground service:', async () => {
    if ((await permissions.status('notifications')) !== 'granted') return;
    if (foregroundService.isRunning()) await foregroundService.stop();
    await foregroundService.start(notification, heartbeat);
  });
}

export async function stopForegroundService(): Promise<void> {
  await attempt('Error stopping the foreground service:', async () => {
    if (!isIOS() && foregroundService.isRunning()) await foregroundService.stop();
  });
}
