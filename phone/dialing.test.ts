import { expect, test } from './support/test';

test('a search rings in silent mode, keeps the screen on, and gives both back', async ({ phone, backend }, {
  project,
}) => {
  const isIOS = project.name === 'ios';
  phone.open({ as: 'customer' });
  await phone.find('Wallet: 240 coins');
  phone.navigate('FindingRandomHostTest', { bookingType: 1 });
  await phone.find('Finding a wellness buddy for you...');
  await expect
    .poll(() => phone.calls('ExpoAudio.setAudioModeAsync'))
    .toMatchObject([[{ playsInSilentMode: true, interruptionMode: isIOS ? 'duckOthers' : 'doNotMix' }]]);
  await expect.poll(() => backend.requests('POST /bookings/bookings/')).toMatchObject([{ status: 200 }]);

  await phone.press('Cancel');
  await expect.poll(phone.routes).toEqual(['HomeScreen']);
  await expect
    .poll(() => backend.requests('PATCH /bookings/bookings/*/'))
    .toMatchObject([{ body: { status: 4, ended_by: 1 } }]);
  expect(phone.calls('ExpoAudio.setIsAudioActiveAsync')).toEqual(isIOS ? [[false]] : []);
  expect(phone.calls('ExpoKeepAwake.activate')).toHaveLength(1);
  await expect
    .poll(() => phone.callNames().findLast((name) => name.startsWith('ExpoKeepAwake')))
    .toMatch(/deactivate$/);
});
