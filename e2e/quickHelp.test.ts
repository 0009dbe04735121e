import { FeedbackIntent } from '@/constants/enums';
import { button } from './support/steps';
import { expect, resolves, test, type App } from './support/test';

const FEEDBACK = 'POST /help-and-support/issues/*/feedback/';

const video = ({ page }: App) => page.locator('video');

/** By key: while a section opens or closes, the questions move away from under the mouse. */
const openQuestion = ({ page }: App, title: string) => button(page, title).press('Enter');

test('the catalogue leads to a long answer with a link and a video, and on to a complaint', async ({
  app,
  page,
  backend,
}) => {
  await app.open({ as: 'customer', answers: { 'links.open': resolves(undefined) } });
  await app.navigate('HelpAndSupportCategoryScreen');
  await page.getByRole('link', { name: 'View All' }).click();
  await expect(button(page, 'Calls and chats')).toHaveAttribute('aria-expanded', 'true');
  await button(page, 'Coins and payments').click();
  await expect(button(page, 'How do I buy coins?')).toBeVisible();
  await expect(button(page, 'How do I make my first call?')).toBeHidden();
  await button(page, 'Calls and chats').click();
  await openQuestion(app, 'How do I make my first call?');

  const guidelines = page.getByRole('link', { name: 'our guidelines' });
  await expect(guidelines).not.toBeInViewport();
  await button(page, 'Show more').click();
  await guidelines.click();
  expect(await app.calls('links.open')).toEqual([[`${backend.url}/outside/page/safety`]]);

  await button(page, 'Play video: Coins in three steps').click();
  await expect
    .poll(() => video(app).evaluate((player: HTMLVideoElement) => player.currentTime))
    .toBeGreaterThan(0.2);
  await button(page, 'Close').click();

  await button(page, "No, it didn't help").dblclick(); // its second tap finds the complaint's button there
  await button(page, 'Raise a complaint').click();
  await expect.poll(app.routes).toContain('OtherIssueScreen');
  expect(backend.requests(FEEDBACK)).toMatchObject([
    { status: 200, body: { issue_id: 401, type: FeedbackIntent.DISLIKE } },
  ]);
  expect(await app.eventProperties('tap_raise_complaint_cta')).toMatchObject([
    { issue_id: 401, feedback: 'no', source: 'help_and_support_screen' },
  ]);
});

test('an answer from the server runs nothing, and a broken video can be closed', async ({
  app,
  page,
  backend,
}) => {
  const answer = `<p onclick="hacked = 1">Hello</p><script>hacked = 2</script><img src="x" onerror="hacked = 3">
    <iframe src="javascript:parent.hacked = 4"></iframe><a href="javascript:hacked = 5">a trap</a>`;
  const media = [
    { media_url: `${backend.url}/pictures/missing.webm`, thumb_url: `${backend.url}/pictures/coins.svg` },
  ];
  backend.fail('GET /help-and-support/issues/*/details/', { status: 200, body: { data: { answer, media } } });
  await app.open({ as: 'customer' });
  await app.navigate('QuickHelpOptionScreen', { issueId: '406' });

  await page.getByText('Hello').click();
  await page.getByRole('link', { name: 'a trap' }).click();
  expect(await page.evaluate(() => 'hacked' in globalThis)).toBe(false);
  expect(await app.calls('links.open')).toEqual([]);

  await button(page, 'Play video').click();
  await expect(page.getByText("This video can't be played")).toBeVisible();
  await button(page, 'Close').click();
  await expect(page.getByText('Hello')).toBeVisible();
});

test('a picture that can’t be loaded says so', async ({ app, page, backend }) => {
  const missing = `${backend.url}/pictures/missing.png`;
  await app.open({ as: 'host' });
  await app.navigate('ImagePreviewScreen', { uris: [missing] });
  await expect(page.getByText("This picture can't be shown")).toBeVisible();
  await app.navigate('CertificatePreview', { fileUri: missing });
  await expect(page.getByText("This file can't be shown")).toBeVisible();
});

test('thanks follow a thumb, whatever becomes of it; an answer that fails to load goes back', async ({
  app,
  page,
  backend,
}) => {
  await app.open({ as: 'customer' });
  await app.navigate('QuickHelpScreen');
  await button(page, 'Your safety').click();
  backend.fail(FEEDBACK, { times: 'always' });
  await openQuestion(app, 'Who can see my number?');
  await button(page, 'Yes, it helped').click();
  await expect(page.getByText('Thank you for your feedback!')).toBeVisible();
  await page.goBack();
  backend.mend(FEEDBACK);
  await expect
    .poll(() => backend.requests(FEEDBACK).at(-1))
    .toMatchObject({ status: 200, body: { type: FeedbackIntent.LIKE } });

  backend.fail('GET /help-and-support/issues/406/details/', { status: 200, body: { answer: '' } });
  await openQuestion(app, 'How do I report somebody?');
  await expect(page.getByText('Something went wrong. Please try again.')).toBeVisible();
  await expect.poll(app.routes).toEqual(['HomeScreen', 'QuickHelpScreen']);
});

test('who corrects a wrong thumb at once takes it back', async ({ app, page, backend }) => {
  await app.open({ as: 'customer' });
  await app.navigate('QuickHelpOptionScreen', { issueId: '406' });
  const thumbs = page.getByRole('button', { name: /it (helped|didn't help)$/ });
  await expect(thumbs).toHaveCount(2);
  await thumbs.evaluateAll((both: HTMLElement[]) => both.forEach((thumb) => thumb.click()));
  await expect
    .poll(() => backend.requests(FEEDBACK))
    .toMatchObject([{ body: { type: FeedbackIntent.DISLIKE } }]);
});

test('another question begins anew, whatever was said about the last one', async ({ app, page }) => {
  await app.open({ as: 'customer' });
  await app.navigate('QuickHelpOptionScreen', { issueId: '406' });
  await button(page, "No, it didn't help").click();
  await app.navigate('QuickHelpOptionScreen', { issueId: '103' });
  await expect(page.getByText('We are sorry.')).toBeVisible();
  await button(page, 'Raise a complaint').click();
  expect(await app.eventProperties('tap_raise_complaint_cta')).toMatchObject([{ feedback: 'NA' }]);
});
