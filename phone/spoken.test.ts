import { setTimeout as wait } from 'node:timers/promises';
import { createFakeService, PEER } from '@/features/chat/conversation/dev/fakeService';
import { StreamCallEvents } from '@/features/calls/callEvents';
import { beJoined, receiveRing, videoClientOf } from './support/calling';
import { expect, test, type Backend, type Phone } from './support/test';

/** All that has been said, and nothing twice, once the app has come to rest. */
async function expectSpoken(phone: Phone, texts: readonly (string | RegExp)[]) {
  const expected = texts.map((text) => (typeof text === 'string' ? text : expect.stringMatching(text)));
  await expect.poll(phone.spoken).toEqual(expected);
  await phone.settle();
  await wait(200); // what has just come up is said a moment later
  expect(phone.spoken()).toEqual(expected);
}

test('whoever signs in hears each wrong code', async ({ phone }) => {
  phone.open();
  await phone.press('Login');
  await phone.type(/Mobile Number/, '9000000002');
  await phone.press('Get OTP');
  const heard = ['You will receive an OTP on this number.', 'Auto-fetching OTP'];
  await expectSpoken(phone, heard);
  for (const code of ['111111', '222222']) {
    await phone.type('OTP', code);
    heard.push('Invalid OTP. Please try again.');
    await expectSpoken(phone, heard);
  }
});

test('whoever buys hears that the payment failed', async ({ phone, backend }) => {
  backend.changeWorld({ payments: { gateway: 'razorpay' } });
  phone.open({ as: 'customer' });
  await phone.press('Wallet: 240 coins');
  await phone.press('100 coins, ₹99');
  await phone.press('Add 100 coins');
  await expect.poll(() => phone.calls('RNRazorpayCheckout.open')).toHaveLength(1);
  phone.emit('Razorpay::PAYMENT_ERROR', { code: 0, description: 'Cancelled' });
  await expectSpoken(phone, [/^Redirecting to Payments\n/, /^Payment Failed\n.*contact support@/]);
});

/** The host is called, and hears by whom. */
async function receiveCall(phone: Phone, backend: Backend) {
  phone.open({ as: 'host' });
  await phone.find('Audio');
  const [from, to] = (['customer', 'host'] as const).map((who) => {
    const { user_id, name } = backend.person(who);
    return { id: String(user_id), name };
  });
  const custom = { timer: 600, bookingDetails: { id: 9001, settings: backend.world.calls.settings } };
  const ring = { id: '9001', type: 'audio_call', from: from!, to: to!, custom } as const;
  const call = await receiveRing(await videoClientOf(phone), ring);
  const heard: (string | RegExp)[] = ['Arjun, Audio Call'];
  await expectSpoken(phone, heard);

  await beJoined(call);
  await phone.find('Hang up');
  await phone.settle();
  return { call: call.kit.call, from, heard };
}

test('in a call one hears who rings, how the time runs out, and who asks for video', async ({
  phone,
  backend,
}) => {
  const { call, from, heard } = await receiveCall(phone, backend);
  phone.skip(490_000);
  heard.push(/^Call will end in 01:\d\d min$/);
  await expectSpoken(phone, heard);
  for (const isSmall of [true, false]) {
    phone.emit('StreamVideoReactNative_PIP_CHANGE_EVENT', isSmall);
    await expectSpoken(phone, heard);
  }

  const { streamClient, cid }: any = call;
  const question = { type: StreamCallEvents.MIVO_CALL_TYPE_SWITCH_REQUEST, booking_request_id: '1' };
  streamClient.dispatchEvent({ type: 'custom', call_cid: cid, user: from, custom: question });
  heard.push('Arjun is requesting to join video call');
  await expectSpoken(phone, heard);

  call.state.setEndedAt(new Date());
  heard.push('Call ended');
  await expectSpoken(phone, heard);
});

test('whoever loses a call hears why, and not that it has ended', async ({ phone, backend }) => {
  const { call, heard } = await receiveCall(phone, backend);
  call.state.setCallingState('reconnecting-failed' as typeof call.state.callingState);
  await expectSpoken(phone, [...heard, 'Call disconnected due to network issues']);
});

test('in a chat one hears the other side, and each notice', async ({ phone }) => {
  const service = createFakeService();
  service.store(['Good evening']);
  phone.replace('chatClient', service.client);
  phone.open({ as: 'customer' });
  await expect.poll(phone.routes).toEqual(['HomeScreen']);
  phone.navigate('ChatScreen', { channelType: 'messaging', channelId: 'ours' });
  await phone.find(/^2: Good evening, /);
  service.emit({ type: 'connection', isOnline: true });
  await phone.settle();
  const heard = phone.spoken();

  service.say('Are you there?');
  service.say('Hello?');
  heard.push('2: Are you there?', '2: Hello?');
  await expectSpoken(phone, heard);

  await phone.type('Send a Message', 'Yes');
  await phone.press('Send');
  await phone.find(/^You: Yes, /);
  const early = { id: 'early', text: 'Well?', user: PEER, created_at: service.messages[2]!.created_at };
  service.emit({ type: 'message', channelId: 'ours', message: early });
  heard.push('2: Well?');
  await expectSpoken(phone, heard);

  for (const letter of ['a', 'b']) {
    await phone.type('Send a Message', letter.repeat(41));
    heard.push('You can paste up to 40 characters');
    await expectSpoken(phone, heard);
  }

  phone.navigate('WalletScreen');
  await phone.find('Back, Wallet');
  service.emit({ type: 'connection', isOnline: false });
  await expectSpoken(phone, heard);
  phone.navigation().goBack();
  heard.push('Reconnecting...');
  await expectSpoken(phone, heard);
});

test('whoever withdraws hears of the tax, the code and the end', async ({ phone, backend }) => {
  backend.change('host', { host: { balance: 6000 } });
  phone.open({ as: 'host' });
  await phone.press('Earnings: ₹ 6000');
  await phone.press('Withdraw');
  await phone.type('Enter amount', '2000');
  await expectSpoken(phone, ['10% TDS is deducted']);
  await phone.press('Withdraw ₹1800.00');
  const heard = ['10% TDS is deducted', 'Auto-fetching OTP...'];
  await expectSpoken(phone, heard);

  const enter = async (code: string) => {
    for (const [at, digit] of Array.from(code).entries()) await phone.type(`Digit ${at + 1}`, digit);
    await phone.press('Verify OTP');
  };
  await enter('111111');
  await expectSpoken(phone, [...heard, /^Invalid OTP/]);
  await enter('123456');
  await expectSpoken(phone, [...heard, /^Invalid OTP/, /^Payment Initiated!\nPayment of ₹1800 /]);
});
