import { listens, recorded } from '../recorded';
import type { Notifications } from './contract';

export const notifications = recorded<Notifications>('notifications', {
  dismissAll: async () => {},
  launchedBy: async () => null,
  onPush: listens,
  onNewToken: listens,
});
