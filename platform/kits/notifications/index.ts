import { listens, recorded } from '../recorded';
import type { Notification, Notifications } from './contract';

let tray: Notification[] = [];

/** A tab counts as a device, also after a reload. */
function pushToken() {
  const token =
    globalThis.sessionStorage?.getItem('push_token') ?? `push-${Math.random().toString(36).slice(2)}`;
  globalThis.sessionStorage?.setItem('push_token', token);
  return token;
}

/** No push reaches a browser by itself, and its tray is a list that nobody sees. */
export const notifications = recorded<Notifications>('notifications', {
  pushToken: async () => pushToken(),
  onNewToken: listens,
  onPush: listens,
  onEvent: listens,
  onOpenedPush: listens,
  launchedBy: async () => null,

  createChannel: async () => {},
  async display({ id = `shown-${Math.random().toString(36).slice(2)}`, title, body, data }) {
    tray = [...tray.filter((shown) => shown.id !== id), { id, title, body, data }];
  },
  shown: async () => tray,
  async dismiss(id) {
    tray = tray.filter((shown) => shown.id !== id);
  },
  async dismissAll() {
    tray = [];
  },
});
