import { readFileSync } from 'node:fs';
import { CustomerSupportScreenConfigType } from '@/constants/enums';
import { description, HELP_HOME, pickPicture, PICTURE } from './support/complaining';
import { button, sendLink, tapTwice, untilNoticeIsGone } from './support/steps';
import { type App, expect, test } from './support/test';

const FORM = 'GET /help-and-support/v2/form/';
const SEND = 'POST /help-and-support/tickets/';
const RECEIVED = 'We have received your issue and will get back to you soon';
const TOO_SHORT = 'Please describe the issue, min 15 characters.';
const MEGABYTE = 1_048_576;

const call = { entityId: 71, entityType: 'booking', configType: CustomerSupportScreenConfigType.CALL };

async function openComplaint(app: App, params?: object) {
  await app.open({ as: 'customer' });
  await app.navigate('HelpAndSupportCategoryScreen');
  await app.navigate('OtherIssueScreen', params);
}

test('a complaint about a call reaches support as it was typed, with its pictures', async ({
  app,
  page,
  backend,
}) => {
  await openComplaint(app, {
    titleData: 'The call dropped',
    entity: call,
    issueId: '3', // as a link brings it
    userFeedback: 1,
    source: 'test',
  });
  await expect(page.getByRole('heading', { name: 'The call dropped' })).toBeVisible();
  await expect(button(page, 'Submit')).toBeDisabled();

  await description(app).fill(' 14 characters ');
  await button(page, 'Submit').click();
  await expect(page.getByText(TOO_SHORT)).toBeVisible();
  await description(app).fill('I paid 5000  rupees!!!! See order_AAAbbb, www.example.com');
  await expect(page.getByText(TOO_SHORT)).toBeHidden();
  await pickPicture(app);
  await pickPicture(app, { name: 'two.png', mimeType: 'image/png', buffer: Buffer.from('two') });
  await page.getByRole('checkbox').click();
  await description(app).pressSequentially(' For nothing');
  await button(page, 'Submit').click();

  await expect(page.getByText(RECEIVED)).toBeVisible();
  await expect.poll(app.routes).toEqual(HELP_HOME);
  expect(backend.requests(SEND)).toMatchObject([
    {
      status: 201,
      body: [
        {
          name: 'description',
          value: 'I paid 5000  rupees!!!! See order_AAAbbb, www.example.com For nothing',
        },
        { name: 'languages', value: '1' },
        { name: 'languages', value: '2' },
        { name: 'is_call_opted_in', value: 'true' },
        { name: 'type', value: '1' },
        { name: 'files', fileName: 'image_0.jpg', type: 'image/jpeg', bytes: readFileSync(PICTURE) },
        { name: 'files', fileName: 'image_1.jpg', type: 'image/png', bytes: Buffer.from('two') },
        { name: 'reference_entity_id', value: '71' },
        { name: 'reference_entity_type', value: 'booking' },
        { name: 'issues', value: '3' },
      ],
    },
  ]);
  expect(await app.eventProperties('tap_submit_complaint')).toMatchObject([
    { screen_name: 'raise_complaint_screen', images_attached: 2, requested_call_back: true, feedback: 'no' },
  ]);
  expect(await app.eventProperties('complaint_status_toast')).toMatchObject([
    { screen_name: 'other_issue_screen', attachment_flag: true, issue_id: '3', reference_id: 71 },
  ]);
});

test('a complaint whose answer is lost is found among the tickets, and not sent again', async ({
  app,
  page,
  backend,
}) => {
  backend.addTicket('customer', {
    description: 'The call dropped again',
    created_on: '2025-01-01T10:00:00Z',
  });
  backend.lose(SEND, { times: 'always' });
  await openComplaint(app);
  await description(app).fill('The call dropped again');
  await tapTwice(button(page, 'Submit'));

  await expect(page.getByText(RECEIVED)).toBeVisible();
  await expect.poll(app.routes).toEqual(HELP_HOME);
  expect(backend.requests(SEND)).toHaveLength(1);
});

test('a complaint that isn’t taken or confirmed stays, and arrives once, however often it is sent', async ({
  app,
  page,
  backend,
}) => {
  await openComplaint(app);
  await description(app).fill('Exactly 15 char');
  await pickPicture(app);
  const submit = button(page, 'Submit');

  backend.fail(SEND, { status: 400, body: { message: 'Not in this language' } });
  await submit.click();
  await expect(page.getByText('Not in this language')).toBeVisible();

  backend.lose(SEND);
  backend.fail('GET /help-and-support/tickets/list/*/', { status: 200, body: { results: [] }, times: 2 });
  await submit.click();
  await expect(page.getByText('No answer came. Please try again.')).toBeVisible();
  const [line] = (await app.calls('crashReports.log')).at(-1)!;
  expect(line).toBe(
    'Something went wrong while creating the issue: Network Error (/help-and-support/tickets/)',
  );
  await expect(description(app)).toHaveValue('Exactly 15 char');
  await expect(button(page, 'View image 1')).toBeVisible();

  await submit.click();
  await expect(page.getByText(RECEIVED)).toBeVisible();
  expect(backend.requests(SEND)).toHaveLength(2);
  expect(backend.world.support.tickets).toHaveLength(1);
});

test('a link that comes while somebody writes doesn’t change what the complaint is about', async ({
  app,
  page,
  backend,
}) => {
  await openComplaint(app, { entity: call, issueId: 3 });
  await description(app).fill('The call dropped after a minute');
  await sendLink(app, 'OtherIssueScreen?issueId=4');
  await button(page, 'Submit').click();
  await expect.poll(app.routes).toEqual(HELP_HOME);
  expect(backend.world.support.tickets).toMatchObject([{ issueIds: [3], reference: { id: '71' } }]);
});

test('a complaint that arrives after its form was left leads nowhere, and shows on its call’s open page', async ({
  app,
  page,
  backend,
}) => {
  backend.addPastCall('customer', 'host', { minutesAgo: 10 });
  backend.hang(SEND);
  await app.open({ as: 'customer' });
  await app.navigate('HelpAndSupportCategoryScreen');
  await page.getByRole('button', { name: /^Recent Sessions/ }).click();
  await page
    .getByRole('button', { name: /^Priya/ })
    .last()
    .click();
  await button(page, 'The other person was rude').click();
  await button(page, 'Raise a complaint').click();
  await description(app).fill('The call dropped after a minute');
  await button(page, 'Submit').click();
  await expect.poll(() => backend.requests(SEND)).toHaveLength(1);
  for (const beneath of ['QuickHelpOptionScreen', 'CallFormDetailsScreen']) {
    await app.pressBack();
    await expect.poll(async () => (await app.routes()).at(-1)).toBe(beneath);
  }
  await expect(page.getByText('Please select your issue')).toBeVisible();

  backend.mend();
  await expect(page.getByText(RECEIVED)).toBeVisible();
  await expect(button(page, 'Mark as resolved')).toBeVisible();
  expect(await app.routes()).toEqual([...HELP_HOME, 'CallSupportScreen', 'CallFormDetailsScreen']);
  await app.pressBack();
  await expect(page.getByRole('button', { name: /^Priya.*Active Ticket/ })).toBeVisible();
  await app.pressBack();
  await expect(page.getByText('1 Active')).toBeVisible();
});

test('what becomes of a complaint after its form was left is said in words that stand by themselves', async ({
  app,
  page,
  backend,
}) => {
  const sendAndLeave = async (step: string) => {
    backend.hang(step);
    await app.navigate('OtherIssueScreen');
    await description(app).fill('The call dropped after a minute');
    await pickPicture(app);
    await button(page, 'Submit').click();
    await expect.poll(() => backend.requests(step)).toHaveLength(1);
    await app.pressBack();
  };
  await app.open({ as: 'customer' });

  await sendAndLeave(SEND);
  backend.changeWorld({ support: { limits: { file_limit: 0 } } });
  backend.mend();
  await expect(page.getByRole('alert')).toHaveText('Your message to support wasn’t taken. At most 0 images');
  await untilNoticeIsGone(page);

  backend.changeWorld({ support: { limits: { file_limit: 5 } } });
  backend.fail(SEND, { status: 200 });
  await sendAndLeave('GET /help-and-support/tickets/tabs/');
  backend.mend();
  await expect(page.getByRole('alert')).toHaveText(
    'Your message to support may not have arrived. Please look at your tickets before you write again.',
  );
});

for (const [answer, failure] of [
  ['a 500', {}],
  ['a record', { status: 200, body: {} }],
] as const)
  test(`a form answered with ${answer} says so, and comes with the network`, async ({
    app,
    page,
    backend,
  }) => {
    backend.fail(FORM, { ...failure, times: 'always' });
    await openComplaint(app);
    await expect(button(page, 'Try Again')).toBeVisible();
    await expect(description(app)).toBeHidden();

    backend.mend();
    await app.reconnect();
    await expect(description(app)).toBeVisible();
  });

test('a form stays in use while it is loaded again', async ({ app, page, backend }) => {
  await page.clock.install();
  await openComplaint(app);
  await description(app).fill('The call dropped after a minute');
  await page.getByRole('checkbox').click();
  await app.navigate('WalletScreen');
  await page.clock.fastForward('06:00');
  backend.hang(FORM);
  await app.pressBack();
  await expect.poll(() => backend.requests(FORM)).toHaveLength(2);
  await expect(description(app)).toHaveValue('The call dropped after a minute');
  await expect(page.getByRole('checkbox')).toBeChecked();
  await expect(button(page, 'Submit')).toBeEnabled();
});

test('pictures keep to the field’s limits', async ({ app, page, backend }) => {
  backend.changeWorld({ support: { limits: { character_limit: 20, file_limit: 2, file_size_limit: 1 } } });
  await openComplaint(app);
  await description(app).fill('x y '.repeat(10));
  await expect(page.getByText('Max limit: 20 characters')).toBeVisible();
  await expect(page.getByText('20/20')).toBeVisible();

  const picture = (size: number) => ({ name: 'a.jpg', mimeType: 'image/jpeg', buffer: Buffer.alloc(size) });
  const add = button(page, 'Add an image');
  await pickPicture(app, picture(MEGABYTE + 1));
  await expect(page.getByText('Image was greater than 1MB. Please try again.')).toBeVisible();
  await pickPicture(app, picture(MEGABYTE));
  await expect(add).toHaveCount(1);
  await pickPicture(app, picture(1));
  await expect(add).toHaveCount(0);

  await button(page, 'View image 2').click();
  await expect(button(page, 'Close')).toBeVisible();
  await app.pressBack();
  await expect(button(page, 'Close')).toBeHidden();
  await button(page, 'Remove image 1').click();
  await expect(add).toHaveCount(1);
});

test('a ticket’s pictures open in full, at the last one if asked for one beyond it', async ({
  app,
  page,
}) => {
  await app.open({ as: 'customer' });
  const uris = ['/pictures/coins.svg', '', '/pictures/coins.svg'];
  const commonAnalyticsData = { ticket_id: 9 };
  await app.navigate('ImagePreviewScreen', { uris, initialIndex: 7, commonAnalyticsData });
  await expect(page.getByRole('img', { name: 'Page 2 of 2' })).toBeVisible();
  await expect(page.getByRole('img', { name: 'Image 2' })).toBeInViewport();
  await button(page, 'Close').click();
  await expect.poll(app.routes).toEqual(['HomeScreen']);

  await app.navigate('ImagePreviewScreen', { uris: [''] });
  await button(page, 'Close').click();
  await expect.poll(app.routes).toEqual(['HomeScreen']);
  expect(await app.eventProperties('viewed_attachment')).toMatchObject([commonAnalyticsData]);
});
