import { expect, type Page } from '@playwright/test';
import type { Who } from '@/backend/world/cast';
import type { Backend } from '@/backend/createBackend';
import type { App, OpenOptions } from './app';
import { openConversation, usedChat } from './chatting';
import { button } from './steps';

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
