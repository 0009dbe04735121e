import { expect, test, type Phone } from './support/test';

const CAMERA = 'ExponentImagePicker.requestCameraPermissionsAsync';
const MICROPHONE = 'ExpoAudio.requestRecordingPermissionsAsync';
const asked = (phone: Phone) => [phone.calls(CAMERA).length, phone.calls(MICROPHONE).length];

/** As Expo's modules answer after a refusal, and in some cases without one. */
async function callWithoutPermissions(phone: Phone) {
  for (const read of [
    'ExponentImagePicker.getCameraPermissionsAsync',
    'ExpoAudio.getRecordingPermissionsAsync',
  ]) {
    phone.answer(read, async () => ({ status: 'denied', granted: false }));
  }
  phone.open({ as: 'customer' });
  await phone.press(/^Audio.* with Priya/);
}

test('who hasn’t refused is asked again, such as after a permission for "Only this time" @android', async ({
  phone,
  backend,
}) => {
  await callWithoutPermissions(phone);
  await expect.poll(() => backend.requests('POST /bookings/bookings/')).toHaveLength(1);
  expect(asked(phone)).toEqual([1, 1]);
});

test('who has refused is led to the settings, and not asked again @android', async ({ phone }) => {
  phone.answer('PermissionsAndroid.shouldShowRequestPermissionRationale', async () => true);
  await callWithoutPermissions(phone);
  await expect.poll(phone.routes).toEqual(['HomeScreen', 'PermissionsGuideScreen']);
  expect(asked(phone)).toEqual([0, 0]);
});
