import type { Page } from '@playwright/test';
import type { OpenOptions } from './support/app';
import { expect, test, type App, type Backend } from './support/test';

const UPDATE = 'PATCH /mivo/profile/*/';
const AVATARS = 'GET /mivo/onboarding/avatars/';

const updateButton = (page: Page) => page.getByRole('button', { name: 'Update', exact: true });
const nameField = (page: Page) => page.getByRole('textbox', { name: 'Enter your username' });
const aboutField = (page: Page) => page.getByRole('textbox', { name: 'Add a quick summary about you' });
const category = (page: Page, name: string) => page.getByRole('checkbox', { name });
const chosenAvatar = (page: Page) => page.getByRole('img', { name: /, chosen$/ });

/** The bodies of the form's updates; the app also reports its version by this way. */
const updates = (backend: Backend) =>
  backend
    .requests(UPDATE)
    .map(({ body }) => body)
    .filter((body) => !('app_version_code' in body));

async function openEditor(app: App, as: OpenOptions['as']) {
  await app.open({ as });
  await app.navigate('EditProfileScreen');
  await expect(updateButton(app.page)).toBeVisible();
}

async function save(app: App) {
  await updateButton(app.page).click();
  await expect(app.page.getByText('Profile updated successfully.')).toBeVisible();
  await expect.poll(app.routes).toEqual(['HomeScreen']);
}

/** Drags the carousel on by one tile with the mouse, and waits until that one rests in the centre. */
async function dragTo(page: Page, avatar: string) {
  const strip = (await page.getByRole('group', { name: 'Avatars' }).boundingBox())!;
  const [x, y] = [strip.x + strip.width / 2, strip.y + strip.height / 2];
  await page.mouse.move(x + 70, y);
  await page.mouse.down();
  await page.mouse.move(x - 70, y, { steps: 4 });
  await page.mouse.up();
  await expect(chosenAvatar(page)).toHaveAccessibleName(`${avatar}, chosen`);
  await expect(async () => {
    const tile = (await chosenAvatar(page).boundingBox())!;
    expect(Math.abs(tile.x + tile.width / 2 - x)).toBeLessThan(2);
  }).toPass();
}

test('a username that seemed fixed, as its rules had not come, can be edited once the network is back', async ({
  app,
  page,
  backend,
}) => {
  backend.fail('GET /mivo/profile/config/', { status: 500, times: 'always' });
  await openEditor(app, 'customer');
  await aboutField(page).fill('Half a thought');
  await expect(nameField(page)).toBeHidden();

  backend.mend();
  await app.reconnect();
  await expect(nameField(page)).toHaveValue('Arjun');
  await expect(aboutField(page)).toHaveValue('Half a thought');
});

test('a taken name leads to a free one, and only what changed is sent', async ({ app, page, backend }) => {
  await openEditor(app, 'customer');
  await expect(updateButton(page)).toBeDisabled();

  await nameField(page).fill(' Priya ');
  await expect(page.getByText('This username is already taken.')).toBeVisible();
  await category(page, 'Family').click();
  await category(page, 'Travel').click();
  await expect(category(page, 'Cricket')).toBeDisabled();
  await expect(updateButton(page)).toBeDisabled();

  await page.getByRole('button', { name: 'Priya24' }).click();
  await save(app);

  expect(updates(backend)).toEqual([{ name: 'Priya24', interests: [2, 8, 3, 10] }]);
  expect(await app.storage()).toMatchObject({ name: 'Priya24', is_profile_name_updated: true });
  expect(await app.events('viewed_edit_profile_screen')).toHaveLength(1);
  expect(await app.events('tap_update_profile_cta')).toMatchObject([
    { properties: { screen_name: 'edit_profile_screen', user_name: 'Priya24' } },
  ]);
});

test('avatars come page by page, with the own one in front', async ({ app, page, backend }) => {
  backend.changeWorld({ settings: { avatarPageSize: 3 } });
  const pages = () => backend.requests(AVATARS).map(({ search }) => search);
  await openEditor(app, 'customer');
  await expect(chosenAvatar(page)).toHaveAccessibleName('Avatar 6, chosen');
  expect(pages()).toEqual(['?page=1']);

  for (const number of [1, 2, 3, 4, 5, 6, 7]) {
    await expect(page.getByRole('img', { name: `Avatar ${number}`, exact: true })).not.toHaveCount(0);
    await dragTo(page, `Avatar ${number}`);
  }
  expect(pages().slice(0, 3)).toEqual(['?page=1', '?page=2', '?page=3']);
  await save(app);
  expect(updates(backend)).toEqual([{ avatar_id: 6, avatar_thumb_url: expect.stringContaining('male-6') }]);

  // The next visit must not begin with the former avatar, not even until the server has answered.
  backend.hang(AVATARS);
  await app.navigate('EditProfileScreen');
  await expect(page.getByRole('progressbar', { name: 'Loading', exact: true })).toBeVisible();
  await expect
    .poll(() => backend.requests(AVATARS).at(-1))
    .toMatchObject({ search: '?page=1', status: null });
  await expect(chosenAvatar(page)).toBeHidden();
  backend.mend();
  await expect(chosenAvatar(page)).toHaveAccessibleName('Avatar 7, chosen');
  await expect(updateButton(page)).toBeDisabled();
});

test('without the catalogue, an avatar is sent only if one was chosen', async ({ app, page, backend }) => {
  backend.fail(AVATARS, { status: 500, times: 'always' });
  await openEditor(app, 'customer');
  await aboutField(page).fill('I like long walks');
  await expect(page.getByText('17/200')).toBeVisible();
  await save(app);
  expect(updates(backend)).toEqual([{ description: 'I like long walks' }]);

  await app.navigate('EditProfileScreen');
  await expect(chosenAvatar(page)).toHaveAccessibleName('Your avatar, chosen');
  await dragTo(page, 'Man with oval shaped face');
  await save(app);
  await expect.poll(() => updates(backend)[1]).toMatchObject({ avatar_id: 0 });
  expect((await page.request.get(updates(backend)[1].avatar_thumb_url)).status()).toBe(200);
});

test('a forbidden text and a failed update leave the form as it is', async ({ app, page, backend }) => {
  await openEditor(app, 'customer');
  await expect(nameField(page)).toBeVisible();
  await aboutField(page).fill('Call 9876543210');
  await updateButton(page).click();
  await expect(page.getByText('Please do not share phone numbers.')).toBeVisible();
  expect(updates(backend)).toEqual([]);

  await aboutField(page).fill('Call me');
  for (const [status, words] of [
    [400, 'Please write something else.'],
    [500, 'No answer came. Please try again.'],
  ] as const) {
    backend.mend();
    backend.fail(UPDATE, { status, body: { message: words }, times: 'always' });
    await updateButton(page).press('Enter');
    await expect(page.getByText(words)).toBeVisible();
  }
  await expect(aboutField(page)).toHaveValue('Call me');
  await expect(updateButton(page)).toBeEnabled();
});

test('a host changes the categories and only reads the rest', async ({ app, page, backend }) => {
  backend.change('host', { isUsernameEditable: false });
  await openEditor(app, 'host');
  await expect(page.getByRole('list', { name: 'Not editable' }).getByRole('listitem')).toHaveText([
    /^UsernamePriya$/,
    /^GenderFemale$/,
    /^Date of birth\d\d [A-Z][a-z]{2} \d{4}$/,
    /^Preferred LanguageHindi, English$/,
    /^About youWhatever is on your mind/,
  ]);
  await expect(page.getByRole('textbox')).toHaveCount(0);

  await category(page, 'Stress').click();
  await save(app);
  expect(updates(backend)).toEqual([{ interests: [1, 7] }]);
  expect(backend.requests(AVATARS)).toEqual([]);
});
