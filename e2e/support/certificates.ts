import type { Page } from '@playwright/test';
import { button, untilSheetIsUp } from './steps';

const PNG = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNkqPlfDwAEhAHujmWuGQAAAABJRU5ErkJggg==',
  'base64',
);

export const photo = { name: 'Photo of my diploma.png', mimeType: 'image/png', buffer: PNG };

/** On the screen of a host's certificates. */
export async function uploadCertificate(page: Page, source: 'files' | 'gallery', file: typeof photo) {
  await page.getByRole('button', { name: /^Upload/ }).click();
  await untilSheetIsUp(page);
  const chooser = page.waitForEvent('filechooser');
  await button(page, `Choose from ${source}`).click();
  await (await chooser).setFiles(file);
}
