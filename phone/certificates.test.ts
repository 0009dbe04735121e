import { pathToFileURL } from 'node:url';
import { readFileSync } from 'node:fs';
import type { Method } from './support/native/types';
import { expect, test } from './support/test';

const FILE = 'docs/screens.jpg';

/** The PDF kit's own loader reports to the last argument, and never at once. */
const telling =
  (...result: unknown[]): Method =>
  (...args) =>
    void setImmediate(() => args.at(-1)(...result));

test('a photo of a certificate is encoded anew, smaller, and doesn’t tell where it was taken @ios', async ({
  phone,
}) => {
  phone.answer('ExponentImagePicker.launchImageLibraryAsync', async () => ({ canceled: true, assets: null }));
  phone.open({ as: 'host' });
  await phone.find('Your availability');
  phone.navigate('CertificateListingScreen');
  await phone.press('Upload');
  await phone.press('Choose from gallery');

  await expect.poll(() => phone.calls('ExponentImagePicker.launchImageLibraryAsync')).toHaveLength(1);
  // At 1, the kit copies the original, with all that the camera wrote into it. Above 0.9, the file grows.
  const [{ quality }] = phone.calls('ExponentImagePicker.launchImageLibraryAsync')[0]!;
  expect(quality).toBeLessThanOrEqual(0.9);
});

test('a PDF is picked, uploaded and shown', async ({ phone, backend }) => {
  const size = readFileSync(FILE).length;
  const asset = { uri: pathToFileURL(FILE).href, name: 'Thesis.pdf', mimeType: 'application/pdf', size };
  phone.answer('ExpoDocumentPicker.getDocumentAsync', async () => ({ canceled: false, assets: [asset] }));
  phone.answer('ReactNativeBlobUtil.unlink', telling(null));
  phone.answer('ReactNativeBlobUtil.cp', telling(null, true));
  phone.answer('ReactNativeBlobUtil.fetchBlob', telling(null, 'path', 'loaded.pdf', { status: 200 }));

  phone.open({ as: 'host' });
  await phone.find('Your availability');
  phone.navigate('CertificateListingScreen');
  await phone.press('Upload');
  await expect.poll(phone.spoken).toContain('Select Certificate');
  await phone.press('Choose from files');
  await phone.press('Thesis, Under review');
  expect(backend.requests('POST /experts/certificates/')).toMatchObject([
    { body: [{ name: 'file', fileName: 'Thesis.pdf', type: 'application/pdf', bytes: readFileSync(FILE) }] },
  ]);

  await expect.poll(() => phone.views('RNPDFPdfView')).toHaveLength(1);
  const [options, , , address] = phone.calls('ReactNativeBlobUtil.fetchBlob')[0]!;
  expect(options).toMatchObject({ trusty: false });
  expect(address).toBe(backend.url + backend.person('host').host!.certificates.at(-1)!.file);

  // It is none after all, so it may be a picture.
  phone.send(phone.views('RNPDFPdfView')[0]!, 'topChange', { message: 'error|Not a PDF' });
  await phone.find('Certificate');
  expect(phone.views('RNPDFPdfView')).toEqual([]);
});
