import { SwitchBookingRequestStatus } from '@/constants/enums';
import { expectMovingPicture } from './support/calling';
import { stopClock } from './support/clock';
import { ORDER, payAtGateway } from './support/paying';
import { button, untilSheetIsUp } from './support/steps';
import { seenHints } from './support/storage';
import { choose, rechargeSheet, switchPanel, test } from './support/talking';
import { expect, type App, type Backend } from './support/test';

const { ACCEPTED, CANCELLED, DID_NOT_PICK, REJECTED } = SwitchBookingRequestStatus;
const REQUEST = 'POST /bookings/*/request/';

const ask = ({ page }: App) => button(page, 'Switch to video').click();
const statuses = (backend: Backend) =>
  backend.requests('PATCH /bookings/*/request/*/').map(({ body }: any) => body.status);

/** The answers that the other side's app has told this one. */
const heard = async (app: App) =>
  (await app.eventProperties('call_switch_status')).map(({ status }) => status);

async function recharge(app: App) {
  await choose(app, 'Recharge Wallet');
  await untilSheetIsUp(app.page);
  await button(rechargeSheet(app), 'Add Coins').click();
  await payAtGateway(app.page);
}

test('a request is declined, withdrawn and left unanswered, and nobody else starts one’s camera', async ({
  app,
  page,
  backend,
  startTalking,
}) => {
  const host = await startTalking({ canSwitch: true });

  await ask(app);
  await choose(host, 'Cancel');
  await expect(switchPanel(app)).toHaveText('Priya has declined your request');

  await expect(switchPanel(host)).toBeHidden();

  await ask(app);
  await expect(switchPanel(host)).toBeVisible();
  await choose(app, 'Cancel');
  await expect(switchPanel(host)).toBeHidden();

  await ask(host);
  await expect(switchPanel(app)).toContainText('Priya is requesting to join video call');
  await expect(switchPanel(host)).toBeVisible();
  await stopClock(page, 1000);
  await host.page.clock.fastForward(30_000);
  await expect.poll(() => statuses(backend)).toEqual([REJECTED, CANCELLED, DID_NOT_PICK]);
  await expect.poll(() => heard(app)).toEqual([REJECTED, CANCELLED, DID_NOT_PICK]);
  // He has asked for nothing, so there is nothing that she could have declined: that notice would stay for 3 seconds.
  await page.clock.runFor(2000);
  for (const side of [app, host]) await expect(switchPanel(side)).toBeHidden();
  await page.clock.resume();

  backend.sayInCall('host', { type: 'mivo.in_call_recharge_success', source: 'recharge_during_call_switch' });
  backend.changeCall('host', { hasPictures: true });
  backend.sayInCall('host', { type: 'mivo.call_type_switch_callback', status: ACCEPTED });
  await expect.poll(() => heard(app)).toEqual([REJECTED, CANCELLED, DID_NOT_PICK, ACCEPTED]);
  await expect(button(page, 'Turn camera on')).toBeVisible();
  expect(backend.requests(REQUEST)).toHaveLength(3);
});

test('a finger that aims at "Hang up" accepts no video call that is asked for just then', async ({
  app,
  page,
  backend,
  startTalking,
}) => {
  const host = await startTalking({ canSwitch: true });
  const hangUp = (await button(page, 'Hang up').boundingBox())!;
  const tap = () => page.mouse.click(hangUp.x + 20, hangUp.y + 20);
  await stopClock(page, 1000);
  await ask(host);
  await expect(switchPanel(app)).toBeVisible();
  await page.clock.runFor(350);
  await tap();
  await page.clock.runFor(100);
  expect(statuses(backend)).toEqual([]);
  await tap();
  await expect.poll(() => statuses(backend)).toEqual([ACCEPTED]);
});

test.describe('with too few coins', () => {
  test.beforeEach(({ backend }) => backend.change('customer', { wallet: { balance: 59 } }));

  test('a customer who asks recharges first, and the request goes out by itself', async ({
    app,
    page,
    backend,
    startTalking,
  }) => {
    const host = await startTalking({ canSwitch: true });
    // The order must not carry the source of this earlier opening.
    await page.getByRole('timer').click();
    await expect(rechargeSheet(app)).toBeVisible();
    await app.pressBack();

    await ask(app);
    await expect(switchPanel(app)).toContainText(
      /Requesting Priya to switch to video call.*You have low balance/,
    );

    expect(backend.requests(REQUEST)).toEqual([]);
    await recharge(app);
    await expect(switchPanel(app)).toContainText('Requesting to join video call with Priya');
    expect(backend.requests(ORDER)).toMatchObject([{ body: { source: 'recharge_during_call_switch' } }]);
    expect(await app.eventProperties('tap_call_switch_recharge_wallet')).toMatchObject([
      {
        call_switch_modal_variant: 'low_balance_while_outgoing_request',
        wallet_balance: 59,
        user_Type: 'customer',
      },
    ]);
    await choose(host, 'Accept');
    await expectMovingPicture(host.page);
  });

  test('who has paid for the switch gets it, also if the new balance comes last', async ({
    app,
    page,
    backend,
    startTalking,
  }) => {
    await startTalking({ canSwitch: true });
    await ask(app);
    backend.slow('POST /payments/orders/validate/', 2500);
    await recharge(app);
    await expect(page.getByText('300 coins successfully added to your wallet!')).toBeVisible();
    await expect(switchPanel(app)).toContainText('Requesting to join video call with Priya');
  });

  test('the panel, which covers the bar, lies above the wait for a lost host', async ({
    app,
    page,
    startTalking,
  }) => {
    const host = await startTalking({ canSwitch: true });
    await ask(app);
    await host.page.close();
    await expect(page.getByTestId('connection-notice')).toBeVisible();

    // A phone's bar is lower than a browser's, and the notice reaches down over the buttons there.
    await switchPanel(app).getByText('You have low balance').click({ trial: true });
    await choose(app, 'Cancel');
    await button(page, 'Hang up').click();
    await expect(button(page, 'End Call')).toBeVisible();
  });

  test('a customer who is asked buys an offer first, and can then accept', async ({
    app,
    page,
    backend,
    startTalking,
  }) => {
    backend.changeWorld({
      calls: {
        settings: {
          audio_to_video: { initiator_request_timeout_ms: 120_000, responder_request_timeout_ms: 120_000 },
        },
      },
    });
    const host = await startTalking({ canSwitch: true });

    await ask(host);
    await expect(switchPanel(app)).toContainText(
      /Priya is requesting to switch to video call.*You have low balance/,
    );
    await choose(app, 'Recharge Wallet');
    await untilSheetIsUp(page);
    await button(page, 'View more plans').click();
    await page.getByRole('button', { name: /^Talk longer/ }).click();
    await payAtGateway(page);
    await choose(app, 'Accept');
    await expectMovingPicture(page);
    await expectMovingPicture(host.page);
    expect(statuses(backend)).toEqual([ACCEPTED]);
  });
});

test('the button’s hint shows once', async ({ app, page, startTalking }) => {
  const { SWITCH_VIDEO_CALL_FTUE: _, ...others } = seenHints().tooltip_viewed as Record<string, true>;
  await startTalking({ canSwitch: true, storage: { tooltip_viewed: others } });

  await expect(page.getByRole('tooltip')).toHaveText('Tap here to switch to video call!');

  await button(page, 'Close hint').click();
  await expect.poll(app.storage).toMatchObject({ tooltip_viewed: { SWITCH_VIDEO_CALL_FTUE: true } });
});
