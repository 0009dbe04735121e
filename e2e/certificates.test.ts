import type { Page } from '@playwright/test';
import { button, sheet, untilSheetIsUp } from './support/steps';
import { expect, test } from './support/test';

const PNG = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNkqPlfDwAEhAHujmWuGQAAAABJRU5ErkJggg==',
  'base64',
);
const PDF = Buffer.from('%PDF-1.4\n1 0 obj<</Type/Catalog>>endobj\ntrailer<</Root 1 0 R>>\n%%EOF');

const photo = { name: 'Photo of my diploma.png', mimeType: 'image/png', buffer: PNG };
const thesis = { name: 'Thesis.pdf', mimeType: 'application/pdf', buffer: PDF };

async function pick(page: Page, source: 'files' | 'gallery', file: typeof photo) {
  await page.getByRole('button', { name: /^Upload/ }).click();
  await untilSheetIsUp(page);
  const chooser = page.waitForEvent('filechooser');
  await button(page, `Choose from ${source}`).click();
  await (await chooser).setFiles(file);
}

const card = (page: Page, title: string) => page.getByRole('button', { name: title });

async function openMenu(page: Page, title: string) {
  const row = page.getByTestId('certificate').filter({ hasText: title });
  await button(row, 'More options').click();
}

test('a host uploads a picture and a PDF, looks at both and deletes one', async ({ app, page, backend }) => {
  await app.open({ as: 'host' });
  await app.navigate('CertificateListingScreen');
  await expect(card(page, 'Active Listening and Emotional Support, Verified')).toBeVisible();

  await pick(page, 'gallery', photo);
  await expect(page.getByRole('alert')).toHaveText(
    'Certificate uploaded! We will verify it within two days.',
  );
  await pick(page, 'files', thesis);
  await expect(card(page, 'Thesis, Under review')).toBeVisible();
  expect(backend.requests('POST /experts/certificates/').map(({ body }) => body)).toEqual([
    [{ name: 'file', fileName: photo.name, type: 'image/png', bytes: PNG }],
    [{ name: 'file', fileName: thesis.name, type: 'application/pdf', bytes: PDF }],
  ]);

  await card(page, 'Photo of my diploma').click();
  await expect(page.getByRole('img', { name: 'Certificate' })).toBeVisible();
  await button(page, 'Back, Certifications').last().click();
  await openMenu(page, 'Thesis');
  await page.getByRole('menuitem', { name: 'View' }).click();
  await expect(page.locator('iframe[title="PDF"]')).toBeVisible();
  await app.pressBack();
  expect(
    (await app.eventProperties('viewed_certificate_preview')).map((event) => event.certificate_extension),
  ).toEqual(['image', 'pdf']);

  await openMenu(page, 'Thesis');
  await page.getByRole('menuitem', { name: 'Delete' }).click();
  await button(sheet(page), 'Yes, Delete').click();
  await expect(page.getByRole('alert')).toHaveText('Certificate deleted');
  await expect(card(page, 'Thesis')).toBeHidden();
  await expect(card(page, 'Photo of my diploma')).toBeVisible();
});
