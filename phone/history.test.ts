import { BOOKING_TYPE } from '@/constants/enums';
import { expect, test } from './support/test';

test('a customer’s past call follows its host, and leads to the next call', async ({ phone, backend }) => {
  backend.addPastCall('customer', 'audioHost');
  phone.open({ as: 'customer' });
  await phone.find('Wallet: 240 coins');
  await phone.press('Recent');
  await phone.find('Audio call with Meera');
  await expect.poll(backend.openSockets).toHaveLength(3);

  backend.change('audioHost', { host: { is_busy: true } });
  await phone.find('Chat with Meera');
  backend.change('audioHost', { host: { is_busy: false } });
  await phone.press('Audio call with Meera');
  await expect.poll(phone.routes).toEqual(['HomeScreen', 'ConnectingScreenTest']);
});

test('a finger that stays on “Chat” until she can be called again rings nobody', async ({
  phone,
  backend,
}) => {
  backend.addPastCall('customer', 'host');
  backend.change('host', { host: { is_busy: true } });
  phone.open({ as: 'customer' });
  await phone.find('Wallet: 240 coins');
  await phone.press('Recent');
  const lift = phone.touch(await phone.find('Chat with Priya'));
  await expect.poll(backend.openSockets).toHaveLength(3);

  backend.change('host', { host: { is_busy: false } });
  await phone.find('Audio call with Priya');
  phone.skip(1000);
  lift();
  await phone.press('Video call with Priya');
  await expect
    .poll(() => backend.requests('POST /bookings/bookings/')[0]?.body)
    .toMatchObject({ type: BOOKING_TYPE.VIDEO });
});

test('a host sees her earnings, and her missed calls leave the badge', async ({ phone, backend }) => {
  backend.addPastCall('customer', 'host', { audio: 60, video: 60 });
  const { booked_at } = backend.addPastCall('neverRecharged', 'host', { isMissed: true });
  phone.open({ as: 'host', storage: { last_missed_call_timestamp: '2020-01-01T00:00:00Z' } });
  await phone.press('Call Logs, 1 new');
  await phone.find('₹  12');

  await phone.press('Missed Calls, 1 new');
  await phone.find('Chat with Neha');
  await expect.poll(phone.storage).toMatchObject({ last_missed_call_timestamp: booked_at });
});
