import { CustomerSupportFieldType, TicketRequestStatus, TicketStatus } from '@/constants/enums';
import { description, HELP_HOME, pickPicture, confirmStep } from './support/complaining';
import { button, dismissSheet, sheet } from './support/steps';
import { type App, type Backend, expect, test } from './support/test';

const { WRITE_UP_REQUESTED } = TicketRequestStatus;
const UNCONFIRMED = 'No answer came. Please try again.';
const TOO_SHORT = 'Please describe the issue, min 15 characters.';

async function openTicket(app: App, backend: Backend, status: number) {
  const { id } = backend.addTicket('customer', { description: 'I was charged twice', status });
  await app.open({ as: 'customer' });
  await app.navigate('HelpAndSupportCategoryScreen');
  await app.navigate('OtherIssueDetailsScreen', { item: { id, status } });
  return `POST /help-and-support/tickets/${id}`;
}

test('a reply that fails keeps its text, and a closed one starts afresh', async ({ app, page, backend }) => {
  const path = await openTicket(app, backend, WRITE_UP_REQUESTED);
  const open = () => button(page, 'Write-up requested, Upload').click();
  const submit = button(sheet(page), 'Submit');
  await open();
  await description(app).fill('  ');
  await expect(submit).toBeDisabled();
  await description(app).fill('The first one');
  await submit.click();
  await expect(page.getByText(TOO_SHORT)).toBeVisible();

  await description(app).fill('');
  await expect(submit).toBeDisabled();
  await description(app).fill('The first one was mine');
  backend.fail(`${path}/reply/`, { status: 200 });
  await submit.click();
  await expect.poll(() => backend.requests(`${path}/reply/`)).toHaveLength(1);
  await expect(page.getByText(UNCONFIRMED)).toBeVisible();
  await expect(description(app)).toHaveValue('The first one was mine');
  await dismissSheet(page);
  await open();
  await expect(description(app)).toHaveValue('');
  expect(await app.events('tap_submit_followup_cta')).toEqual([]);
});

test('what support has answered meanwhile shows when the person comes back to the app', async ({
  app,
  page,
  backend,
}) => {
  await openTicket(app, backend, TicketStatus.OPEN);
  await expect(page.getByText('Is your issue resolved?')).toBeVisible();
  await app.setInBackground(true);
  backend.answerTicket(backend.world.support.tickets[0]!.id, { status: WRITE_UP_REQUESTED });
  await app.setInBackground(false);
  await expect(button(page, 'Write-up requested, Upload')).toBeVisible();
});

test('a reply of which nothing is required may be empty', async ({ app, page, backend }) => {
  const path = await openTicket(app, backend, WRITE_UP_REQUESTED);
  const body = [3, 1, 2].map((order_id) => ({
    label: `Box ${order_id}`,
    order_id,
    field_type: CustomerSupportFieldType.CHECKBOX,
  }));
  backend.fail('GET /help-and-support/v2/form/', { status: 200, body });
  await button(page, 'Write-up requested, Upload').click();
  await expect(sheet(page).getByRole('checkbox')).toHaveText(['Box 1', 'Box 2', 'Box 3']);
  await button(sheet(page), 'Submit').click();

  await expect(page.getByText('Your ticket has been updated.')).toBeVisible();
  await expect.poll(app.routes).toEqual(HELP_HOME);
  expect(backend.requests(`${path}/reply/`)).toMatchObject([{ status: 201, body: null }]);
});

test('only a 200 resolves a ticket, also after the sheet was dismissed', async ({ app, page, backend }) => {
  const path = await openTicket(app, backend, TicketStatus.OPEN);
  const confirm = button(sheet(page), 'Mark as resolved');
  await button(page, 'Mark as resolved').click();
  backend.fail(`${path}/resolve/`, { status: 202 });
  await confirm.click();
  await expect(page.getByRole('alert')).toHaveText(/^No answer came, so your ticket may still be open/);

  backend.hang(`${path}/resolve/`);
  await confirm.click();
  await button(sheet(page), 'Cancel').click();
  await expect(sheet(page)).toBeHidden();
  expect(await app.routes()).toEqual([...HELP_HOME, 'OtherIssueDetailsScreen']);
  backend.mend();
  await expect(page.getByText('Your ticket has been marked as resolved.')).toBeVisible();
  await expect.poll(app.routes).toEqual(HELP_HOME);
  expect(await app.events('tap_confirm_resolve_ticket_cta')).toHaveLength(1);
});

test('a ticket that an earlier try has resolved meanwhile is resolved, and no failure', async ({
  app,
  page,
  backend,
}) => {
  const path = await openTicket(app, backend, TicketStatus.OPEN);
  backend.hang(`${path}/resolve/`);
  await confirmStep(page, 'Mark as resolved');
  await expect.poll(() => backend.requests(`${path}/resolve/`)).toHaveLength(1);
  backend.answerTicket(backend.world.support.tickets[0]!.id, { status: TicketStatus.RESOLVED });
  backend.mend();

  await expect(page.getByRole('alert')).toHaveText('Your ticket has been marked as resolved.');
  await expect.poll(app.routes).toEqual(HELP_HOME);
});

test('a reopening that isn’t answered with 200 keeps the form', async ({ app, page, backend }) => {
  const path = await openTicket(app, backend, TicketStatus.RESOLVED);
  await confirmStep(page, 'Reopen Ticket');
  await description(app).fill('It has happened again');
  await pickPicture(app);
  backend.fail(`${path}/reopen/`, { status: 201 });
  await button(page, 'Submit').click();
  await expect(page.getByText(UNCONFIRMED)).toBeVisible();
  await expect(button(page, 'View image 1')).toBeVisible();

  await button(page, 'Submit').click();
  await expect.poll(app.routes).toEqual(HELP_HOME);
  expect(await app.eventProperties('ticket_status_updated')).toMatchObject([
    { screen_name: 'other_issue_screen', attachment_flag: true, ticket_status: 'Resolved Ticket' },
  ]);
});

for (const [action, status] of [
  ['reply', WRITE_UP_REQUESTED],
  ['reopen', TicketStatus.RESOLVED],
] as const)
  test(`a ${action} whose answer is lost is found in the ticket, and not sent again`, async ({
    app,
    page,
    backend,
  }) => {
    const path = await openTicket(app, backend, status);
    if (action === 'reopen') await confirmStep(page, 'Reopen Ticket');
    else await button(page, 'Write-up requested, Upload').click();
    await description(app).fill('It has happened again');
    backend.lose(`${path}/${action}/`, { times: 'always' });
    await button(page, 'Submit').click();
    await expect.poll(app.routes).toEqual(HELP_HOME);
    expect(backend.requests(`${path}/${action}/`)).toHaveLength(1);
  });

test('the answer to a reply leaves the next one alone', async ({ app, page, backend }) => {
  const path = await openTicket(app, backend, WRITE_UP_REQUESTED);
  const open = () => button(page, 'Write-up requested, Upload').click();
  await open();
  await description(app).fill('The first one was mine');
  backend.hang(`${path}/reply/`);
  await button(sheet(page), 'Submit').click();
  await expect.poll(() => backend.requests(`${path}/reply/`)).toHaveLength(1);
  await dismissSheet(page);
  await open();
  await description(app).fill('And the second');

  backend.mend();
  await expect(page.getByText('Your ticket has been updated.')).toBeAttached();
  await expect(description(app)).toHaveValue('And the second');
});

test('a ticket that support has closed meanwhile takes no reply, and says why', async ({
  app,
  page,
  backend,
}) => {
  await openTicket(app, backend, WRITE_UP_REQUESTED);
  await button(page, 'Write-up requested, Upload').click();
  await description(app).fill('The first one was mine');
  backend.answerTicket(backend.world.support.tickets[0]!.id, { status: TicketStatus.CLOSED });
  await button(sheet(page), 'Submit').click();
  await expect(page.getByText('This ticket is closed')).toBeVisible();
  await expect(description(app)).toHaveValue('The first one was mine');
});
