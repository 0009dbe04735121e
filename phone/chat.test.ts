import { expect, test } from './support/test';

const PUSH = {
  sender: 'stream.chat',
  channel_type: 'messaging',
  channel_id: 'one',
  title: 'Priya',
  body: 'Hello',
};
const LINK = 'mivo://mivo/Chat?channelType=messaging&channelId=one';
const PRESS = 1;

test('a chat push is shown without a screen, and its press opens the link', async ({ phone, os }) => {
  const isAndroid = os === 'android';
  phone.open({ as: 'customer', inBackground: true });
  phone.receivePush(PUSH);

  const look = isAndroid
    ? { android: { channelId: 'chat-messages', importance: 4, smallIcon: 'notification_icon' } }
    : { ios: { sound: 'default' } };
  await expect
    .poll(() => phone.calls('NotifeeApiModule.displayNotification'))
    .toMatchObject([[{ title: 'Priya', body: 'Hello', data: { ...PUSH, url: LINK }, ...look }]]);
  expect(phone.calls('NotifeeApiModule.createChannel')).toMatchObject(
    isAndroid ? [[{ id: 'chat-messages', importance: 4 }]] : [],
  );

  phone.bringToFront();
  await phone.find('host-card');
  const [notification] = phone.calls('NotifeeApiModule.displayNotification')[0]!;
  phone.emit('app.notifee.notification-event', { type: PRESS, detail: { notification } });
  await expect
    .poll(() => phone.calls(`${isAndroid ? 'IntentAndroid' : 'LinkingManager'}.openURL`))
    .toEqual([[LINK]]);
});

test('the Chat tab brings the service’s client our token', async ({ phone, backend }) => {
  const addresses = () => phone.calls('WebSocketModule.connect').map(([address]) => address as string);
  phone.open({ as: 'customer' });
  await phone.press('Chat');

  await expect.poll(() => addresses().some((address) => address.includes('/connect?'))).toBe(true);
  const { searchParams } = new URL(addresses().find((address) => address.includes('/connect?'))!);
  expect([searchParams.get('authorization')]).toEqual([...backend.world.chat.tokens.keys()]);
  expect(JSON.parse(searchParams.get('json')!)).toMatchObject({
    user_details: { id: '5002', name: 'Arjun' },
  });
});
