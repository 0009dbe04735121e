import type { Page } from '@playwright/test';
import { BOOKING_ENDED_BY as BY, BOOKING_STATUS } from '@/constants/enums';
import { stopClock, whileTimePasses } from './support/clock';
import { button, sendLink, sheet } from './support/steps';
import { expect, resolves, test, type App, type Backend } from './support/test';
import { cardOf, creations, openTherapists, tapStart, therapistTab } from './support/therapy';
import { placeOf } from './support/touch';

const { CANCELLED } = BOOKING_STATUS;
const FEED = 'GET /therapists/v1/feed/';
const QUESTIONS = 'GET /appointments/v1/questionnaires/';

const SHARMA = {
  host_id: '906',
  host_user_name: 'Dr Sharma',
  host_locale: 'Hindi, English',
  host_availability_status: 'available',
  therapist_type: 'Counselling Psychologist',
  price: '<coins:300 amount:375 duration_min:30>',
};

const wantUsername = (backend: Backend) =>
  backend.change('inTherapy', {
    startUp: { username_popup_config: { therapist_feed_screen: { enabled: true } } },
  });

test('the feed waits for its tab, is polled also behind the other and a therapist’s page, and outlives a failed poll', async ({
  app,
  page,
  backend,
}) => {
  await page.clock.install();
  await app.open({ as: 'inTherapy' });
  await expect(therapistTab(app)).toBeVisible();
  expect(backend.requests(FEED)).toEqual([]);

  await therapistTab(app).click();
  await expect(cardOf(app, 'Dr Sharma')).toContainText('30 mins300 (₹375)');
  expect(backend.requests(FEED)).toMatchObject([{ query: { preferred_languages: ['1', '2'] } }]);
  await expect
    .poll(async () => (await app.eventProperties('therapist_card_impression'))[0])
    .toMatchObject({ ...SHARMA, category: 'impression', label: 'therapist_customer_flow' });

  await page.getByRole('tab', { name: 'Buddies' }).click();
  backend.fail(FEED, { status: 200, body: {} });
  await page.clock.fastForward(20_000);
  await expect.poll(() => backend.requests(FEED)).toHaveLength(2);
  await therapistTab(app).click();
  await expect(button(cardOf(app, 'Dr Sharma'), 'Start Session')).toBeEnabled();

  // The next poll's time starts with the last one's answer, which may still be on its way.
  const polled = (check: () => Promise<void>) =>
    expect(async () => {
      await page.clock.fastForward(20_000);
      await check();
    }).toPass();
  for (const id of [6, 61, 62]) backend.change(id, { host: { is_busy: true } });
  await polled(() => expect(button(cardOf(app, 'Dr Sharma'), 'Busy')).toBeDisabled({ timeout: 2000 }));
  await cardOf(app, 'Dr Sharma').getByText('Dr Sharma').click();
  await expect.poll(app.routes).toEqual(['HomeScreen', 'TherapistDetailScreen']);
  backend.change(6, { host: { is_busy: false } });
  await polled(() => expect(button(page, 'Start Session')).toBeEnabled({ timeout: 2000 }));
  const tabEvents = (await app.events())
    .map(({ name }) => name)
    .filter((name) => /(buddy|therapist)_tab$/.test(name));
  expect(tabEvents).toEqual(
    ['therapist', 'buddy', 'therapist'].flatMap((tab) => [`tap_${tab}_tab`, `viewed_${tab}_tab`]),
  );
});

test('a finger that aims at one therapist doesn’t start a session with another who has just come there', async ({
  app,
  page,
  backend,
}) => {
  const GILL = 64; // too far down to be drawn, until he takes the first place
  await page.setViewportSize({ width: 390, height: 900 });
  await page.clock.install();
  await openTherapists(app);
  const place = await placeOf(button(cardOf(app, 'Dr Sharma'), 'Start Session'));
  await stopClock(page);
  const started = async () =>
    (await app.events('tap_initiate_session')).map(({ properties }) => properties.host_user_name);

  for (const id of [6, 61, 62]) backend.change(id, { host: { is_busy: true } });
  backend.change(GILL, { host: { sessions: { video: { is_available: true } } } });
  await whileTimePasses(page, 100, () => cardOf(app, 'Manav Gill').count()).toBe(1);
  await page.mouse.click(place.x, place.y);
  expect(await started()).toEqual([]);
  await page.clock.runFor(300);
  await page.mouse.click(place.x, place.y);
  await expect.poll(started).toEqual(['Manav Gill']);
});

test('therapists who couldn’t be loaded are no empty page', async ({ app, page, backend }) => {
  backend.fail(FEED, { times: 'always' });
  await app.open({ as: 'inTherapy' });
  await therapistTab(app).click();
  await expect(page.getByRole('heading', { name: 'Couldn’t load the therapists' })).toBeVisible();
  backend.mend();
  await button(page, 'Try Again').click();
  await expect(cardOf(app, 'Dr Sharma')).toBeVisible();
});

test('tabs are the server’s; with therapists alone, the wallet is still known', async ({
  app,
  page,
  backend,
}) => {
  const tabs = [
    { type: 'astrologer', name: 'Stars' },
    { type: 'therapist', name: 'Doctors' },
  ];
  backend.change('inTherapy', { startUp: { feed: { tabs } } });
  await app.open({ as: 'inTherapy' });

  await expect(page.getByRole('tablist').first().getByRole('tab')).toHaveText(['Doctors']);
  await expect(button(page, 'Wallet: 900 coins')).toBeVisible();
  await tapStart(app);
  await expect.poll(app.routes).toEqual(['HomeScreen', 'TherapistCallScreen']);
  expect(await app.events('viewed_therapist_tab')).toEqual([]);
});

test('a therapist’s page: the designation, and a price in diamonds that leads to the checkout', async ({
  app,
  page,
  backend,
}) => {
  // 60 diamonds at 16 coins each are 60 coins more than the customer has.
  backend.changeWorld({ exchangeRate: { enable_dual_currency: true, coins: 16 } });
  await openTherapists(app);
  await expect(cardOf(app, 'Dr Sharma')).toContainText('60 (₹375)');
  await cardOf(app, 'Dr Sharma').getByText('Dr Sharma').click();

  await button(page, 'Counselling Psychologist').click();
  await expect(page.getByText(/^All therapists on Mivo are qualified/)).toBeInViewport();
  await app.pressBack();
  await expect(page.getByRole('dialog')).toBeHidden();
  expect(await app.eventProperties('viewed_therapist_type_details_bs')).toMatchObject([SHARMA]);
  expect((await app.eventProperties('tap_therapist_type'))[0]).not.toHaveProperty('therapist_type');
  const told = await page.evaluate(() => JSON.stringify(recorder.calls));
  expect(told, 'nobody learns what the customer suffers from').not.toMatch(/Anxiety|Grief/);

  await button(page, 'Start Session').click();
  await expect(page.getByText(/^Additional \d+ coins are required to start the session$/)).toBeVisible();
  await button(page, 'Continue to pay').click();
  await expect
    .poll(app.routes)
    .toEqual(['HomeScreen', 'TherapistDetailScreen', 'RedirectingToRazorpayScreen']);
  const about = { screen_name: 'therapist_profile_screen', default_package_id: expect.any(Number) };
  expect(await app.eventProperties('viewed_discount_offer_bottom_sheet')).toMatchObject([about]);
  expect(await app.eventProperties('tap_add_coins_cta')).toMatchObject([
    { ...about, source: 'low_balance_bottom_sheet' },
  ]);
  expect(backend.requests('GET /wallets/recharge-packages/v2/default/')).toMatchObject([
    { query: { trigger_source: ['1'] } },
  ]);
});

test('nobody whose coins have come meanwhile is asked to buy some for a session', async ({
  app,
  page,
  backend,
}) => {
  backend.change('inTherapy', { wallet: { balance: 60 } });
  await openTherapists(app);
  await expect(button(page, 'Wallet: 60 coins')).toBeVisible();
  backend.change('inTherapy', { wallet: { balance: 360 } }); // a payment that took its time
  await tapStart(app);

  await expect(page.getByText('You have enough coins. Please try again.')).toBeVisible();
  await expect(sheet(page)).toBeHidden();
  await tapStart(app);
  await expect.poll(app.routes).toEqual(['HomeScreen', 'TherapistCallScreen']);
});

test('a failed save wants another name; closing the sheet during a save starts no call', async ({
  app,
  page,
  backend,
}) => {
  wantUsername(backend);
  await openTherapists(app);
  await tapStart(app);
  const field = page.getByPlaceholder('ex: Venrik47');

  await field.fill('abc');
  await expect(page.getByText('Username can only be numbers 0-9 and letters a-z')).toBeVisible();
  await field.fill('');
  await expect(page.getByText('Username must be 4-10 characters.')).toBeVisible();

  backend.fail('PATCH /mivo/profile/*/', { status: 400, body: { message: 'Not this one' }, times: 'always' });
  await field.fill('Moonbeam');
  await button(page, 'Call therapist').click();
  await expect(page.getByText('Not this one')).toBeVisible();
  await expect(button(page, 'Call therapist')).toBeDisabled();

  backend.mend();
  backend.hang('PATCH /mivo/profile/*/');
  await field.fill('Sunbeam');
  await button(page, 'Call therapist').click();
  await app.pressBack();
  await expect(page.getByRole('dialog')).toBeHidden();
  backend.mend();
  await expect.poll(async () => (await app.storage()).name).toBe('Sunbeam');

  await button(page, 'Find my therapist').click();
  await expect.poll(app.routes).toEqual(['HomeScreen', 'TherapistQuestionnaire']);
  expect(creations(backend)).toEqual([]);
});

test('a balance that isn’t known offers no coins: the server decides', async ({ app, page, backend }) => {
  backend.hang('GET /wallets/wallet/v3/*', { times: 'always' });
  await openTherapists(app);
  await tapStart(app);
  await expect.poll(app.routes).toEqual(['HomeScreen', 'TherapistCallScreen']);
  await expect(button(page, 'Continue to pay')).toBeHidden();
});

test('"Find my therapist" looks at a wallet that couldn’t be loaded, before it asks any questions', async ({
  app,
  page,
  backend,
}) => {
  backend.change('inTherapy', { wallet: { balance: 10 } });
  backend.fail('GET /wallets/wallet/v3/*', { status: 500, times: 'always' });
  await openTherapists(app);
  await expect.poll(() => backend.requests('GET /wallets/wallet/v3/*').length).toBeGreaterThan(0);
  backend.mend();
  await button(page, 'Find my therapist').click();
  await expect(page.getByText(/^Additional \d+ coins are required/)).toBeVisible();
  await expect.poll(app.routes).toEqual(['HomeScreen']);
});

test('taps during the permission questions don’t count; a refusal leads to the guide', async ({
  app,
  page,
}) => {
  await openTherapists(app);
  await app.answer('permissions.status', resolves('undetermined'));
  await app.answer(
    'permissions.request',
    () => ((globalThis as any).asked ??= Promise.withResolvers()).promise,
  );

  await button(page, 'Find my therapist').click();
  await expect(button(page, 'Find my therapist')).toBeDisabled();
  await button(cardOf(app, 'Dr Sharma'), 'Start Session').click();
  await page.evaluate('asked.resolve("denied")');

  await expect.poll(app.routes).toEqual(['HomeScreen', 'PermissionsGuideScreen']);
  expect(await app.events('tap_find_my_therapist_cta')).toHaveLength(1);
  expect(await app.events('tap_initiate_session')).toEqual([]);
});

test('no link opens the questionnaire or its end, nor a page without a therapist', async ({
  app,
  backend,
}) => {
  await openTherapists(app);
  for (const route of ['TherapistQuestionnaire', 'TherapistQuestionnaireSuccess', 'TherapistDetailScreen'])
    await sendLink(app, `${route}?therapist=906`);
  await expect.poll(app.routes).toEqual(['HomeScreen']);

  await sendLink(app, 'FindRandomTherapist');
  await expect.poll(app.routes).toEqual(['HomeScreen', 'FindRandomTherapist']);
  expect([...creations(backend), ...backend.requests(QUESTIONS)]).toEqual([]);
});

test.describe('the questionnaire', () => {
  async function openQuestionnaire(app: App) {
    await openTherapists(app);
    await button(app.page, 'Find my therapist').click();
  }
  const option = (page: Page, name: string) =>
    page.getByRole('radio', { name }).or(page.getByRole('checkbox', { name }));

  test('answers survive going back, and the search carries their id', async ({ app, page, backend }) => {
    await openQuestionnaire(app);
    await expect(page.getByText('Question 1 of 3')).toBeVisible();
    await expect(button(page, 'Next')).toBeDisabled();
    await option(page, 'No, this is my first time').click();
    await button(page, 'Next').click();

    await expect(page.getByText('What would you like help with? (Select up to 3)')).toBeVisible();
    for (const name of ['Sleep', 'Anxiety', 'Low mood', 'Relationships']) await option(page, name).click();
    await button(page, 'Back').click();
    await expect(option(page, 'No, this is my first time')).toBeChecked();
    await option(page, 'Yes, some time ago').click();
    await button(page, 'Next').click();
    await expect(page.getByRole('checkbox', { checked: true })).toHaveText(['Anxiety', 'Low mood', 'Sleep']);
    await button(page, 'Next').click();
    await option(page, 'Either is fine').click();
    await button(page, 'Submit').click();

    await expect.poll(() => creations(backend)).toMatchObject([{ questionnaire_response_id: 501 }]);
    expect(await app.routes()).toEqual(['HomeScreen', 'TherapistRandomCallScreen']);
    expect(await app.events('viewed_assessment_submit_screen')).toHaveLength(1);
    expect(backend.requests('POST /appointments/v1/questionnaires/').map(({ body }) => body)).toEqual([
      {
        questionnaire_response: [
          { question_id: 1, selected_option_ids: [12] },
          { question_id: 2, selected_option_ids: [25, 21, 22] },
          { question_id: 3, selected_option_ids: [33] },
        ],
      },
    ]);
    const viewed = await app.eventProperties('viewed_assessment_screen');
    expect(viewed.map(({ question_number }) => question_number)).toEqual([1, 2, 1, 2, 3]);
  });

  test('no search starts beneath the screen of a link', async ({ app, page, backend }) => {
    await page.clock.install();
    await openQuestionnaire(app);
    for (const name of ['Next', 'Next', 'Submit']) {
      if (name === 'Submit') backend.hang('POST /appointments/v1/questionnaires/');
      await page.getByRole('radio').or(page.getByRole('checkbox')).first().click();
      await button(page, name).click();
    }
    await sendLink(app, 'WalletScreen');
    backend.mend();
    const covered = ['HomeScreen', 'TherapistQuestionnaireSuccess', 'WalletScreen'];
    await expect.poll(app.routes).toEqual(covered);
    await expect.poll(() => app.events('viewed_assessment_submit_screen')).toHaveLength(1);
    await page.clock.fastForward(5000);
    expect(await app.routes()).toEqual(covered);

    await app.pressBack();
    await expect.poll(() => creations(backend)).toMatchObject([{ questionnaire_response_id: 501 }]);
  });

  test('skipped, the search goes without; cancelled, it goes home', async ({ app, page, backend }) => {
    await openQuestionnaire(app);
    await option(page, 'No, this is my first time').click();
    await button(page, 'Skip Assessment').click();
    await button(page, 'Cancel').click();

    await expect.poll(app.routes).toEqual(['HomeScreen']);
    await expect
      .poll(() => creations(backend))
      .toMatchObject([{ questionnaire_response_id: null, source_appointment: null }]);
    await expect
      .poll(() => backend.appointment(70001))
      .toMatchObject({ status: CANCELLED, ended_by: BY.CUSTOMER });
    expect(backend.requests('POST /appointments/v1/questionnaires/')).toEqual([]);
  });

  test('a lost network costs no answers: they are sent again, and once more if that is lost', async ({
    app,
    page,
    backend,
  }) => {
    await openQuestionnaire(app);
    for (const name of ['Next', 'Next', 'Submit']) {
      await page.getByRole('radio').or(page.getByRole('checkbox')).first().click();
      if (name === 'Submit') await page.context().setOffline(true);
      await button(page, name).click();
    }
    await expect(page.getByRole('alert')).toHaveText('Oops! Something went wrong. Please try again');
    await expect(page.getByText('Question 3 of 3')).toBeVisible();

    await page.context().setOffline(false);
    backend.lose('POST /appointments/v1/questionnaires/');
    await button(page, 'Submit').click();
    await expect.poll(() => creations(backend)).toMatchObject([{ questionnaire_response_id: 502 }]);
  });

  for (const body of [{}, [null]]) {
    test(`the answer ${JSON.stringify(body)} starts no search, and can be asked for again`, async ({
      app,
      page,
      backend,
    }) => {
      backend.fail(QUESTIONS, { status: 200, body, times: 'always' });
      await openQuestionnaire(app);
      await expect(page.getByText('Couldn’t load this')).toBeVisible();
      backend.mend();
      await button(page, 'Try Again').click();
      await expect(page.getByText('Question 1 of 3')).toBeVisible();
      expect(creations(backend)).toEqual([]);
    });
  }
});
