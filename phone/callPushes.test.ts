import { expect, test } from './support/test';

test('a call’s push rings without a screen, also while the service can’t be asked @android', async ({
  phone,
}) => {
  phone.open({ as: 'host', inBackground: true });

  const data = { sender: 'stream.video', type: 'call.ring', call_cid: 'default:1', receiver_id: '5004' };
  phone.receivePush({ ...data, created_by_display_name: 'Arjun' });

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
