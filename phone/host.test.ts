import { expect, test, type Backend } from './support/test';

const sentStates = (backend: Backend) =>
  backend.requests('PATCH /experts/sessions/*/').map(({ body }) => body.is_available);

test('a host goes online; on Android a service keeps her reachable until she is offline', async ({
  phone,
  backend,
  os,
}) => {
  const offline = { is_available: false };
  backend.change('host', { host: { sessions: { audio: offline, video: offline } } });
  phone.open({ as: 'host' });

  await phone.press('Audio');
  await expect.poll(() => sentStates(backend)).toEqual([true]);
  const service = { android: { asForegroundService: true, smallIcon: 'notification_icon' } };
  await expect
    .poll(() => phone.calls('NotifeeApiModule.displayNotification'))
    .toMatchObject(os === 'android' ? [[service]] : []);

  backend.change('host', { host: { sessions: { audio: offline } } });
  await expect
    .poll(() => phone.calls('NotifeeApiModule.stopForegroundService'))
    .toHaveLength(os === 'android' ? 1 : 0);
});

test('the service’s task ends after it, or the phone would run the app’s timers for good @android', async ({
  phone,
  backend,
}) => {
  const setAudio = (is_available: boolean) =>
    backend.change('host', { host: { sessions: { audio: { is_available } } } });
  setAudio(false);
  backend.change('host', { host: { sessions: { video: { is_available: false } } } });
  phone.answer('NotifeeApiModule.displayNotification', async (notification) =>
    phone.runTask('app.notifee.foreground-service-headless-task', { notification }),
  );
  phone.open({ as: 'host' });
  await phone.press('Audio');
  await expect.poll(() => phone.calls('NotifeeApiModule.displayNotification')).toHaveLength(1);

  const ends = () =>
    phone.callNames().filter((name) => /\.(stopForegroundService|notifyTaskFinished)$/.test(name));
  await phone.settle();
  expect(ends()).toEqual([]);
  setAudio(false);
  await expect
    .poll(ends)
    .toEqual(['NotifeeApiModule.stopForegroundService', 'HeadlessJsTaskSupport.notifyTaskFinished']);
});

test('a host who goes online is first asked for the permissions @ios', async ({ phone, backend }) => {
  for (const [module, permission] of [
    ['ExpoAudio', 'RecordingPermissions'],
    ['ExponentImagePicker', 'CameraPermissions'],
  ]) {
    phone.answer(`${module}.get${permission}Async`, async () => ({ status: 'undetermined' }));
  }
  backend.change('host', { host: { sessions: { audio: { is_available: false } } } });
  phone.open({ as: 'host' });

  await phone.press('Audio');

  await expect.poll(() => sentStates(backend)).toEqual([true]);
});
