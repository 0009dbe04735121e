import type { Page } from '@playwright/test';
import { button, tapTwice } from './support/steps';
import { expect, resolves, test } from './support/test';

const GENDERS = 'GET /mivo/onboarding/genders/';
const LANGUAGES = 'GET /mivo/onboarding/languages/';
const UPDATE = 'PATCH /mivo/profile/*/';

const option = (page: Page, name: string) => page.getByRole('radio', { name, exact: true });

async function chooseGender(page: Page, name: string) {
  await option(page, name).click();
  await button(page, 'Next').click();
}

test('a new customer chooses gender and language, and a restart goes on where they were', async ({
  app,
  page,
  backend,
}) => {
  await app.open({ as: 'newCustomer' });
  await expect(page.getByRole('radio')).toHaveText(['Male', 'Female']);
  await expect(button(page, 'Next')).toBeDisabled();

  await option(page, 'Female').click();
  await chooseGender(page, 'Male');

  await expect.poll(app.routes).toEqual(['LanguageSelectionScreen']);
  const picture = expect.stringContaining('/face/male-');
  expect(backend.requests(UPDATE).map(({ body }) => body)).toEqual([{ gender: 0, profile_pic: picture }]);
  expect(await app.storage()).toMatchObject({ gender: 'Male', avatar_thumb_url: picture });
  await expect.poll(app.events).toEqual(
    expect.arrayContaining(
      Object.entries({
        viewed_gender_selection_screen: { page: 'GenderSelectionScreen' },
        tap_continue_gender_screen: { screen_name: 'GenderSelectionScreen', gender: 0 },
        viewed_language_screen: { screen_name: 'language_screen', gender: 'Male' },
      }).map(([name, properties]) => ({ name, properties: expect.objectContaining(properties) })),
    ),
  );

  await page.reload();
  await expect(option(page, 'Bengali')).toBeVisible();
  await expect(button(page, 'Submit')).toBeDisabled();
  await option(page, 'Bengali').click();
  await button(page, 'Submit').click();

  await expect.poll(app.routes).toEqual(['HomeScreen']);
  expect(backend.requests(UPDATE)[1]?.body).toEqual({ preferred_languages: ['7'] });
  expect(await app.storage()).toMatchObject({
    initial_route_name: 'HomeScreen',
    preferred_languages: [{ id: 7, name: 'Bengali' }],
  });
  const events = [
    ...(await app.events('viewed_language_screen')),
    ...(await app.events('tap_continue_language')),
  ];
  expect(events).toHaveLength(2);
  expect(JSON.stringify(events)).not.toContain('9000000001');
});

test('both ways back from the languages lead to the gender step; only the arrow is logged', async ({
  app,
  page,
}) => {
  await app.open({ as: 'newCustomer' });
  for (const goBack of [app.pressBack, () => button(page, 'Back').click()]) {
    await chooseGender(page, 'Female');
    await expect(option(page, 'Hindi')).toBeVisible();
    await goBack();
    await expect.poll(app.routes).toEqual(['GenderSelectionScreen']);
    expect(await app.storage()).toMatchObject({ initial_route_name: 'GenderSelectionScreen' });
  }
  await expect
    .poll(() => app.events('tap_back'))
    .toMatchObject([{ properties: { screen_name: 'language_screen' } }]);
});

test('whatever fails on the way can be tried again', async ({ app, page, backend }) => {
  for (const request of [GENDERS, LANGUAGES, UPDATE]) backend.fail(request, { status: 500, times: 'always' });
  await app.open({ as: 'newCustomer' });

  await expect(button(page, 'Try Again')).toBeVisible();
  backend.mend(GENDERS);
  await button(page, 'Try Again').click();

  await chooseGender(page, 'Female');
  await expect(page.getByRole('alert')).toContainText('No answer came. Please try again.');
  expect(await app.storage()).toMatchObject({ initial_route_name: 'GenderSelectionScreen' });
  backend.mend(UPDATE);
  await button(page, 'Next').click();

  await expect(page.getByText('Unable to fetch languages')).toBeVisible();
  backend.mend(LANGUAGES);
  await button(page, 'Try Again').click();

  backend.fail(UPDATE, { status: 500, times: 'always' });
  await option(page, 'Tamil').click();
  await button(page, 'Submit').click();
  await expect(page.getByRole('alert')).toContainText('No answer came. Please try again.');
  expect(await app.storage()).toMatchObject({
    initial_route_name: 'LanguageSelectionScreen',
    preferred_languages: [],
  });
  backend.mend(UPDATE);
  await button(page, 'Submit').click();

  await expect.poll(app.routes).toEqual(['HomeScreen']);
});

test('choices that the server has stored lead on, though every answer got lost', async ({
  app,
  page,
  backend,
}) => {
  backend.lose(UPDATE, { times: 'always' });
  await app.open({ as: 'newCustomer' });
  await chooseGender(page, 'Female');
  await option(page, 'Tamil').click();
  await button(page, 'Submit').click();
  await expect.poll(app.routes).toEqual(['HomeScreen']);
  expect(await app.storage()).toMatchObject({ gender: 'Female', preferred_languages: [{ name: 'Tamil' }] });
});

test('only genders that a profile can hold are offered, and only a 200 ends the step', async ({
  app,
  page,
  backend,
}) => {
  const body = ['male', 'a feMale', 'other'].map((name, id) => ({ id, name, image: '' }));
  backend.fail(GENDERS, { status: 200, body });
  backend.fail(UPDATE, { status: 202, body: { gender: 0 } });
  await app.open({ as: 'newCustomer' });
  await expect(page.getByRole('radio')).toHaveText(['Male', 'A FeMale']);

  await chooseGender(page, 'Male');
  await expect(page.getByRole('alert')).toBeVisible();
  expect(await app.routes()).toEqual(['GenderSelectionScreen']);

  backend.fail(UPDATE, { status: 200, body: { gender: 0 } });
  await button(page, 'Next').click();
  await expect.poll(app.routes).toEqual(['LanguageSelectionScreen']);
  expect(await app.storage()).toMatchObject({ avatar_thumb_url: 'NA' });
});

test('a login that ran out during the gender step leads back to the sign-in', async ({
  app,
  page,
  backend,
}) => {
  await app.open({ as: 'newCustomer' });
  await expect(option(page, 'Male')).toBeVisible();
  // Only for the step's own request: any other might meet the refusal before the choice.
  backend.fail(UPDATE, { status: 401 });
  backend.fail('POST /api/token/refresh', { status: 401 });
  await chooseGender(page, 'Male');
  await expect.poll(app.routes).toEqual(['LoginScreen']);
});

test('the guidelines stay until the customer agrees, and then never come back', async ({
  app,
  page,
  backend,
}) => {
  backend.change('customer', { acknowledged_community_guidelines: false });
  await app.open({ as: 'customer', answers: { 'links.open': resolves(undefined) } });
  const guidelines = page.getByRole('dialog', { name: 'Welcome to Mivo' });
  await expect(guidelines.getByRole('listitem')).toContainText([
    'Stay respectful',
    'Protect yourself',
    'Take action',
  ]);

  await app.pressBack();
  await page.keyboard.press('Escape');
  await page.mouse.click(200, 10);
  await guidelines.getByRole('link', { name: 'guidelines' }).click();
  await expect.poll(() => app.calls('links.open')).toEqual([[expect.stringMatching(/\/guidelines$/)]]);
  await expect
    .poll(() => app.events('viewed_guideline_sheet'))
    .toMatchObject([{ properties: { screen_name: 'home_screen', is_host: false, user_id: 5002 } }]);

  await tapTwice(button(page, 'I agree'));
  await expect(guidelines).toBeHidden();
  await expect.poll(app.storage).toMatchObject({ acknowledged_community_guidelines: true });
  expect(backend.requests(UPDATE).map(({ body }) => body)).toEqual([
    { acknowledged_community_guidelines: true },
  ]);

  await page.reload();
  await expect(page.getByTestId('host-card').first()).toBeVisible();
  await expect(guidelines).toBeHidden();
});

test('late answers to older changes take nothing back that a customer has chosen since', async ({
  app,
  page,
  backend,
}) => {
  let answerVersion = () => {};
  let sendAgreement = () => {};
  await page.route('**/mivo/profile/*/', async (route) => {
    const body = route.request().postData() ?? '';
    if (body.includes('app_version')) {
      const answer = await route.fetch();
      await new Promise<void>((resolve) => (answerVersion = resolve));
      return route.fulfill({ response: answer });
    }
    if (body.includes('acknowledged')) await new Promise<void>((resolve) => (sendAgreement = resolve));
    return route.continue();
  });
  backend.change('customer', { acknowledged_community_guidelines: false });
  await app.open({ as: 'customer', storage: { app_version_code: null } });
  const agree = button(page, 'I agree');
  await expect.poll(() => backend.requests(UPDATE)).toHaveLength(1);
  await agree.click();
  answerVersion();
  await expect.poll(app.storage).toMatchObject({ app_version_code: 1 });
  await expect(agree).toBeHidden();

  await app.navigate('EditProfileScreen');
  await page.getByRole('textbox', { name: 'Enter your username' }).fill('Moonlight');
  await button(page, 'Update').click();
  await expect.poll(app.routes).toEqual(['HomeScreen']);
  await expect(page.getByTestId('host-card').first()).toBeVisible();
  await expect(agree).toBeHidden();

  sendAgreement();
  const chosen = { acknowledged_community_guidelines: true, name: 'Moonlight' };
  await expect.poll(app.storage).toMatchObject(chosen);
  await page.reload();
  await expect(page.getByTestId('host-card').first()).toBeVisible();
  await expect(agree).toBeHidden();
});

test('a language chosen while the version is being reported is kept', async ({ app, page, backend }) => {
  let answerVersion = () => {};
  await page.route('**/mivo/profile/*/', async (route) => {
    if (!route.request().postData()?.includes('app_version')) return route.continue();
    const answer = await route.fetch();
    await new Promise<void>((resolve) => (answerVersion = resolve));
    return route.fulfill({ response: answer });
  });
  await app.open({ as: 'newCustomer', storage: { app_version_code: null } });
  await expect.poll(() => backend.requests(UPDATE)).toHaveLength(1);
  await chooseGender(page, 'Female');
  await option(page, 'Tamil').click();
  await button(page, 'Submit').click();
  await expect.poll(app.routes).toEqual(['HomeScreen']);

  answerVersion();
  await expect.poll(app.storage).toMatchObject({ app_version_code: 1 });
  expect(await app.storage()).toMatchObject({ gender: 'Female', preferred_languages: [{ name: 'Tamil' }] });
});
