import { createFakeService } from '@/features/chat/conversation/dev/fakeService';
import { expect, type Phone, test } from './support/test';

const FIELD = 'Send a Message';
const TO_FOOT = 'Go to the latest message';

async function enter(phone: Phone) {
  phone.open({ as: 'customer' });
  await expect.poll(phone.routes).toEqual(['HomeScreen']);
  phone.navigate('ChatScreen', { channelType: 'messaging', channelId: 'ours' });
}

/** A conversation of 40 messages from the other side. */
async function enterLoaded(phone: Phone, unreadCount: number) {
  const service = createFakeService();
  service.store(Array.from({ length: 40 }, (_, at) => `old ${at + 1}`));
  service.unreadCount = unreadCount;
  phone.replace('chatClient', service.client);
  await enter(phone);
  await phone.find('old 40');
  return service;
}

async function scrollTo(phone: Phone, y: number) {
  phone.send(await phone.find('messages'), 'topScroll', {
    contentOffset: { x: 0, y },
    contentSize: { width: 390, height: 4800 },
    layoutMeasurement: { width: 390, height: 780 },
  });
}

const offsets = (phone: Phone) => phone.commands('messages', 'scrollTo').map(([, y]) => y);

test('a conversation that the chat service can’t bring says so, and the back key leaves it @android', async ({
  phone,
}) => {
  await enter(phone);
  await phone.press('Try Again');
  await phone.find("Couldn't load this chat");

  phone.pressBack();
  await expect.poll(phone.routes).toEqual(['HomeScreen']);
  await expect.poll(() => phone.events('tap_back')).toMatchObject([{ channel_id: 'ours' }]);
});

test('the native field is set back after a 41st character, and its return key sends', async ({ phone }) => {
  const service = await enterLoaded(phone, 0);
  const lastSet = () => phone.commands(FIELD, 'setTextAndSelection').at(-1)?.[1];
  const longest = 'a'.repeat(40);

  await phone.type(FIELD, longest);
  await phone.type(FIELD, `${longest}b`);
  await phone.find('You can paste up to 40 characters');
  expect(lastSet()).toBe(longest);

  const field = await phone.find(FIELD);
  expect(field.props.submitBehavior).toBe('submit');
  phone.send(field, 'topSubmitEditing');
  await phone.find(longest);
  expect(lastSet()).toBe('');
  expect(service.messages.slice(40)).toMatchObject([{ id: expect.stringMatching(/^[\w-]{36}$/) }]);
});

test('the list opens at the first unread message, holds still there, and reads on at its foot', async ({
  phone,
}) => {
  const service = await enterLoaded(phone, 10);
  await expect.poll(() => offsets(phone)).toEqual([460]);
  await scrollTo(phone, 460);

  service.unreadCount = 1;
  service.say('meanwhile');
  await phone.find('meanwhile');
  const { props } = await phone.find('messages');
  expect(props.maintainVisibleContentPosition).toMatchObject({ minIndexForVisible: 0 });
  expect([offsets(phone), service.unreadCount]).toEqual([[460], 1]);

  await phone.press(TO_FOOT);
  await expect.poll(() => offsets(phone)).toEqual([460, 0]);
  await scrollTo(phone, 0);
  await expect.poll(() => service.unreadCount).toBe(0);
  expect(phone.shows(TO_FOOT)).toBe(false);
});

test('the list keeps its place while two screens above it freeze it', async ({ phone }) => {
  await enterLoaded(phone, 10);
  await expect.poll(() => offsets(phone)).toEqual([460]);
  await scrollTo(phone, 200);

  phone.navigate('WalletScreen');
  phone.navigate('EditProfileScreen');
  await expect.poll(() => phone.routes().length).toBe(4);
  await phone.settle();
  phone.navigation().goBack();
  phone.navigation().goBack();
  await expect.poll(phone.routes).toEqual(['HomeScreen', 'ChatScreen']);
  await phone.settle();
  expect(offsets(phone)).toEqual([460]);
});
