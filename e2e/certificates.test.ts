import type { Page } from '@playwright/test';
import { photo, uploadCertificate } from './support/certificates';
import { button, sheet, untilNoticeIsGone } from './support/steps';
import { expect, test, type App } from './support/test';

const PDF = Buffer.from('%PDF-1.4\n1 0 obj<</Type/Catalog>>endobj\ntrailer<</Root 1 0 R>>\n%%EOF');

const thesis = { name: 'Thesis.pdf', mimeType: 'application/pdf', buffer: PDF };

async function openCertificates(app: App) {
  await app.open({ as: 'host' });
  await app.navigate('CertificateListingScreen');
}

const card = (page: Page, title: string) => page.getByRole('button', { name: title });

async function openMenu(page: Page, title: string) {
  const row = page.getByTestId('certificate').filter({ hasText: title });
  await button(row, 'More options').click();
}

test('a host uploads a picture and a PDF, looks at both and deletes one', async ({ app, page, backend }) => {
  await openCertificates(app);
  await openMenu(page, 'Active Listening');
  await expect(page.getByRole('menuitem', { name: 'Delete' })).toBeDisabled();
  await app.pressBack();

  await uploadCertificate(page, 'gallery', photo);
  await expect(page.getByRole('alert')).toHaveText(
    'Certificate uploaded! We will verify it within two days.',
  );
  await uploadCertificate(page, 'files', thesis);
  await expect(card(page, 'Thesis, Under review')).toBeVisible();
  expect(backend.requests('POST /experts/certificates/').map(({ body }) => body)).toEqual([
    [{ name: 'file', fileName: photo.name, type: 'image/png', bytes: photo.buffer }],
    [{ name: 'file', fileName: thesis.name, type: 'application/pdf', bytes: PDF }],
  ]);

  await card(page, 'Photo of my diploma').dblclick();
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
  expect(await app.eventProperties('tap_view_more')).toMatchObject([
    { certificate_status: 'approved' },
    { certificate_status: 'pending', category: 'tap' },
    {},
  ]);
});

test('what has been deleted is gone at once, also if an answer is lost', async ({ app, page, backend }) => {
  await openCertificates(app);
  await uploadCertificate(page, 'gallery', photo);
  await expect(card(page, 'Photo of my diploma')).toBeVisible();
  await uploadCertificate(page, 'files', thesis);
  await expect(card(page, 'Thesis')).toBeVisible();

  backend.hang('GET /experts/certificates/', { times: 'always' });
  backend.lose('DELETE /experts/certificates/*/');
  for (const title of ['Thesis', 'Photo of my diploma']) {
    await openMenu(page, title);
    await page.getByRole('menuitem', { name: 'Delete' }).click();
    await button(sheet(page), 'Yes, Delete').click();
    await expect(card(page, 'Active Listening')).toBeVisible();
    await expect(card(page, title)).toBeHidden();
  }
  await expect(card(page, 'Thesis')).toBeHidden();
  expect(await app.events('certificate_deleted_failed')).toEqual([]);
});

test('a file that can’t be taken is refused with words, and a wrong kind without any', async ({
  app,
  page,
  backend,
}) => {
  const megabyte = 1024 * 1024;
  const sent = () => backend.requests('POST /experts/certificates/').map(({ status }) => status);
  backend.changeWorld({ certificates: { max_file_size_in_mb: 1, limit: 2 } });
  await openCertificates(app);

  await uploadCertificate(page, 'files', { ...thesis, buffer: Buffer.alloc(megabyte + 1) });
  await expect(page.getByText('File was greater than 1mb. Please try again.')).toBeVisible();
  await uploadCertificate(page, 'files', photo);
  expect(sent()).toEqual([]);

  await untilNoticeIsGone(page);
  backend.fail('POST /experts/certificates/', { status: 400, body: { message: 'This is no certificate' } });
  await uploadCertificate(page, 'files', thesis);
  await expect(page.getByText('This is no certificate')).toBeVisible();
  await untilNoticeIsGone(page);

  // Of exactly the size that is allowed, and the last one that is.
  await uploadCertificate(page, 'files', { ...thesis, buffer: Buffer.alloc(megabyte) });
  await expect(page.getByText('That was the last one: you may have 2 certificates')).toBeVisible();
  await expect(button(page, 'Upload')).toBeHidden();
  expect(sent().at(-1)).toBe(200);
});

test('once a certificate is approved, customers find it behind the host’s badge', async ({
  app,
  page,
  backend,
  openAnother,
}) => {
  const host = await openAnother({ as: 'audioHost' });
  await host.navigate('CertificateListingScreen');
  await expect(host.page.getByText('No Certificates')).toBeVisible();
  await uploadCertificate(host.page, 'files', thesis);
  await expect(card(host.page, 'Thesis, Under review')).toBeVisible();

  const badge = button(page, 'Certificates of Meera');
  await app.open({ as: 'customer' });
  await expect(page.getByText('Meera')).toBeVisible();
  await expect(badge).toBeHidden();
  backend.reviewCertificates('audioHost', 'approve');
  await page.reload();
  await badge.click();
  await expect(sheet(page).getByText('Thesis')).toBeVisible();
});

test('a list that can’t be loaded says so, and one that is there stays', async ({ app, page, backend }) => {
  backend.fail('GET /experts/certificates/', { times: 'always' });
  await openCertificates(app);
  await expect(page.getByRole('heading', { name: 'Couldn’t load this' })).toBeVisible();
  backend.mend();
  await button(page, 'Try Again').click();
  await expect(card(page, 'Active Listening')).toBeVisible();

  backend.fail('GET /experts/certificates/', { times: 'always' });
  await card(page, 'Active Listening').click();
  await expect(page.getByRole('img', { name: 'Certificate' })).toBeVisible();
  await app.pressBack();
  await expect(card(page, 'Active Listening')).toBeVisible();
});

test('an upload whose answer is lost is found in the list, and not sent again', async ({
  app,
  page,
  backend,
}) => {
  await openCertificates(app);
  backend.lose('POST /experts/certificates/', { times: 'always' });
  await uploadCertificate(page, 'files', thesis);
  await expect(page.getByRole('alert')).toHaveText(/^Certificate uploaded successfully!/);
  await expect(card(page, 'Thesis, Under review')).toHaveCount(1);
  expect(backend.requests('POST /experts/certificates/')).toHaveLength(1);
});
