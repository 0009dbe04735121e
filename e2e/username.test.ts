import type { Page } from '@playwright/test';
import { stopClock, whileTimePasses } from './support/clock';
import { expect, test, type App, type Backend } from './support/test';

const CHECK = 'POST /mivo/onboarding/username_availability/';
const UPDATE = 'PATCH /mivo/profile/*/';
const TYPING_PAUSE_MS = 500;

const nameField = (page: Page) => page.getByRole('textbox', { name: 'Enter your username' });
const submit = (page: Page) => page.getByRole('button', { name: 'Submit' });
const checkedNames = (backend: Backend) => backend.requests(CHECK).map(({ body }) => body.name);

async function openSheet(app: App, backend: Backend) {
  backend.change('customer', {
    is_profile_name_updated: false,
    startUp: { username_popup_config: { home_screen: { enabled: true } } },
  });
  await app.open({ as: 'customer' });
  await expect(nameField(app.page)).toHaveValue('Arjun');
  await expect(app.page.getByText('• Use at least 4 letters or numbers')).toBeVisible();
}

test('a taken name leads to a suggestion, which is saved', async ({ app, page, backend }) => {
  await openSheet(app, backend);
  await expect(submit(page)).toBeDisabled();

  await nameField(page).fill('Ar jun');
  await expect(page.getByText('Use only letters, numbers and underscores.')).toBeVisible();
  await nameField(page).fill('Raj');
  await expect(page.getByText('Username can only be numbers 0-9 and letters a-z')).toBeVisible();
  await nameField(page).fill('Priya');
  await expect(page.getByText('This username is already taken.')).toBeVisible();
  await page.getByRole('button', { name: 'Priya11' }).click();
  await submit(page).click();

  await expect(page.getByText('Profile updated successfully.')).toBeVisible();
  await expect(nameField(page)).toBeHidden();
  expect(checkedNames(backend)).toEqual(['Priya', 'Priya11']);
  expect(backend.requests(UPDATE).map(({ body }) => body)).toContainEqual({ name: 'Priya11' });
  expect(await app.storage()).toMatchObject({ name: 'Priya11' });
  expect(await app.events('tap_submit_username_cta')).toMatchObject([
    { properties: { screen_name: 'username_screen', source: 'home_screen', username: 'Priya11' } },
  ]);
});

test('a late answer for a name that has left the field is ignored', async ({ app, page, backend }) => {
  const spinner = page.getByRole('progressbar', { name: 'Checking the username' });
  await page.clock.install();
  await openSheet(app, backend);
  await stopClock(page, 10_000);

  backend.hang(CHECK);
  await nameField(page).fill('Ravi');
  await page.clock.runFor(TYPING_PAUSE_MS);
  await expect.poll(() => checkedNames(backend)).toEqual(['Ravi']);
  await expect(spinner).toBeVisible();
  await nameField(page).fill('Priya');
  backend.mend();

  await expect(spinner).toBeHidden();
  await expect(submit(page)).toBeDisabled();
  await page.clock.resume();
  await expect(page.getByText('This username is already taken.')).toBeVisible();
});

test('a small phone’s keyboard leaves the field, the suggestions and the button in view', async ({
  app,
  page,
  backend,
}) => {
  await page.setViewportSize({ width: 320, height: 640 });
  await openSheet(app, backend);
  await app.emit('keyboard.onChange', { isOpen: true, height: 260 });
  await nameField(page).fill('Priya');
  await expect(page.getByRole('button', { name: 'Priya11' })).toBeInViewport({ ratio: 1 });
  await expect(nameField(page)).toBeInViewport({ ratio: 1 });

  const [sheet, button] = [await page.getByTestId('sheet').boundingBox(), await submit(page).boundingBox()];
  expect(sheet!.height).toBeLessThanOrEqual(640 - 260);
  expect(button!.y + button!.height).toBeLessThanOrEqual(640);
});

test('after a failed update the name can be sent again', async ({ app, page, backend }) => {
  await openSheet(app, backend);
  backend.fail(UPDATE, { status: 500, times: 'always' });
  await nameField(page).fill('Ravi');
  await submit(page).click();
  await expect(page.getByText('No answer came. Please try again.')).toBeVisible();

  backend.mend();
  await submit(page).click();
  await expect(page.getByText('Profile updated successfully.')).toBeVisible();
  expect(backend.person('customer').name).toBe('Ravi');
});

test('the sheet and the typed name outlast a feed that empties', async ({ app, page, backend }) => {
  await page.clock.install();
  await openSheet(app, backend);
  await nameField(page).fill('Ravi');

  // A gap in the socket loads the feed again.
  backend.fail('GET /mivo/experts/feed/', { status: 200, body: { results: [] }, times: 'always' });
  await expect.poll(backend.openSockets).toHaveLength(2);
  backend.dropSockets();
  await whileTimePasses(page, 5000, async () => backend.openSockets()).toHaveLength(2);

  await expect(page.getByText('No buddies around')).toBeAttached();
  await expect(nameField(page)).toHaveValue('Ravi');
});
