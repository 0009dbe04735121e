import { FEEDBACK_TYPE, RATING_STATUS, TRIGGER_SOURCE } from '@/libs/app-rating/enums';
import { answerCall, hangUp, tapCall, untilReachable } from './support/calling';
import { openConversation, usedChat } from './support/chatting';
import { choosePackage, payAtGateway } from './support/paying';
import { button, dismissSheet, historyTab, ON_SHADE, sheet, tapTwice, untilSheetIsUp } from './support/steps';
import { expect, resolves, test, type App, type Backend } from './support/test';

const { SUBMITTED, DISMISSED } = RATING_STATUS;
const CALL_RATING = 'POST /bookings/feedback/';
const APP_RATING = 'POST /feedbacks/app-rating/';
const STORE_RATING = 'POST /feedbacks/app-store-rating/';
const QUESTION = 'How was your call with Priya?';

const stars = ({ page }: App, count: number) =>
  page.getByRole('radio', { name: count === 1 ? '1 star' : `${count} stars`, exact: true });
const chip = ({ page }: App, name: string) => page.getByRole('checkbox', { name });
const bodies = (backend: Backend, pattern: string) => backend.requests(pattern).map(({ body }) => body);

/** The answer to a call's rating asks for one of the app. */
const askForAppRating = (backend: Backend) =>
  backend.changeWorld({ feedback: { show_app_rating_modal: true } });

/** As after a call, from whatever screen is in front. */
async function rateCall(app: App, booking: number, count = 2) {
  const bookingData = { id: booking, expert: { name: 'Priya' } };
  await app.navigate('ListenerFeedbackScreen', { bookingData });
  await stars(app, count).click();
  await button(app.page, 'Submit').click();
}

test('after a call: a poor rating of the host, a good one of the app, and on to the store', async ({
  app,
  page,
  backend,
  openAnother,
}) => {
  askForAppRating(backend);
  const host = await openAnother({ as: 'host' });
  await app.open({ as: 'customer', answers: { 'links.open': resolves(undefined) } });
  await untilReachable(backend, 'host', 'customer');
  await tapCall(app);
  await answerCall(host, app);
  await hangUp(app);

  await expect(page.getByRole('heading', { name: QUESTION })).toBeVisible();
  const face = page.locator(`img[src$="${backend.person('host').profile_pic}"]`);
  await expect(face.filter({ visible: true })).toHaveCount(1);
  await expect(button(page, 'Submit')).toBeDisabled();
  await stars(app, 2).click();
  await chip(app, 'Poor sound').click();
  await button(page, 'Submit').click();

  await expect(sheet(page)).toContainText("How's your experience on");
  const user = backend.person('customer').user_id;
  const booking = Number(backend.calls()[0]!.id);
  const trigger = {
    trigger_source: TRIGGER_SOURCE.BOOKING,
    trigger_source_entity_id: booking,
    trigger_source_entity_type: 'booking',
  };
  expect(bodies(backend, CALL_RATING)).toEqual([
    { feedback_message_ids: [112], user, booking, rating: 2, other_text: '', status: SUBMITTED, ...trigger },
  ]);

  await stars(app, 5).click();
  await expect(sheet(page)).toContainText('Thanks for the 5 stars!');
  await untilSheetIsUp(page);
  await button(page, 'Rate us on Google Play').click();
  await expect(sheet(page)).toBeHidden();
  await expect
    .poll(() => app.calls('links.open'))
    .toEqual([[expect.stringMatching(/^https:\/\/play\.google\.com\/store\/apps\/details\?id=/)]]);
  await expect
    .poll(() => bodies(backend, APP_RATING))
    .toEqual([{ feedback_message_ids: [], user, rating: 5, status: SUBMITTED, ...trigger }]);
  await expect.poll(() => bodies(backend, STORE_RATING)).toEqual([{ status: SUBMITTED }]);

  await app.navigate('WalletScreen');
  await expect(page.getByRole('radio', { name: /coins/ }).first()).toBeVisible();
  await expect(sheet(page)).toBeHidden();
});

test('whoever closes the sheet after two stars has dismissed it', async ({ app, page, backend }) => {
  askForAppRating(backend);
  const { id } = backend.addPastCall('customer', 'host');
  await app.open({ as: 'customer' });
  await rateCall(app, id);

  await expect(sheet(page)).toContainText('Very Good');
  await stars(app, 2).click();
  await expect(chip(app, 'Slow')).toBeVisible();
  await dismissSheet(page);

  await expect(sheet(page)).toBeHidden();
  await expect
    .poll(() => bodies(backend, APP_RATING))
    .toMatchObject([{ status: DISMISSED, rating: 2, other_text: '' }]);
  expect(bodies(backend, STORE_RATING)).toEqual([]);
  const events = (await app.events()).filter(
    ({ properties }) => properties.rating_flow_type === 'app_rating',
  );
  expect(events.map(({ name, properties }) => [name, properties.rating_value])).toEqual([
    ['viewed_app_rating_bs', undefined],
    ['tap_rating', 2],
    ['viewed_app_rating_feedback_bs', 2],
    ['close_app_rating_bs', 2],
  ]);
});

test('a poor rating of the app is sent with its reason and thanked, also on a small phone with many reasons', async ({
  app,
  page,
  backend,
}) => {
  await page.setViewportSize({ width: 320, height: 640 });
  askForAppRating(backend);
  const [first] = backend.world.feedback.chips.filter(
    ({ type, rating }) => type === FEEDBACK_TYPE.APP && rating === 1,
  );
  const many = Array.from({ length: 15 }, (_, i) => ({
    ...first!,
    id: i + 1,
    feedback_message: `Reason ${i + 1}`,
    priority: -i,
  }));
  backend.changeWorld({ feedback: { chips: many } });
  backend.hang('GET /feedbacks/', { times: 'always' });
  const { id } = backend.addPastCall('customer', 'host');
  await app.open({ as: 'customer' });
  await rateCall(app, id);

  await expect(sheet(page)).toContainText('Very Good');
  await stars(app, 1).click();
  backend.mend(); // so the reasons come after the stars
  await chip(app, 'Reason 15').click();
  await untilSheetIsUp(page);
  await expect(button(page, 'Submit')).toBeInViewport({ ratio: 1 });
  await button(page, 'Submit').click();

  await expect(sheet(page)).toBeHidden();
  await expect(page.getByText('Thank you, we read every rating')).toBeVisible();
  expect(bodies(backend, APP_RATING)).toMatchObject([
    { feedback_message_ids: [15], rating: 1, status: SUBMITTED },
  ]);
});

test('after a payout: five stars lead from the feedback screen to the store', async ({
  app,
  page,
  backend,
}) => {
  await app.open({ as: 'host' });
  await app.navigate('AppFeedBackScreen', {
    triggerSource: TRIGGER_SOURCE.PAYOUT,
    triggerEntityId: 77,
    triggerEntityType: 'payout',
  });
  await app.drag(stars(app, 1), { x: 300 });
  await page.getByRole('textbox').fill('I like it');
  await tapTwice(button(page, 'Submit'));

  await expect.poll(app.routes).toEqual(['HomeScreen']);
  await expect(sheet(page)).toContainText('Thanks for the 5 stars!');
  await untilSheetIsUp(page);
  await expect(button(page, 'Rate us on Google Play')).toBeInViewport({ ratio: 1 });
  await tapTwice(button(page, 'Dismiss'), ON_SHADE);

  const trigger = {
    trigger_source: TRIGGER_SOURCE.PAYOUT,
    trigger_source_entity_id: 77,
    trigger_source_entity_type: 'payout',
  };
  await expect
    .poll(() => bodies(backend, APP_RATING))
    .toMatchObject([
      { rating: 5, other_text: 'I like it', status: SUBMITTED, ...trigger },
      { rating: 5, status: DISMISSED, ...trigger },
    ]);
  await expect.poll(() => bodies(backend, STORE_RATING)).toEqual([{ status: DISMISSED }]);
});

test('a sheet that has asked its question asks it again on the next screen', async ({ app, page }) => {
  await app.open({ as: 'customer' });
  await app.navigate('AppFeedBackScreen');
  await stars(app, 5).click();
  await button(page, 'Submit').click();
  await expect(sheet(page)).toContainText('Very Good');

  await app.navigate('WalletScreen');
  await expect(page.getByRole('radio', { name: /coins/ }).first()).toBeVisible();
  await expect(sheet(page)).toContainText('Very Good');
});

test('whoever closes the feedback has dismissed it, unless a rating is on its way', async ({
  app,
  page,
  backend,
}) => {
  await app.open({ as: 'customer' });
  await app.navigate('AppFeedBackScreen');
  await app.drag(stars(app, 1), { x: 300 });
  await stars(app, 3).press('Enter');
  backend.hang(APP_RATING);
  await button(page, 'Submit').click();
  await button(page, 'Close').click();
  backend.mend();
  await expect(page.getByText('Thank you, we read every rating')).toBeVisible();
  expect(bodies(backend, APP_RATING)).toMatchObject([{ rating: 3, status: SUBMITTED }]);

  await app.navigate('AppFeedBackScreen');
  await stars(app, 3).click();
  await button(page, 'Close').click();
  await expect.poll(() => backend.requests(APP_RATING)).toHaveLength(2);
  expect(bodies(backend, APP_RATING)[1]).toEqual({
    user: backend.person('customer').user_id,
    status: DISMISSED,
    trigger_source: TRIGGER_SOURCE.BOOKING,
    trigger_source_entity_id: 0,
    trigger_source_entity_type: 'booking',
  });
});

test('whoever closes the page while a call’s rating is on its way is asked nothing more', async ({
  app,
  page,
  backend,
}) => {
  askForAppRating(backend);
  const { id } = backend.addPastCall('customer', 'host');
  await app.open({ as: 'customer' });
  backend.hang(CALL_RATING);
  await rateCall(app, id);
  await button(page, 'Close').click();
  backend.mend();
  await expect(page.getByText('Thank you, we read every rating')).toBeVisible();
  await expect(sheet(page)).toBeHidden();
});

test('a payment asks for a rating in the wallet, which names no cause', async ({ app, page, backend }) => {
  backend.changeWorld({ payments: { show_app_rating_modal: true } });
  await app.open({ as: 'customer' });
  await (await choosePackage(page)).click();
  await payAtGateway(page);

  await expect(sheet(page)).toContainText('Very Good');
  await stars(app, 5).click();
  await dismissSheet(page);
  await expect
    .poll(() => bodies(backend, APP_RATING))
    .toMatchObject([
      {
        rating: 5,
        status: DISMISSED,
        trigger_source: TRIGGER_SOURCE.BOOKING,
        trigger_source_entity_id: 0,
        trigger_source_entity_type: 'booking',
      },
    ]);
  const [viewed] = await app.eventProperties('viewed_store_rating_bs');
  expect(viewed).not.toHaveProperty('reference_type');
});

test('a rated call goes back to where it came from, and only four stars or fewer are thanked', async ({
  app,
  page,
  backend,
}) => {
  const thanks = page.getByText('Thanks for your feedback!');
  backend.changeWorld({ feedback: { message: '' } });
  const { id } = backend.addPastCall('customer', 'host');
  await app.open({ as: 'customer' });
  await app.navigate('WalletScreen');

  await rateCall(app, id, 5);
  await expect.poll(app.routes).toEqual(['HomeScreen', 'WalletScreen']);
  await expect(thanks).toBeHidden();

  // Left before the answer comes, which thanks all the same and takes no other screen away.
  backend.hang(CALL_RATING);
  await rateCall(app, id, 4);
  await button(page, 'Close').click();
  backend.mend();
  await expect(thanks).toBeVisible();
  expect(await app.routes()).toEqual(['HomeScreen', 'WalletScreen']);
  expect(await app.eventProperties('close_host_rating_screen')).toMatchObject([{ rating_value: 4 }]);
});

test('a rating that isn’t taken or confirmed stays with its text, and can be sent again', async ({
  app,
  page,
  backend,
}) => {
  const { id } = backend.addPastCall('customer', 'host');
  await app.open({ as: 'customer' });
  await app.navigate('ListenerFeedbackScreen', { bookingData: { id, expert: { name: 'Priya' } } });
  await stars(app, 1).click();
  await page.getByRole('textbox').fill('She insulted me');

  backend.fail(CALL_RATING, { status: 400, body: { message: 'Too many ratings today' } });
  await button(page, 'Submit').click();
  await expect(page.getByText('Too many ratings today')).toBeVisible();
  backend.lose(CALL_RATING, { times: 'always' });
  await button(page, 'Submit').click();
  await expect(page.getByText('No answer came, but it may have arrived.')).toBeVisible();
  expect(backend.requests(CALL_RATING)).toHaveLength(2);

  backend.mend();
  await button(page, 'Submit').click();
  await expect.poll(app.routes).toEqual(['HomeScreen']);
  expect(bodies(backend, CALL_RATING).at(-1)).toMatchObject({
    booking: id,
    rating: 1,
    other_text: 'She insulted me',
  });
});

test('each screen that hosts the sheet shows a raised prompt', async ({
  app,
  page,
  backend,
  openAnother,
}) => {
  askForAppRating(backend);
  const { id } = backend.addPastCall('customer', 'host');
  const channel = backend.say('host', 'customer', ['Hello']);
  const host = await openAnother({ as: 'host' });
  await app.open({ as: 'customer', storage: usedChat });

  for (const [device, show, screen] of [
    [app, () => {}, 'home_screen'],
    [app, () => app.navigate('WalletScreen'), 'wallet_screen'],
    [app, () => openConversation(app, channel), 'chat_screen'],
    [app, () => historyTab(page).click(), 'past_session_screen'],
    [host, () => {}, 'host_feed_screen'],
    [host, () => historyTab(host.page).click(), 'call_tabs_screen'],
  ] as const) {
    await show();
    await rateCall(device, id);
    await expect(sheet(device.page)).toContainText('Very Good');
    await dismissSheet(device.page);
    await expect(sheet(device.page)).toBeHidden();
    expect((await device.eventProperties('viewed_app_rating_bs')).at(-1)).toMatchObject({
      screen_name: screen,
    });
    if ((await device.routes()).length > 1) await device.pressBack();
  }
});
