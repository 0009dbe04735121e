import { AndroidForegroundServiceType, AndroidImportance, AndroidVisibility } from 'react-native-notify-kit';
import { notifee } from '../notifee';
import type { ForegroundService, ServiceNotification } from './contract';

let taskTimer: ReturnType<typeof setInterval> | undefined;
let endTask = () => {};
let reportError: ((error: Error) => void) | undefined;

async function show({ id, title, message, icon, largeIcon, color }: ServiceNotification) {
  const look = { importance: AndroidImportance.HIGH, visibility: AndroidVisibility.PUBLIC };
  const channelId = await notifee.createChannel({
    id: 'keep-active',
    name: title,
    vibration: false,
    ...look,
  });
  await notifee.displayNotification({
    id: String(id),
    title,
    body: message,
    android: {
      ...look,
      channelId,
      smallIcon: icon,
      largeIcon,
      color,
      asForegroundService: true,
      // Android refuses a type that app.json doesn't declare.
      foregroundServiceTypes: [AndroidForegroundServiceType.FOREGROUND_SERVICE_TYPE_SPECIAL_USE],
      pressAction: { id: 'default' },
    },
  });
}

export const foregroundService: ForegroundService = {
  register(onError) {
    reportError = onError;
  },

  async start(notification, task) {
    try {
      // Only now, so that the kit stays unloaded for customers. Until this promise settles, all timers run in the
      // background too.
      const isOver = new Promise<void>((resolve) => (endTask = resolve));
      notifee.registerForegroundService(() => isOver);
      await show(notification);
      clearInterval(taskTimer);
      taskTimer = setInterval(() => task.run(), task.everyMs);
    } catch (error) {
      reportError?.(error as Error);
      await foregroundService.stop();
    }
  },

  async stop() {
    clearInterval(taskTimer);
    taskTimer = undefined;
    await notifee.stopForegroundService();
    endTask(); // not earlier: with its end, the kit forgets the service that runs
  },

  isRunning: () => taskTimer !== undefined,
};
