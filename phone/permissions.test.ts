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

/**
 * Android shows one question at a time. Of two at once none is answered, and Expo's modules keep all their later ones
 * waiting behind theirs. `answer` says yes to the one that stands.
 */
function modelQuestions(phone: Phone) {
  const shown: string[] = [];
  let standing: (() => void) | undefined;
  let isExpoStuck = false;
  const never = new Promise<never>(() => {});

  function question(name: string, method: string, yes: object) {
    const isExpos = method.startsWith('Expo');
    phone.answer(method, () => {
      if (isExpos && isExpoStuck) return never;
      if (standing) {
        isExpoStuck ||= isExpos;
        standing = () => {};
        return never;
      }
      shown.push(name);
      return new Promise((resolve) => (standing = () => resolve(yes)));
    });
  }
  const granted = { status: 'granted', granted: true };
  question('notifications', 'NotifeeApiModule.requestPermission', { authorizationStatus: 1 });
  question('location', 'ExpoLocation.requestForegroundPermissionsAsync', granted);
  question('camera', CAMERA, granted);
  question('microphone', MICROPHONE, granted);

  return async function answer(name: string) {
    await expect.poll(() => shown.at(-1)).toBe(name);
    const close = standing;
    standing = undefined;
    close?.();
  };
}

test('questions that come at once stand one after another, and calls can be made after them @android', async ({
  phone,
  backend,
}) => {
  const answer = modelQuestions(phone);
  for (const read of [
    'ExponentImagePicker.getCameraPermissionsAsync',
    'ExpoAudio.getRecordingPermissionsAsync',
  ])
    phone.answer(read, async () => ({ status: 'undetermined', granted: false }));
  phone.answer('ExpoLocation.getCurrentPositionAsync', async () => ({
    coords: { latitude: 18, longitude: 74 },
  }));
  phone.answer('ExpoLocation.reverseGeocodeAsync', async () => [{ city: 'Pune', country: 'India' }]);
  phone.open({ storage: { initial_route_name: 'LoginScreen', is_location_permission_enabled: true } });
  await phone.type(/Mobile Number/, '9000000002');
  await phone.settle();
  await answer('notifications');
  await answer('location');

  await phone.press('Get OTP');
  await phone.type('OTP', '123456');
  await phone.press(/^Audio.* with Priya/);
  await answer('camera');
  await answer('microphone');
  await expect.poll(() => backend.requests('POST /bookings/bookings/')).toHaveLength(1);
});
