import { expect } from '@playwright/test';
import type { Who } from '@/backend/world/cast';
import type { Backend } from '@/backend/createBackend';
import type { App } from './app';

/** For `open({ storage })`: an install on which chat has been used before, so that it starts by itself. */
export const usedChat = { chat_feature_used: true, is_chat_enabled: true };

export const chatTab = ({ page }: App) => page.getByRole('tab', { name: /Chat/ });

export const openChatTab = (app: App) => chatTab(app).click();

/** The way of a card's chat button and of a link: by the tab, which starts chat. `backend.say` gives the id. */
export async function openConversation(app: App, channelId: string) {
  await expect(chatTab(app)).toBeVisible();
  await app.emit('links.onLink', `mivo://mivo/Chat?channelType=messaging&channelId=${channelId}`);
  await expect.poll(app.routes).toEqual(['HomeScreen', 'ChatScreen']);
}

/** The app goes to the background, or comes back. */
export const setInBackground = (app: App, isInBackground: boolean) =>
  app.page.evaluate(
    (state) => {
      Object.defineProperty(document, 'visibilityState', { value: state, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    },
    isInBackground ? 'hidden' : 'visible',
  );

export const pushTokenOf = (app: App) => app.page.evaluate(() => sessionStorage.getItem('push_token') ?? '');

export const waitForPushDevice = (app: App, backend: Backend, who: Who) =>
  expect.poll(async () => backend.chatDevices(who).includes(await pushTokenOf(app))).toBe(true);

/** Hands the device the chat pushes that the back end holds for it, and gives their data. */
export async function deliverPushes(app: App, backend: Backend, { isBackground = false } = {}) {
  const pushes = backend.takeChatPushes(await pushTokenOf(app));
  for (const data of pushes) await app.emit('notifications.onPush', { data }, isBackground);
  return pushes;
}

/** Every notification that the app has shown since the last load, oldest first. */
export const displayedNotifications = async (app: App) =>
  (await app.calls('notifications.display')).map(([notification]) => notification);

export const pressNotification = (app: App, notification: object) =>
  app.emit('notifications.onEvent', { type: 'press', notification }, false);
