import { expect, type FileChooser, type Page } from '@playwright/test';
import type { App } from './app';
import { button, sheet } from './steps';

type Files = Parameters<FileChooser['setFiles']>[0];

/** Where every change of a ticket ends. */
export const HELP_HOME = ['HomeScreen', 'HelpAndSupportCategoryScreen'];

/** Any will do. */
export const PICTURE = 'docs/screens.jpg';

/** Of any form that goes to support. */
export const description = ({ page }: App) => page.getByRole('textbox', { name: /^Describe your issue/ });

/** Adds one picture to the form. */
export async function pickPicture({ page }: App, files: Files = PICTURE) {
  await page
    .getByRole('button', { name: /^(Attach up to|Add an image)/ })
    .first()
    .click();
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Choose from gallery').click();
  await (await chooser).setFiles(files);
  await expect(page.getByRole('heading', { name: 'Select Images' })).toBeHidden();
}

/** From a list of questions, one of which has an answer that doesn't help. */
export async function complain(app: App, question: string, text: string) {
  const { page } = app;
  await button(page, question).click();
  await button(page, "No, it didn't help").click();
  await button(page, 'Raise a complaint').click();
  await description(app).fill(text);
  await button(page, 'Submit').click();
}

/** On a ticket, whose sheet asks once more. */
export async function confirmStep(page: Page, step: 'Mark as resolved' | 'Reopen Ticket') {
  await button(page, step).click();
  await button(sheet(page), step).click();
}

/** On the picture of each row whose ticket has not been opened yet. */
export const unreadDots = (within: Pick<Page, 'getByRole'>) => within.getByRole('img', { name: 'New' });
