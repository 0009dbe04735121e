import { expect, type Page } from '@playwright/test';
import type { Who } from '@/backend/world/cast';
import type { Backend } from '@/backend/createBackend';
import type { App, OpenOptions } from './app';
import { button } from './steps';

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

export const field = (page: Page) => page.getByRole('textbox', { name: 'Send a Message' });

export const bubble = (page: Page, text: string) =>
  page.getByTestId('messages').getByText(text, { exact: true });

export async function write(page: Page, text: string) {
  await field(page).fill(text);
  await button(page, 'Send').click();
}

export async function send(page: Page, text: string) {
  await write(page, text);
  await expect(bubble(page, text)).toBeVisible();
}

/** Opens the app as one of the two, and their conversation in it. */
export async function enterChat(app: App, backend: Backend, as: Who, other: Who, options: OpenOptions = {}) {
  const channelId = backend.say(as, other);
  await app.open({ ...options, as, storage: { ...usedChat, ...options.storage } });
  await expect.poll(() => backend.isInChat(as)).toBe(true);
  await openConversation(app, channelId);
  await expect(app.page.getByTestId('messages')).toBeVisible();
  return channelId;
}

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
