import { expect, test } from './support/test';

test('a conversation that the chat service can’t bring says so, and the back key leaves it @android', async ({
  phone,
}) => {
  phone.open({ as: 'customer' });
  await expect.poll(phone.routes).toEqual(['HomeScreen']);
  phone.navigate('ChatScreen', { channelType: 'messaging', channelId: 'one' });
  await phone.press('Try Again');
  await phone.find("Couldn't load this chat");

  phone.pressBack();
  await expect.poll(phone.routes).toEqual(['HomeScreen']);
  await expect.poll(() => phone.events('tap_back')).toMatchObject([{ channel_id: 'one' }]);
});
