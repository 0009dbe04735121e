import { expect, test } from './support/test';

const ring = { sender: 'stream.video', type: 'call.ring', call_cid: 'default:1', receiver_id: '5004' };
const others = [
  { sender: 'stream.video', type: 'call.missed', created_by_display_name: 'Arjun' },
  { sender: 'stream.chat', channel_type: 'messaging', channel_id: 'one', body: 'Hello' },
];

test('a call’s push rings without a screen, also while the service can’t be asked @android', async ({
  phone,
}) => {
  phone.open({ as: 'host', inBackground: true });

  phone.receivePush({ ...ring, created_by_display_name: 'Arjun' });

  const shown = () => phone.calls('NotifeeApiModule.displayNotification').flat();
  await expect.poll(shown).toMatchObject([
    {
      title: 'Incoming call from Arjun',
      android: {
        channelId: 'stream_incoming_call_channel_update2',
        loopSound: true,
        timeoutAfter: 15_000,
        fullScreenAction: { launchActivity: 'default' },
      },
    },
  ]);
});

test('nothing stays for a login that was ended from afar, which the phone learns of only now @android', async ({
  phone,
  backend,
}) => {
  phone.open({ as: 'host', inBackground: true });
  backend.revokeTokens('host');
  phone.receivePush(ring);
  await expect.poll(phone.storage).not.toHaveProperty('stream_id');
  for (const push of others) phone.receivePush(push);
  await phone.settle();
  // A ring doesn't wait longer than 2 s for the refusal, which then takes it away.
  const names = phone.callNames();
  expect(names.lastIndexOf('NotifeeApiModule.displayNotification')).toBeLessThan(
    names.lastIndexOf('NotifeeApiModule.cancelAllNotifications'),
  );
});

test('nothing is shown for a login that was still leaving when its process ended @android', async ({
  phone,
}) => {
  phone.open({ as: 'host', inBackground: true, storage: { access: null, refresh: null } });
  for (const push of [ring, ...others]) phone.receivePush(push);
  await phone.settle();
  expect(phone.calls('NotifeeApiModule.displayNotification')).toEqual([]);
});

test('a tap on a missed call’s notification opens the call logs @android', async ({ phone }) => {
  phone.open({ as: 'host' });
  await phone.find('Audio');
  phone.receivePush({ sender: 'stream.video', type: 'call.missed', created_by_display_name: 'Arjun' });
  const missed = () =>
    phone
      .calls('NotifeeApiModule.displayNotification')
      .flat()
      .find(({ title }) => title === 'Missed call from Arjun');
  await expect.poll(missed).toMatchObject({ android: { channelId: 'stream_call_notifications' } });

  phone.emit('app.notifee.notification-event', { type: 1, detail: { notification: missed() } });
  await expect.poll(() => phone.navigation().getCurrentRoute()).toMatchObject({ name: 'PastSessionsScreen' });
});
