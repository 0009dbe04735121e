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
