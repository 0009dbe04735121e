import type { Page } from '@playwright/test';
import { bubble, enterChat, send, usedChat } from './support/chatting';
import { button } from './support/steps';
import { type Backend, expect, test } from './support/test';

const DAY_MS = 86_400_000;

const list = (page: Page) => page.getByTestId('messages');
const toFoot = (page: Page) => button(page, 'Go to the latest message');
const unread = (backend: Backend) => backend.chatBetween('customer', 'host')!.unreadCount;
const placeOf = async (page: Page, text: string) => (await bubble(page, text).boundingBox())?.y;

/** Every third takes two lines. */
const numbered = (word: string, count: number) =>
  Array.from(
    { length: count },
    (_, at) => `${word} ${at + 1}${at % 3 === 2 ? ' WWWWW WWWWW WWWWW WWWWW WWWW' : ''}`,
  );

/** Scrolls up to that message, and gives all that were drawn on the way, oldest first. */
async function readBackTo(page: Page, oldest: string) {
  const seen = new Set<string>();
  await expect
    .poll(
      async () => {
        for (const text of await page.getByTestId('message').allTextContents()) seen.add(text);
        await list(page).evaluate((element) => element.scrollBy(0, 600));
        return seen.has(oldest);
      },
      { intervals: [50], timeout: 45_000 },
    )
    .toBe(true);
  return [...seen].reverse();
}

test('it opens at the first unread message, and holds still while older and newer ones come', async ({
  app,
  page,
  backend,
}) => {
  const old = numbered('old', 80);
  backend.say('host', 'customer', old, { at: Date.now() - DAY_MS });
  backend.say('customer', 'host', 'read so far', { at: Date.now() - DAY_MS });
  backend.say('host', 'customer', numbered('new', 40));
  await enterChat(app, backend, 'customer', 'host');

  await expect(bubble(page, 'new 1')).toBeInViewport({ ratio: 1 });
  await expect(bubble(page, 'old 80')).not.toBeInViewport();
  await expect.poll(() => unread(backend)).toBe(0);

  const place = await placeOf(page, 'new 2');
  backend.say('host', 'customer', ['meanwhile', 'and more']);
  await expect(bubble(page, 'and more')).toBeAttached();
  expect(await placeOf(page, 'new 2')).toBe(place);
  expect(unread(backend)).toBe(2);

  backend.hang('POST /local-chat/older');
  await readBackTo(page, 'old 58');
  await list(page).evaluate((element) => element.scrollBy(0, 9000));
  await expect(page.getByTestId('floating-date')).toBeHidden();
  const top = await placeOf(page, 'old 58');
  backend.mend();
  await expect(bubble(page, 'old 55')).toBeAttached();
  expect(await placeOf(page, 'old 58')).toBe(top);
  await list(page).evaluate((element) => element.scrollBy(0, 100));
  await expect(page.getByTestId('floating-date')).toHaveText('Yesterday');
  await readBackTo(page, 'old 1');

  await toFoot(page).click();
  await expect(bubble(page, 'and more')).toBeInViewport();
  await expect(page.getByTestId('floating-date')).toHaveText('Today');
  await expect.poll(() => unread(backend)).toBe(0);

  backend.say('host', 'customer', 'followed');
  await expect(bubble(page, 'followed')).toBeInViewport();
  await expect.poll(() => unread(backend)).toBe(0);

  await list(page).evaluate((element) => element.scrollBy(0, 900));
  await expect(toFoot(page)).toBeVisible();
  await send(page, 'my own');
  await expect(bubble(page, 'my own')).toBeInViewport();
});

for (const gap of ['a dropped socket', 'the background'] as const) {
  test(`after ${gap} and an expired token, 120 missed messages can be read in order, and presence follows`, async ({
    app,
    page,
    backend,
    openAnother,
  }) => {
    const setAway = (isAway: boolean) =>
      gap === 'the background' ? app.setInBackground(isAway) : backend.cutChat('customer', isAway);
    const [before, missed] = [numbered('before', 5), numbered('missed', 120)];
    backend.say('host', 'customer', before);
    await enterChat(app, backend, 'customer', 'host');

    await setAway(true);
    await expect(page.getByText('Reconnecting...')).toBeVisible();
    await expect.poll(() => backend.isInChat('customer')).toBe(false);
    backend.expireChatToken('customer');
    backend.say('host', 'customer', missed);
    await setAway(false);

    await expect(bubble(page, missed.at(-1)!)).toBeInViewport();
    await expect(page.getByText('Reconnecting...')).toBeHidden();
    await expect.poll(() => unread(backend)).toBe(0);
    expect(await readBackTo(page, 'before 1')).toEqual([...before, ...missed]);

    await openAnother({ as: 'host', storage: usedChat });
    await expect(button(page, 'Priya Online')).toBeVisible();
  });
}

test('what arrives under another screen stays unread until the conversation is back', async ({
  app,
  page,
  backend,
}) => {
  await enterChat(app, backend, 'customer', 'host');
  await app.navigate('WalletScreen');
  await expect(button(page, 'Back, Wallet')).toBeVisible();
  backend.say('host', 'customer', 'psst');
  await expect(bubble(page, 'psst')).toBeAttached();
  expect(unread(backend)).toBe(1);

  await app.pressBack();
  await expect.poll(app.routes).toEqual(['HomeScreen', 'ChatScreen']);
  await expect.poll(() => unread(backend)).toBe(0);
});
