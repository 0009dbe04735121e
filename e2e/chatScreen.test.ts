import { BlockedStatus, BOOKING_SOURCE, BOOKING_TYPE } from '@/constants/enums';
import { answerCall, hangUp, setRingTime, untilReachable } from './support/calling';
import { bubble, chatTab, enterChat, field, openConversation, send, usedChat } from './support/chatting';
import { stopClock } from './support/clock';
import { button, DAY_IN_MINUTES, sheet } from './support/steps';
import { expect, test } from './support/test';

test('the call buttons follow the host, and a short balance opens the recharge sheet', async ({
  app,
  page,
  backend,
}) => {
  backend.change('customer', { wallet: { balance: 20 } });
  await page.clock.install();
  await enterChat(app, backend, 'customer', 'host');
  await expect(button(page, 'Audio call')).toBeEnabled();

  backend.change('host', { host: { is_busy: true } });
  await expect(button(page, 'Priya Busy')).toBeVisible();
  await expect(button(page, 'Audio call')).toBeDisabled();
  backend.change('audioHost', { host: { is_busy: true } });
  backend.change('host', { host: { is_busy: false } });

  // A press locks the other button for a second.
  const audio = button(page, 'Audio call');
  await expect(audio).toBeEnabled();
  await stopClock(page);
  await button(page, 'Video call').click();
  await expect(audio).toBeDisabled();
  await page.clock.runFor(900);
  await expect(audio).toBeDisabled();
  await page.clock.runFor(100);
  await expect(audio).toBeEnabled();
  await page.clock.resume();
  await expect(sheet(page)).toContainText('5/message');
  expect(await app.routes()).toEqual(['HomeScreen', 'ChatScreen']);
  expect(await app.eventProperties('viewed_chat_screen')).toMatchObject([
    { host_id: 4, host_audio_available: true, host_active_status: 3, free_messages_left: 3 },
  ]);
});

test('a host sees the user’s profile, and which messages were unread is logged', async ({
  app,
  page,
  backend,
}) => {
  backend.change('customer', { interestIds: [1], description: 'Night owl' });
  backend.say('host', 'customer', 'hello');
  const channelId = backend.say('customer', 'host', ['one', 'two', 'three']);
  await app.open({ as: 'host', storage: usedChat });
  await expect.poll(() => backend.isInChat('host')).toBe(true);
  await app.navigate('ChatScreen', {
    channelType: 'messaging',
    channelId,
    unreadMsgCount: 2,
    entityDetail: { is_blocked: BlockedStatus.NOT_BLOCKED },
  });

  await page
    .getByRole('button', { name: /^Arjun/ })
    .filter({ visible: true })
    .click();
  await expect(sheet(page)).toContainText(/Hindi, English.*Night owl/);
  expect(await app.eventProperties('unread_chat_message_viewed')).toMatchObject([
    { unread_count: 2, user_locale: '1, 2' },
    {},
  ]);
});

test('a user without a username is asked for one as often as the day allows, and can write then', async ({
  app,
  page,
  backend,
}) => {
  backend.change('customer', {
    is_profile_name_updated: false,
    startUp: { username_popup_config: { chat_screen: { enabled: true, daily_show_count: 2 } } },
  });
  await enterChat(app, backend, 'customer', 'host');
  const heading = page.getByText('Enter your username to continue chatting');

  await expect(heading).toBeVisible();
  await app.pressBack();
  await expect(heading).toBeHidden();
  await button(page, 'Send a Message').click();
  await expect(heading).toBeVisible();
  await app.pressBack();

  await expect(field(page)).toBeVisible();
  expect(await app.eventProperties('tap_close_bottom_sheet')).toMatchObject([
    { source: 'chat_screen' },
    { source: 'chat_screen' },
  ]);
});

test('a saved username gives the input back, and a paid message shows its price in diamonds', async ({
  app,
  page,
  backend,
}) => {
  backend.changeWorld({ exchangeRate: { enable_dual_currency: true } });
  backend.change('customer', {
    is_profile_name_updated: false,
    startUp: { username_popup_config: { chat_screen: { enabled: true, daily_show_count: 2 } } },
    chat: { free_message_balance: 0, diamonds_per_message: 2 },
  });
  await enterChat(app, backend, 'customer', 'host');

  await page.getByRole('textbox', { name: 'Enter your username' }).fill('Ravi');
  await button(page, 'Submit').click();
  await expect(page.getByText('Profile updated successfully.')).toBeVisible();
  expect(backend.person('customer').name).toBe('Ravi');

  await send(page, 'hello');
  await expect(page.getByText('2 diamonds/msg')).toBeVisible();
});

test('a report from the menu names the peer and the conversation, which stays open', async ({
  app,
  page,
  backend,
}) => {
  const channelId = await enterChat(app, backend, 'host', 'customer');
  await button(page, 'More options').click();
  await expect(page.getByRole('menuitem')).toHaveText(['Report', 'Block']);
  await page.getByRole('menuitem', { name: 'Report' }).click();
  await page.getByRole('radio').first().click();
  await button(page.getByRole('dialog'), 'Report').click();

  const entity_id = backend.chatBetween('host', 'customer')!.id;
  await expect
    .poll(() => backend.requests('POST /reporting/reports/'))
    .toMatchObject([{ status: 200, body: { accused_user: 5002, entity_type: 'chat', entity_id } }]);
  expect(await app.eventProperties('tap_report_cta')).toMatchObject([
    { screen_name: 'chat_screen', customer_id: '5002', user_id: 5004, is_host: true, chat_id: channelId },
  ]);
  await expect(page.getByRole('dialog')).toBeHidden();
  await send(page, 'still here');
});

test('a conversation that failed to load can be tried again; a banned peer takes the input away', async ({
  app,
  page,
  backend,
}) => {
  backend.change('host', { chat: { banned: true } });
  const channelId = backend.say('host', 'customer', 'goodbye');
  backend.fail('POST /local-chat/watch', { status: 500, times: 'always' });
  await app.open({ as: 'customer', storage: usedChat });
  await openConversation(app, channelId);
  await expect(page.getByText("Couldn't load this chat")).toBeVisible();

  backend.mend();
  await button(page, 'Try Again').click();
  await expect(bubble(page, 'goodbye')).toBeVisible();
  await expect(page.getByText('This user is no longer available.')).toBeVisible();
  await expect(field(page)).toBeHidden();
});

test('a link to the screen goes by the tab, and one with an impossible id opens nothing', async ({
  app,
  page,
  backend,
}) => {
  const channelId = backend.say('host', 'customer', 'hello');
  const follow = (id: string) =>
    app.emit('links.onLink', `mivo://mivo/ChatScreen?channelType=messaging&channelId=${id}`);
  const tabParams = () =>
    page.evaluate(
      () =>
        devTools.navigationRef.getRootState()?.routes[0]?.state?.routes.find(({ name }) => name === 'Chat')
          ?.params,
    );
  await app.open({ as: 'customer' });
  await expect(chatTab(app)).toBeVisible();

  await follow('..%2Fother');
  await expect.poll(tabParams).toMatchObject({ channelId: '' });
  expect(await app.routes()).toEqual(['HomeScreen']);

  await follow(channelId);
  await expect(bubble(page, 'hello')).toBeVisible();
});

test('a call from the header rings the host, and the conversation goes on after it', async ({
  app,
  page,
  backend,
  openAnother,
}) => {
  setRingTime(backend);
  const host = await openAnother({ as: 'host' });
  await enterChat(app, backend, 'customer', 'host');
  await untilReachable(backend, 'customer', 'host');
  await field(page).fill('thank you');

  await button(page, 'Audio call').click();
  await answerCall(host, app);
  await hangUp(app);

  expect(backend.requests('POST /bookings/bookings/')).toMatchObject([
    { body: { source: BOOKING_SOURCE.CHAT, type: BOOKING_TYPE.AUDIO } },
  ]);
  expect(await app.eventProperties('tap_audio_call')).toMatchObject([
    { screen_name: 'chat_screen', source: BOOKING_SOURCE.CHAT, host_id: 4, wallet_balance: 240 },
  ]);
  await expect.poll(app.routes).toEqual(['HomeScreen', 'ChatScreen']);
  await button(page, 'Send').click();
  await expect(bubble(page, 'thank you')).toBeVisible();

  await button(page, 'Audio call').click();
  await button(host.page, 'Decline').click();
  await expect(page.getByRole('alert')).toHaveText('Priya is currently busy');
  expect(await app.routes()).toEqual(['HomeScreen', 'ChatScreen']);
});

test('what stays open counts on how long the peer is away, and today becomes yesterday', async ({
  app,
  page,
  backend,
  openAnother,
}) => {
  backend.changeWorld({ settings: { tellsTime: false } });
  const host = await openAnother({ as: 'host', storage: usedChat });
  await expect.poll(() => backend.isInChat('host')).toBe(true);
  backend.say('host', 'customer', 'Hello');
  await enterChat(app, backend, 'customer', 'host', { hasClock: true });
  await host.page.close();
  await expect(button(page, 'Priya Last Active Just now')).toBeVisible();
  await expect(page.getByTestId('messages')).toContainText('Today');

  await page.clock.fastForward(5 * 60_000);
  await expect(button(page, 'Priya Last Active 5 mins ago')).toBeVisible();
  await page.clock.fastForward(DAY_IN_MINUTES * 60_000);
  await expect(page.getByTestId('messages')).toContainText('Yesterday');
});
