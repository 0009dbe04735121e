import { readFileSync } from 'node:fs';
import { pathToFileURL } from 'node:url';
import type { NativeView } from './support/views';
import { expect, test } from './support/test';

const PICTURE = 'docs/screens.jpg';

const isWithin = (view: NativeView, text: string): boolean =>
  view.props.text === text || view.children.some((child) => isWithin(child, text));

test('a complaint takes a picture from the gallery along, once for a double tap', async ({
  phone,
  backend,
  os,
}) => {
  const hidden: boolean[] = [];
  // The pickers need none.
  phone.answer('ExponentImagePicker.requestMediaLibraryPermissionsAsync', async () => ({ status: 'denied' }));
  phone.answer('ExponentImagePicker.launchImageLibraryAsync', async ({ quality }) => {
    await phone.settle();
    const layers = phone.views('RCTView').filter(({ props }) => props.display === 'none');
    hidden.push(layers.some((layer) => isWithin(layer, 'Choose from gallery')));
    // The size is that of the original, before it was encoded anew.
    const asset = { uri: pathToFileURL(PICTURE).href, mimeType: 'image/png', fileSize: 9e9 * quality };
    return { canceled: false, assets: [asset] };
  });
  phone.open({ as: 'customer' });
  await phone.find(/^Priya/);
  phone.navigate('OtherIssueScreen');
  await phone.type(/^Describe your issue/, 'I paid 5000 rupees for nothing');
  await phone.press(/^Attach up to/);
  await phone.press('Choose from gallery');
  await phone.find('View image 1');
  await Promise.all([phone.press('Submit'), phone.press('Submit')]);

  await phone.find('We have received your issue and will get back to you soon');
  expect(hidden).toEqual([os === 'ios']);
  const [request, ...others] = backend.requests('POST /help-and-support/tickets/');
  expect(others).toEqual([]);
  expect(request).toMatchObject({ status: 201 });
  expect(request!.body).toContainEqual({ name: 'description', value: 'I paid 5000 rupees for nothing' });
  expect(request!.body).toContainEqual({
    name: 'files',
    fileName: 'image_0.jpg',
    type: 'image/jpeg',
    bytes: readFileSync(PICTURE),
  });
});
