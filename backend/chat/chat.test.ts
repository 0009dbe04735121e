/*
 * Drives the chat's HTTP actions through a real backend and checks who may write, what it costs
 * and what is stored. A fresh backend for each test keeps balances, blocks and tokens apart.
 */
import { createBackend, type Backend } from '../createBackend';
import type { Who } from '../world/cast';

let backend: Backend;
beforeEach(async () => {
  backend = await createBackend();
});
afterEach(() => backend.close());

const post = (path: string, headers: Record<string, string>, body?: object) =>
  fetch(backend.url + path, { method: 'POST', headers, body: JSON.stringify(body) });

/** Gives the function that asks the chat about Arjun's conversation with Priya, and answers the status. */
async function chatAs(who: Who) {
  // Two steps: the sign-in's access token buys a chat token, and the chat actions take that one.
  // It is fixed in the headers here, so a later expiry hits this same function.
  const issued = await post('/chats/token', { 'JWT-AUTHORIZATION': `Bearer ${backend.signIn(who).access}` });
  const headers = { Authorization: `Bearer ${((await issued.json()) as { token: string }).token}` };
  const conversation = { channelType: 'messaging', channelId: backend.say('customer', 'host') };
  return async (action: string, body?: object) =>
    (await post(`/local-chat/${action}`, headers, { ...conversation, ...body })).status;
}

/**
 * Claims to be free each time, yet the second message below still costs 5 coins: the claim has no
 * say in the charge.
 */
const message = (id: string) => ({ message: { id, text: 'Hello', is_free_message: true } });

test('a message is free, then costs coins, then is refused; an id is stored and charged once', async () => {
  backend.change('customer', {
    wallet: { balance: 7 },
    chat: { free_message_balance: 1, coins_per_message: 5 },
  });
  const ask = await chatAs('customer');
  const results = [];
  // From 7 coins: "a" uses the free message, its repeat changes nothing, "b" costs 5 and leaves 2,
  // and "c" is refused because 2 is less than 5. The repeated "b" still gets 200, as a stored id
  // is answered before any charge.
  for (const id of ['a', 'a', 'b', 'c', 'b']) {
    results.push([await ask('send', message(id)), backend.person('customer').wallet.balance]);
  }
  expect(results).toEqual([
    [200, 7],
    [200, 7],
    [200, 2],
    [402, 2],
    [200, 2],
  ]);
  // The refused "c" left no trace, and the repeats added no second copy.
  expect(backend.chatBetween('host', 'customer')).toMatchObject({
    unreadCount: 2,
    messages: [{ id: 'a' }, { id: 'b' }],
  });
});

test('a stranger, an expired token and a block are refused, at no cost', async () => {
  // Both get their tokens before the block and the expiry, so the later refusals come from those
  // changes alone.
  const [stranger, member] = [await chatAs('neverRecharged'), await chatAs('customer')];
  expect([await stranger('watch'), await stranger('send', message('a'))]).toEqual([403, 403]);
  backend.block('host', 'customer');
  expect(await member('send', message('a'))).toBe(403);
  backend.expireChatToken('customer');
  expect(await member('watch')).toBe(401);
  expect(backend.person('customer').chat.free_message_balance).toBe(3);
});
