import { CustomerSupportScreenConfigType, TicketRequestStatus, TicketStatus } from '@/constants/enums';
import { unreadDots } from './support/complaining';
import { expect, test, type App, type Backend } from './support/test';

const TABS = 'GET /help-and-support/tickets/tabs/';
const ACTIVE = 'GET /help-and-support/tickets/list/active/';

const daysAgo = (days: number) => new Date(Date.now() - days * 86_400_000).toISOString();

const tab = ({ page }: App, name: string) => page.getByRole('tab', { name, exact: true });
const card = ({ page }: App, title: string) => page.getByRole('button', { name: title });
const dot = (app: App, title: string) => unreadDots(card(app, title));

/** Two unread tickets lead the active ones, which fill two pages. One was resolved yesterday. */
function raiseTickets(backend: Backend) {
  backend.changeWorld({ support: { pageSize: 3 } });
  const booking = backend.addPastCall('customer', 'host', { minutesAgo: 90, audio: 60 });
  const reference = { type: 'booking', id: String(booking.id) };
  backend.addTicket('customer', {
    title: 'A bad line',
    type: CustomerSupportScreenConfigType.CALL,
    reference,
    issueIds: [102],
    is_viewed: false,
  });
  backend.addTicket('customer', {
    title: 'A question',
    status: TicketRequestStatus.ATTACHMENT_REQUESTED,
    created_on: daysAgo(1),
    is_viewed: false,
  });
  for (const days of [9, 10, 11]) {
    backend.addTicket('customer', { title: `Old case ${days}`, created_on: daysAgo(days) });
  }
  backend.addTicket('customer', {
    title: 'A lost coin',
    type: CustomerSupportScreenConfigType.PAYMENT,
    status: TicketStatus.RESOLVED,
    created_on: daysAgo(1),
  });
}

const openTickets = ({ page }: App) => page.getByRole('button', { name: /^Raised Ticket/ }).click();

test('a ticket that is opened loses its dot and counts no longer; the second tab ends the counting', async ({
  app,
  page,
  backend,
}) => {
  raiseTickets(backend);
  await app.open({ as: 'customer' });
  await app.navigate('HelpAndSupportCategoryScreen');
  await openTickets(app);
  await expect(tab(app, 'Active, 2 new')).toHaveAttribute('aria-selected', 'true');
  await expect(tab(app, 'Resolved, 1 new')).toBeVisible();
  await expect(card(app, 'A question')).toContainText('Action Pending');
  await expect(card(app, 'Old case 11')).toBeVisible();
  const loaded = backend.requests(ACTIVE).length;

  await card(app, 'A bad line').click();
  await expect.poll(app.routes).toContain('CallFormDetailsScreen');
  await page.goBack();
  await expect(tab(app, 'Active, 1 new')).toBeVisible();
  await expect(dot(app, 'A bad line')).toBeHidden();
  await expect(dot(app, 'A question')).toBeVisible();
  expect(backend.requests(ACTIVE)).toHaveLength(loaded);
  expect(loaded).toBe(2);

  await tab(app, 'Resolved, 1 new').click();
  await card(app, 'A lost coin').click();
  await expect.poll(app.routes).toContain('OtherIssueDetailsScreen');
  await page.goBack();
  await tab(app, 'Active').click();
  await expect(tab(app, 'Resolved')).toBeVisible();

  await page.goBack();
  const before = Date.now();
  await openTickets(app);
  await expect(tab(app, 'Active, 1 new')).toBeVisible();
  await expect(tab(app, 'Resolved')).toBeVisible();
  const [first, second] = backend.requests(TABS);
  expect(first!.query).toEqual({});
  expect(before - Date.parse(String(second!.query['last_seen']))).toBeLessThan(60_000);
  expect(await app.eventProperties('tap_ticket_card')).toMatchObject([
    { ticket_id: '9001', issue_id: 102, ticket_status: 'Active Ticket', reference_type: 'booking' },
    { ticket_status: 'Resolved Ticket', reference_type: 'payment', reference_id: '' },
  ]);
});

test('without tabs no tickets are asked for', async ({ app, page, backend }) => {
  backend.fail(TABS, { status: 200, body: [] });
  await app.open({ as: 'customer' });
  await app.navigate('TicketListingPage');
  await expect(page.getByText('No tickets yet')).toBeVisible();
  expect(backend.requests('GET /help-and-support/*/*/*/')).toHaveLength(0);
});
