import { BOOKING_SOURCE } from '@/constants/enums';
import { bookingUpdates, ringPriya, untilReachable } from './support/calling';
import { displayedNotifications, pressNotification, pushTokenOf } from './support/chatting';
import { button } from './support/steps';
import { expect, test, type App, type Backend } from './support/test';

const pushOf = (type: string, callId = '1', receiver_id = '5004') => ({
  sender: 'stream.video',
  type,
  call_cid: `audio_call:${callId}`,
  created_by_display_name: 'Arjun',
  receiver_id,
});
const latestRing = (backend: Backend) => pushOf('call.ring', backend.calls().at(-1)!.id);
const pushTo = (app: App, data: object) => app.emit('notifications.onPush', { data }, true);
const rings = async (app: App) => (await app.calls('notifications.ring')).flat();

test('a push rings for as long as the call does, and its buttons answer it', async ({
  app,
  backend,
  openAnother,
}) => {
  await app.open({ as: 'customer' });
  const host = await openAnother({ as: 'host' });
  await untilReachable(backend, 'customer', 'host');
  expect(await host.calls('videoClient.addPushDevice')).toEqual([[await pushTokenOf(host), 'MivoPushV2']]);

  async function ringByPush(count: number) {
    await ringPriya(app, backend, { source: BOOKING_SOURCE.CHAT });
    await pushTo(host, latestRing(backend));
    await expect.poll(() => rings(host)).toHaveLength(count);
    return (await rings(host)).at(-1);
  }
  const press = (actionId: string, notification: object) =>
    host.emit('notifications.onEvent', { type: 'action', actionId, notification }, true);

  const cancelled = await ringByPush(1);
  expect(cancelled).toMatchObject({ title: 'Incoming call from Arjun', body: 'Tap to open the call' });
  await button(app.page, 'Cancel').click();
  await expect.poll(() => host.calls('notifications.dismiss')).toEqual([[cancelled.id]]);
  await expect.poll(app.routes).toEqual(['HomeScreen']);
  await press('accept', cancelled);

  await press('decline', await ringByPush(2));
  await expect.poll(app.routes).toEqual(['HomeScreen']);

  await press('accept', await ringByPush(3));
  await expect(button(host.page, 'Mute')).toBeVisible();
  await expect
    .poll(() => bookingUpdates(backend))
    .toEqual(['CANCELLED by CUSTOMER', 'REJECTED by HOST', 'ONGOING']);
  expect(backend.callSteps('host').filter(({ step }) => step === 'join')).toHaveLength(1);
});

test('a missed call’s notification opens the missed calls, and another person’s push shows nothing', async ({
  app,
  page,
}) => {
  await app.open({ as: 'host' });
  await app.navigate('EditProfileScreen');
  await pushTo(app, pushOf('call.missed', '1', '5005'));
  await pushTo(app, pushOf('call.missed'));
  await expect
    .poll(() => displayedNotifications(app))
    .toMatchObject([{ title: 'Missed call from Arjun', body: 'Tap to view details' }]);

  await pressNotification(app, (await displayedNotifications(app))[0]);
  await expect(page.getByRole('tab', { name: /Missed Calls/ })).toHaveAttribute('aria-selected', 'true');
  expect(await app.routes()).toEqual(['HomeScreen']);
});

test('a new version is reported once, also if the report fails', async ({ app, page, backend }) => {
  backend.fail('PATCH /mivo/profile/*/', { status: 400 });
  await app.open({ as: 'customer', storage: { app_version_name: '0.9.0' } });
  await expect.poll(app.storage).toMatchObject({ app_version_name: '1.0.0', app_version_code: 1 });

  await page.reload();
  await expect.poll(() => app.calls('videoClient.addPushDevice')).toHaveLength(1);
  expect(backend.requests('PATCH /mivo/profile/*/').map(({ body }) => body)).toEqual([
    { app_version_code: 1, app_version_name: '1.0.0' },
  ]);
});
