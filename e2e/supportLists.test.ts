import type { Page } from '@playwright/test';
import { TicketRequestStatus, TicketStatus } from '@/constants/enums';
import { HELP_HOME, unreadDots } from './support/complaining';
import { button, DAY_IN_MINUTES as DAY, scrollUntil } from './support/steps';
import { expect, test, type App } from './support/test';

const HOME = 'GET /help-and-support/v2/home';
const CALLS = 'GET /help-and-support/bookings/customers/';

const row = (page: Page, name: RegExp) => page.getByRole('button', { name });

async function openHelp({ page }: App, label = 'Help & Support') {
  await page.getByRole('tab', { name: 'Profile' }).click();
  await button(page, label).click();
}

test('from the menu to an old call: counts, days, pages, and a ticket that has been read', async ({
  app,
  page,
  backend,
}) => {
  backend.addPastCall('customer', 'host', { audio: 180, video: 725, minutesAgo: 10 });
  const yesterdays = backend.addPastCall('customer', 'audioHost', { audio: 600, minutesAgo: DAY });
  for (let day = 2; day < 25; day++)
    backend.addPastCall('customer', 'host', { audio: 60, minutesAgo: day * DAY });
  const ticket = backend.addTicket('customer', {
    status: TicketRequestStatus.ATTACHMENT_REQUESTED,
    is_viewed: false,
    reference: { type: 'booking', id: String(yesterdays.id) },
  });
  await app.open({ as: 'customer' });
  await openHelp(app, 'Help & Support 1 Ticket');

  await expect(page.getByText('1 Active', { exact: true })).toBeVisible();
  await expect(button(page, 'Raised Ticket 1 Actions Pending')).toBeVisible();
  await row(page, /^Recent Sessions/).click();
  await expect(row(page, /^Priya/).first()).toHaveAccessibleName(
    /^Priya 420 coins \d\d:\d\d [AP]M • Audio 3m • Video 12m 5s$/,
  );
  await expect(row(page, /^New Meera 100 coins • Action Pending/)).toBeVisible();
  await expect(page.getByRole('heading').first()).toHaveText('Today');
  await expect(page.getByRole('heading').nth(2)).toHaveText(/^\d\d? \w+ \d{4}$/);

  await row(page, /^New Meera/).click();
  await expect(page.getByText('Status :')).toBeVisible();
  await app.pressBack();
  await expect(row(page, /^Meera/)).toBeVisible();
  await expect(unreadDots(page)).toHaveCount(0);
  expect(backend.requests(CALLS)).toHaveLength(1);

  await scrollUntil(row(page, /^Priya/), () => backend.requests(CALLS).length === 2);
  await expect(row(page, /^Priya/)).toHaveCount(24);

  backend.answerTicket(ticket.id, { status: TicketStatus.RESOLVED });
  await app.pressBack();
  await expect(page.getByText('1 Active', { exact: true })).toBeVisible();
  expect(backend.requests(HOME)).toHaveLength(1);
  await app.pressBack();
  await button(page, 'Help & Support').click();
  await expect(button(page, 'Raised Ticket 0 Actions Pending')).toBeVisible();
});

test('a host’s calls, chats and payments', async ({ app, page, backend }) => {
  backend.addPastCall('customer', 'host', { audio: 180, minutesAgo: 10 });
  backend.say('customer', 'host', ['Hello', 'Are you there?']);
  await app.open({ as: 'host' });
  await openHelp(app);

  await row(page, /^Recent Sessions/).click();
  await expect(row(page, /^Arjun \d\d? \w+ \d\d:\d\d [AP]M • Audio 3m$/)).toBeVisible();
  await app.pressBack();

  await row(page, /^Recent Chats/).click();
  const chat = row(page, /^Arjun \d\d? \w+ \d\d:\d\d [AP]M • 2 messages$/);
  await chat.click();
  await expect.poll(async () => (await app.routes()).at(-1)).toBe('ChatFormDetailsScreen');
  await app.pressBack();
  await expect(chat).toBeVisible();
  await app.pressBack();

  await row(page, /^Recent Payments/).click();
  await expect(row(page, /^₹9 • Call earnings \d\d?\w\w \w+ Call ID: \d+$/)).toBeVisible();
  await page.getByRole('tab', { name: 'Withdrawal' }).click();
  await expect(page.getByRole('heading', { name: 'No Withdrawal yet' })).toBeVisible();
  expect(await app.events('tap_pay_support_cta')).toMatchObject([{ properties: { tap_tab: 'withdrawal' } }]);
  expect(backend.requests('GET /help-and-support/*/customers/')).toEqual([]);
});

test('a home that can’t be loaded says so, and a category leads no further than a link may', async ({
  app,
  page,
  backend,
}) => {
  backend.fail(HOME, { status: 500, times: 'always' });
  await app.open({ as: 'customer' });
  await openHelp(app);
  await expect(button(page, 'Try Again')).toBeVisible();

  backend.mend();
  const categories = ['CallScreenTest', 'EarningWithdrawalScreen', 'WalletScreen'].map((title) => ({
    title,
  }));
  backend.fail(HOME, { status: 200, times: 'always', body: { categories_section: { data: categories } } });
  await button(page, 'Back, Help & Support').click();
  await button(page, 'Help & Support').click();
  for (const { title } of categories) await button(page, title).click();
  await expect.poll(app.routes).toEqual([...HELP_HOME, 'WalletScreen']);
});

test('without tabs there are no payments to ask for', async ({ app, page, backend }) => {
  backend.changeWorld({ support: { paymentTabs: { customer: [], host: [] } } });
  await app.open({ as: 'customer' });
  await app.navigate('PaymentSupportScreen');
  await expect(page.getByRole('heading', { name: 'No payments yet' })).toBeVisible();
  await expect(page.getByRole('link', { name: 'support@example.com' })).toBeVisible();
});

test('a list that can’t be loaded says so, and not that there is nothing', async ({ app, page, backend }) => {
  backend.addPastCall('customer', 'host', { minutesAgo: 10 });
  backend.addTicket('customer', { title: 'A bad line' });
  await app.open({ as: 'customer' });
  for (const [screen, path, row] of [
    ['CallSupportScreen', CALLS, /^Priya/],
    ['TicketListingPage', 'GET /help-and-support/tickets/tabs/', /^A bad line/],
  ] as const) {
    backend.fail(path, { times: 'always' });
    await app.navigate(screen);
    await expect(page.getByRole('heading', { name: 'Couldn’t load this' })).toBeVisible();
    backend.mend();
    await button(page, 'Try Again').click();
    await expect(page.getByRole('button', { name: row })).toBeVisible();
  }
});

test('what is loaded again by itself stays where it was', async ({ app, page, backend }) => {
  for (let ticket = 0; ticket < 15; ticket++) backend.addTicket('customer', { title: `Case ${ticket}` });
  await page.clock.install();
  await app.open({ as: 'customer' });
  for (const [screen, path, low] of [
    ['HelpAndSupportCategoryScreen', HOME, page.getByText('View All')],
    ['TicketListingPage', 'GET /help-and-support/tickets/tabs/', row(page, /^Case/).nth(9)],
  ] as const) {
    await app.navigate(screen);
    await low.scrollIntoViewIfNeeded();
    const loaded = backend.requests(path).length;
    await page.clock.fastForward('06:00');
    backend.hang(path);
    await app.reconnect();
    await expect.poll(() => backend.requests(path).length).toBeGreaterThan(loaded);
    await expect(low).toBeInViewport();
    backend.mend();
  }
});

test('on a small phone the server’s words under the title take more lines', async ({
  app,
  page,
  backend,
}) => {
  await page.setViewportSize({ width: 320, height: 640 });
  const description = 'Pick the call that you need help with, and tell us what went wrong in it';
  backend.fail(CALLS, { status: 200, body: { results: [], description } });
  await app.open({ as: 'customer' });
  await app.navigate('CallSupportScreen');
  await expect(page.getByText(description)).toBeInViewport({ ratio: 1 });
});

test('today’s sessions are yesterday’s when the list has stayed open overnight', async ({
  app,
  page,
  backend,
}) => {
  backend.changeWorld({ settings: { tellsTime: false } });
  backend.addPastCall('customer', 'host');
  await app.open({ as: 'customer', hasClock: true });
  await openHelp(app);
  await row(page, /^Recent Sessions/).click();
  await expect(page.getByRole('heading', { name: 'Today' })).toBeVisible();
  await page.clock.fastForward(DAY * 60_000);
  await expect(page.getByRole('heading', { name: 'Yesterday' })).toBeVisible();
});
