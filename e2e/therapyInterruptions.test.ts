import { BOOKING_ENDED_BY as BY, BOOKING_STATUS } from '@/constants/enums';
import { hangUp, untilReachable } from './support/calling';
import { stopClock, whileTimePasses } from './support/clock';
import { button } from './support/steps';
import { expect, rejects } from './support/test';
import {
  creations,
  giveUpAfterASecond,
  interruptSession,
  openTherapists,
  startSession,
  tapStart,
  test,
  updates,
} from './support/therapy';

const { FINISHED, ONGOING } = BOOKING_STATUS;
const LOOK = 'GET /appointments/ongoing/';
const REJOIN = 'POST /appointments/*/rejoin/';
const RATING = ['HomeScreen', 'ListenerFeedbackScreen'];

for (const [first, ended_by] of [
  ['customer', BY.SYSTEM],
  ['therapist', BY.HOST],
] as const) {
  test(`the time runs out, first for the ${first}: one end`, async ({ app, backend, openBoth }) => {
    const therapist = await openBoth();
    const sides = first === 'customer' ? [app, therapist] : [therapist, app];
    await startSession(app, therapist, backend);
    const wallet = app.page.waitForResponse(/\/wallets\/wallet\//);

    await sides[0]!.page.clock.fastForward('30:00');
    await expect.poll(app.routes).toEqual(RATING);
    await expect(button(therapist.page, 'Mute')).toBeHidden();

    await (await wallet).finished(); // the clock's leap would time it out
    await sides[1]!.page.clock.fastForward('30:00');
    await app.pressBack();
    await expect(button(app.page, 'Wallet: 600 coins')).toBeVisible();
    await expect
      .poll(() => updates(backend))
      .toMatchObject([{ status: ONGOING }, { status: FINISHED, ended_by }]);
    await expect(button(therapist.page, 'Rejoin')).toBeHidden();
  });
}

test('a rejoined session runs out; the therapist has no card while its end is on the way', async ({
  app,
  page,
  backend,
  openBoth,
}) => {
  interruptSession(backend);
  const therapist = await openBoth();
  await button(page, 'Join Back').click();
  await button(therapist.page, 'Rejoin').click();
  for (const side of [app, therapist]) await expect(button(side.page, 'Mute')).toBeVisible();

  backend.hang('PATCH /appointments/*/');
  await page.clock.fastForward('10:00');
  await expect.poll(therapist.routes).toEqual(['HomeScreen']);
  await expect(therapist.page.getByText('Your availability')).toBeVisible();
  await expect(button(therapist.page, 'Rejoin')).toBeHidden();

  backend.mend();
  await expect.poll(app.routes).toEqual(RATING);
  await expect.poll(() => updates(backend)).toMatchObject([{ status: FINISHED, ended_by: BY.SYSTEM }]);
});

test('no network at the end: the customer leaves at once, has no card, and the end arrives once', async ({
  app,
  page,
  backend,
  openBoth,
}) => {
  const therapist = await openBoth({ retryPace: 1 });
  await startSession(app, therapist, backend);
  await button(page, 'Hang up').click();
  const end = button(page.getByRole('dialog'), 'End session');
  await expect(end).toBeInViewport({ ratio: 1 });
  await stopClock(page, 1000);
  await page.context().setOffline(true);
  await end.click();
  await whileTimePasses(page, 1000, app.routes).toEqual(RATING);
  for (let passed = 1; passed < 14; passed++) await page.clock.runFor(1000);

  backend.hang('PATCH /appointments/*/');
  const looks = backend.requests(LOOK).length;
  await page.context().setOffline(false);
  await page.clock.resume();
  await expect.poll(() => updates(backend)).toHaveLength(2);
  await app.pressBack();
  await expect.poll(() => backend.requests(LOOK).length).toBeGreaterThan(looks);
  await expect(button(page, 'Find my therapist')).toBeVisible();
  await expect(button(page, 'Join Back')).toBeHidden();

  backend.mend();
  await expect(button(therapist.page, 'Mute')).toBeHidden();
  await expect
    .poll(() => updates(backend))
    .toMatchObject([{ status: ONGOING }, { status: FINISHED, ended_by: BY.CUSTOMER }]);
  await expect
    .poll(() => backend.appointment(70001))
    .toMatchObject({ status: FINISHED, ended_by: BY.CUSTOMER });
});

for (const [direction, minutes] of [
  ['ahead', 12],
  ['behind', -12],
] as const) {
  test(`phones whose clocks run 12 minutes ${direction} rejoin for the time that is left`, async ({
    app,
    page,
    backend,
    openAnother,
  }) => {
    interruptSession(backend);
    const time = Date.now() + minutes * 60_000;
    // It may be another day on this phone, which would begin with the reminders.
    const storage = { viewed_daily_guideline_reminder: new Date(time).toISOString().slice(0, 10) };
    const therapist = await openAnother({ as: 'therapist', storage });
    for (const side of [app, therapist]) await side.page.clock.install({ time });
    await therapist.page.reload();
    await openTherapists(app);

    await button(page, 'Join Back').click();
    await button(therapist.page, 'Rejoin').click();
    for (const side of [app, therapist])
      await expect(side.page.getByRole('timer')).toHaveText(/^0[89]:\d\d$/);
    expect(updates(backend)).toEqual([]);
  });
}

test('a session that couldn’t be looked for stands in the way of another, and is found by itself', async ({
  app,
  page,
  backend,
}) => {
  interruptSession(backend);
  backend.fail(LOOK, { status: 500, times: 'always' });
  await page.clock.install();
  await openTherapists(app);
  await expect.poll(() => backend.requests(LOOK).length).toBeGreaterThan(1);
  await expect(button(page, 'Join Back')).toBeHidden();
  await tapStart(app, 'Dr Iyer');
  await expect(page.getByText('Something went wrong', { exact: true })).toBeVisible();
  await expect.poll(app.routes).toEqual(['HomeScreen']);
  expect(creations(backend)).toEqual([]);

  backend.mend();
  await page.clock.fastForward(10_000);
  await expect(button(page, 'Join Back')).toBeVisible();
});

test('a customer whose first join never completes gets in from the card', async ({
  app,
  page,
  backend,
  openBoth,
}) => {
  const therapist = await openBoth();
  await untilReachable(backend, 'therapist');
  backend.hangCallStep('inTherapy', 'join');
  await tapStart(app);
  await button(therapist.page, 'Answer').click();
  await expect(page.getByText('Joining call...')).toBeVisible();
  await expect.poll(() => backend.appointment(70001)?.status).toBe(ONGOING);

  await page.clock.fastForward(20_000);
  await button(page, 'Join Back').click();
  await expect(page.getByTestId('remote-video')).toBeVisible();
  await expect.poll(() => updates(backend)).toMatchObject([{ status: ONGOING }]);
});

test('a therapist whose connection breaks is offered the session at once', async ({
  app,
  page,
  backend,
  openBoth,
}) => {
  giveUpAfterASecond(backend);
  const therapist = await openBoth();
  await startSession(app, therapist, backend);

  backend.breakCallConnection('therapist');
  await expect(button(therapist.page, 'Rejoin')).toBeVisible();
  backend.mendCalls();
  await button(therapist.page, 'Rejoin').click();
  await expect(therapist.page.getByRole('timer')).toHaveText(/^2\d:\d\d$/);
  await expect(page.getByTestId('remote-video')).toBeVisible();
  await expect.poll(() => updates(backend)).toMatchObject([{ status: ONGOING }]);

  await hangUp(therapist);
  await expect.poll(app.routes).toEqual(RATING);
  await expect.poll(() => backend.appointment(70001)).toMatchObject({ status: FINISHED, ended_by: BY.HOST });
});

test('whoever loses a matched session is not offered another; a pull finds it, and new cards', async ({
  app,
  page,
  backend,
  openBoth,
}) => {
  giveUpAfterASecond(backend);
  backend.change('inTherapy', { startUp: { therapist_config: { feed_polling_interval_in_secs: 0 } } });
  const therapist = await openBoth();
  await app.navigate('FindRandomTherapist', { excludeExpertId: 961 });
  await startSession(app, therapist, backend, () => button(page, 'Connect with similar therapist').click());

  backend.fail(LOOK, { status: 400, times: 'always' });
  const before = backend.requests(LOOK).length;
  backend.breakCallConnection('inTherapy');
  await expect.poll(app.routes).toEqual(['HomeScreen']);
  await expect
    .poll(() => backend.requests(LOOK).slice(before))
    .toMatchObject([{ status: 400 }, { status: 400 }]);

  backend.mend();
  backend.change(61, { name: 'Dr Newname' });
  await app.drag({ x: 200, y: 300 }, { y: 250 });
  await expect(button(page, 'Join Back')).toBeVisible();
  await expect(page.getByText('Dr Newname')).toBeAttached();
  expect(creations(backend)).toHaveLength(1);
});

test('without a video client, the back key leaves the rejoin screen', async ({ app, page, backend }) => {
  interruptSession(backend);
  await openTherapists(app, {
    hasClock: true,
    answers: { 'videoService.connect': rejects('No service') },
  });
  await button(page, 'Join Back').click();
  await expect(page.getByText('Rejoining call...')).toBeVisible();

  // Or the wait for the client would run out, and leave too.
  await stopClock(page, 5000);
  await app.pressBack();
  await expect.poll(app.routes).toEqual(['HomeScreen']);
  expect(updates(backend)).toEqual([]);
});

test('a session that is ended while the way back is being checked is not rejoined', async ({
  app,
  page,
  backend,
}) => {
  interruptSession(backend);
  await openTherapists(app);
  backend.hang(REJOIN);
  backend.hang('PATCH /appointments/*/');
  await button(page, 'Join Back').click();
  await button(page, 'End session').click();
  await button(page.getByRole('dialog'), 'End session').click();
  await expect.poll(() => updates(backend)).toHaveLength(1);

  backend.mend(REJOIN);
  await expect.poll(() => backend.requests(REJOIN)).toMatchObject([{ status: 200 }]);
  backend.mend();
  await expect(button(page, 'Join Back')).toBeHidden();
  await expect(button(page, 'Find my therapist')).toBeVisible();
  expect(backend.callSteps('inTherapy').map(({ step }) => step)).not.toContain('join');
});
