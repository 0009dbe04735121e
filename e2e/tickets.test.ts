import { readFileSync } from 'node:fs';
import {
  CustomerSupportScreenConfigType,
  FeedbackIntent,
  TicketRequestStatus,
  TicketStatus,
} from '@/constants/enums';
import {
  complain,
  confirmStep,
  description,
  HELP_HOME,
  pickPicture,
  PICTURE,
  unreadDots,
} from './support/complaining';
import { button, DAY_IN_MINUTES, sheet } from './support/steps';
import { type App, expect, resolves, test } from './support/test';

const { ATTACHMENT_REQUESTED } = TicketRequestStatus;
const bytes = readFileSync(PICTURE);

const row = ({ page }: App, name: RegExp) =>
  page.getByRole('button', { name }).filter({ visible: true }).first();

async function isBackHome(app: App, notice: string) {
  await expect(app.page.getByText(notice)).toBeVisible();
  await expect.poll(app.routes).toEqual(HELP_HOME);
}

test('a complaint about a call is raised, followed, answered, resolved and reopened', async ({
  app,
  page,
  backend,
}) => {
  for (const minutesAgo of [1, DAY_IN_MINUTES, 9 * DAY_IN_MINUTES])
    backend.addPastCall('customer', 'host', { minutesAgo });
  await app.open({ as: 'customer' });
  await app.navigate('HelpAndSupportCategoryScreen');
  await row(app, /^Recent Sessions/).click();
  await expect(page.getByText('Yesterday')).toBeVisible();
  await row(app, /^Priya/).click();
  await button(page, 'The other person was rude').click();
  await button(page, 'Raise a complaint').click();
  await description(app).fill('It ended after half a minute');
  await pickPicture(app);
  await button(page, 'Submit').click();
  await isBackHome(app, 'We have received your issue and will get back to you soon');
  await expect(page.getByText('1 Active')).toBeVisible();

  backend.answerTicket(9001, { status: ATTACHMENT_REQUESTED, title: 'Please send us a screenshot' });
  await row(app, /^Recent Sessions/).click();
  await expect(unreadDots(page)).toBeVisible();
  await row(app, /Priya.*Action Pending/).click();
  await expect(page.getByText('Please send us a screenshot')).toBeVisible();
  await expect(page.getByText('It ended after half a minute')).toBeVisible();
  await app.pressBack();
  await expect(unreadDots(page)).toBeHidden();

  await row(app, /Priya.*Action Pending/).click();
  await button(page, 'Attachment requested, Upload').click();
  await pickPicture(app);
  await button(sheet(page), 'Submit').click();
  await isBackHome(app, 'Your ticket has been updated.');

  await row(app, /^Priya/).click();
  await button(page, '1 attachment(s) included, View').first().click();
  await expect(page.locator('img[src*="/uploads/"]')).toBeVisible();
  await app.pressBack();
  await confirmStep(page, 'Mark as resolved');
  await isBackHome(app, 'Your ticket has been marked as resolved.');

  await row(app, /^Priya/).click();
  await confirmStep(page, 'Reopen Ticket');
  await description(app).fill('It has happened once more');
  await pickPicture(app);
  await pickPicture(app);
  await button(page, 'Submit').click();
  await isBackHome(app, 'We have received your issue and will get back to you soon');

  const sent = (action: string) => backend.requests(`POST /help-and-support/tickets/9001/${action}/`);
  const image = (index: number) => ({ name: 'attachments', fileName: `image_${index}.jpg`, bytes });
  expect(sent('reply')).toMatchObject([{ status: 201, body: [image(0)] }]);
  expect(sent('resolve')).toMatchObject([{ status: 200 }]);
  expect(sent('reopen')).toMatchObject([
    { status: 200, body: [{ value: 'It has happened once more' }, image(0), image(1)] },
  ]);
});

test('a recharge leads to a complaint about that very order; a host chooses among the payments', async ({
  app,
  backend,
  openAnother,
}) => {
  backend.reset({ withHistory: true });
  await app.open({ as: 'customer' });
  await app.navigate('HelpAndSupportCategoryScreen');
  await row(app, /^Recent Payments/).click();
  await row(app, /Transaction ID: 60002/).click();
  await complain(app, 'My coins have not arrived', 'I have waited for two hours');
  await expect.poll(app.routes).toEqual(HELP_HOME);

  expect(backend.requests('POST /help-and-support/issues/*/feedback/')).toMatchObject([
    { body: { issue_id: 302, type: FeedbackIntent.DISLIKE } },
  ]);
  expect(await app.eventProperties('tap_issue_card')).toMatchObject([
    { issue_id: 302, reference_type: 'order', reference_id: '60002', amount: 99, ticket_id: '' },
  ]);
  const [complaint] = backend.requests('POST /help-and-support/tickets/');
  expect(complaint!.body).toEqual(
    expect.arrayContaining([
      { name: 'type', value: '2' },
      { name: 'reference_entity_id', value: '60002' },
      { name: 'reference_entity_type', value: 'order' },
      { name: 'issues', value: '302' },
    ]),
  );
  await row(app, /^Recent Payments/).click();
  await expect(row(app, /Active Ticket.*Transaction ID: 60002/)).toBeVisible();

  const host = await openAnother({ as: 'host' });
  await host.navigate('PaymentSupportScreen');
  await expect(row(host, /Call earnings/)).toBeVisible();
  await host.page.getByRole('tab', { name: 'Withdrawal' }).click();
  await expect(row(host, /₹.*Withdrawal/)).toBeVisible();
});

test('a ticket that doesn’t load says so, and comes with the network', async ({ app, page, backend }) => {
  const { id } = backend.addTicket('customer', { description: 'The call dropped' });
  backend.fail('GET /help-and-support/tickets/*/timeline/', { times: 'always' });
  await app.open({ as: 'customer' });
  await app.navigate('CallFormDetailsScreen', {
    item: { id: 7, ticketDetail: { id, status: ATTACHMENT_REQUESTED } },
  });
  await expect(button(page, 'Try Again')).toBeVisible();
  await expect(page.getByText('Status : Action Pending')).toBeVisible();
  await expect(button(page, 'Mark as resolved')).toBeHidden();

  backend.mend();
  await app.reconnect();
  await expect(page.getByText('The call dropped')).toBeVisible();
});

test('a ticket shows how it stands, though the list is older, and is resolved though the answer is lost', async ({
  app,
  page,
  backend,
}) => {
  const { id } = backend.addTicket('customer', { status: ATTACHMENT_REQUESTED });
  await app.open({ as: 'customer' });
  await app.navigate('HelpAndSupportCategoryScreen');
  backend.hang('GET /help-and-support/tickets/*/timeline/');
  await app.navigate('OtherIssueDetailsScreen', { item: { id, status: TicketStatus.OPEN } });
  await expect(page.getByRole('progressbar')).toBeVisible();
  await expect(page.getByText('Status :')).toBeHidden(); // the ticket would push it down
  backend.mend();
  await expect(page.getByText('Status : Action Pending')).toBeVisible();

  backend.lose('POST /help-and-support/tickets/*/resolve/');
  await confirmStep(page, 'Mark as resolved');
  await isBackHome(app, 'Your ticket has been marked as resolved.');
});

test('the plain view of a ticket shows what it is about, and opens the links in its texts', async ({
  app,
  page,
}) => {
  await app.open({ as: 'customer', answers: { 'links.open': resolves(undefined) } });
  const address = 'https://example.com/a/rather/long/way.';
  await app.navigate('TicketDetailsScreen', {
    item: {
      type: CustomerSupportScreenConfigType.PAYMENT,
      order: { id: 7, amount: 99, title: 'Recharge' },
      booking: { id: 8, title: 'Coins spent' },
      issues: [{ name: 'The amount is wrong' }],
      description: `${address} http:// says more`,
      status: TicketStatus.REOPENED,
      status_info: {},
      remarks: 'One<br>Two<BR />Three',
    },
  });
  await expect(page.getByText('₹99 • Recharge')).toBeVisible();
  await expect(page.getByText('Unknown status')).toBeVisible();
  await expect(page.getByText('One\nTwo\nThree')).toBeVisible();
  await page.getByRole('link', { name: 'example.com/a/rather/long/way.', exact: true }).click();
  expect(await app.calls('links.open')).toEqual([[address]]);
});
