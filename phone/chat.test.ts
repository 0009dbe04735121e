import { expect, test, type Phone } from './support/test';

const PUSH = {
  sender: 'stream.chat',
  channel_type: 'messaging',
  channel_id: 'one',
  title: 'Priya & Co',
  body: 'I <3 <b>you</b>\nBye',
};
const LINK = 'mivo://mivo/Chat?channelType=messaging&channelId=one';

test('a chat push is shown without a screen, and its press opens the link', async ({ phone, os }) => {
  const isAndroid = os === 'android';
  phone.open({ as: 'customer', inBackground: true });
  phone.receivePush(PUSH);

  // Android reads them as HTML.
  const asShown = isAndroid
    ? { title: 'Priya &amp; Co', body: 'I &lt;3 &lt;b>you&lt;/b><br>Bye' }
    : { title: PUSH.title, body: PUSH.body };
  const look = isAndroid
    ? { android: { channelId: 'chat-messages', importance: 4, smallIcon: 'notification_icon' } }
    : { ios: { sound: 'default' } };
  await expect
    .poll(() => phone.calls('NotifeeApiModule.displayNotification'))
    .toMatchObject([[{ ...asShown, data: { ...PUSH, url: LINK }, ...look }]]);
  expect(phone.calls('NotifeeApiModule.createChannel')).toMatchObject(
    isAndroid ? [[{ id: 'chat-messages', importance: 4, sound: 'default' }]] : [],
  );

  phone.bringToFront();
  await phone.find('host-card');
  const [notification] = phone.calls('NotifeeApiModule.displayNotification')[0]!;
  phone.pressNotification(notification);
  await expect
    .poll(() => phone.calls(`${isAndroid ? 'IntentAndroid' : 'LinkingManager'}.openURL`))
    .toEqual([[LINK]]);
  await expect
    .poll(() => phone.events('chat_notification_opened'))
    .toMatchObject([{ host_user_name: PUSH.title }]);
});

const shown = (phone: Phone) => phone.calls('NotifeeApiModule.displayNotification').flat();

test('a push has words in front, whatever the service’s template sends', async ({ phone }) => {
  phone.open({ as: 'customer' });
  await phone.find('host-card');
  const { title: _title, body: _body, ...bare } = PUSH;

  phone.receivePush(bare);
  await expect.poll(() => shown(phone)).toMatchObject([{ title: 'New message' }]);

  const nested = { stream: { sender: 'stream.chat', id: 'm1', cid: 'messaging:one' } };
  phone.receivePush(nested, { title: 'New message from Priya', body: 'Hello' });
  const data = { ...nested.stream, url: LINK };
  await expect
    .poll(() => shown(phone).slice(1))
    .toMatchObject([{ title: 'New message from Priya', body: 'Hello', data }]);
});

test('a push that the system has shown itself isn’t shown twice, and its press opens the link', async ({
  phone,
  os,
}) => {
  phone.open({ as: 'customer', inBackground: true });
  phone.receivePush(PUSH, { title: 'Priya', body: 'Hello' });
  await expect.poll(() => phone.events('chat_notification_received')).toHaveLength(1);
  phone.bringToFront();
  await phone.find('host-card');
  expect(shown(phone)).toEqual([]);

  phone.emit('rnfb_messaging_notification_opened', { messageId: 'push-1', data: PUSH });
  await expect
    .poll(() => phone.calls(`${os === 'android' ? 'IntentAndroid' : 'LinkingManager'}.openURL`))
    .toEqual([[LINK]]);
});

test('the chat service learns of a push token that comes late, and of the next', async ({ phone }) => {
  const registered: string[] = [];
  phone.replace('chatClient', {
    connect: async ({ id }: { id: string }) => ({ id }),
    addPushDevice: async (token: string) => void registered.push(token),
  });
  phone.answer('NativeRNFBTurboMessaging.getToken', () => Promise.reject(new Error('No token yet')));
  phone.open({ as: 'customer' });
  await phone.press('Chat');
  await expect.poll(() => phone.calls('NativeRNFBTurboMessaging.getToken').length).toBeGreaterThan(0);

  for (const token of ['late', 'next']) {
    phone.answer('NativeRNFBTurboMessaging.getToken', async () => token);
    phone.emit('rnfb_messaging_token_refresh', { token });
    await expect.poll(() => registered.at(-1)).toBe(token);
  }
});

test('a press without a screen waits for the home, and counts once', async ({ phone, os }) => {
  const opened = () => phone.calls(`${os === 'android' ? 'IntentAndroid' : 'LinkingManager'}.openURL`);
  phone.open({ as: 'customer', inBackground: true });
  phone.receivePush(PUSH);
  await expect.poll(() => phone.calls('NotifeeApiModule.displayNotification')).toHaveLength(1);
  const [notification] = phone.calls('NotifeeApiModule.displayNotification')[0]!;

  phone.answer('NotifeeApiModule.getInitialNotification', async () => ({ notification }));
  phone.pressNotification(notification);
  await expect.poll(() => phone.storage().last_interacted_notification_id).toBe(notification.id);
  expect(opened()).toEqual([]);

  phone.bringToFront();
  await expect.poll(opened).toEqual([[LINK]]);
  expect(phone.calls('NotifeeApiModule.getInitialNotification')).toHaveLength(1);
  expect(phone.events('chat_notification_opened')).toHaveLength(1);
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
