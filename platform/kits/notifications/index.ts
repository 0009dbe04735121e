import { listens, recorded } from '../recorded';
import type { Notifications } from './contract';

export const notifications = recorded<Notifications>('notifications', {
  dismissAll: async () => {},
  onPush: listens,
});
