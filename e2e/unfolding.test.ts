import { BOOKING_TYPE } from '@/constants/enums';
import { bookingEnds, expectMovingPicture } from './support/calling';
import { packageTile, payAtGateway } from './support/paying';
import { button, historyTab, openFeed, scrollFeed, untilSheetIsUp } from './support/steps';
import { expectTimeLeft, IN_CALL, rechargeSheet, test } from './support/talking';
import { expect } from './support/test';

const FOLDED = { width: 360, height: 780 };
const UNFOLDED = { width: 740, height: 840 };
const TURNED = { width: 840, height: 740 };

test.use({ viewport: FOLDED });

test('a phone that unfolds and turns keeps the place in a list, and a half-filled form', async ({
  app,
  page,
  backend,
}) => {
  const firstInView = () =>
    page.getByTestId('host-card').evaluateAll((cards) => {
      const places = cards.map((card) => ({
        name: card.textContent,
        ...card.getBoundingClientRect().toJSON(),
      }));
      return places.sort((a, b) => a.top - b.top).find(({ bottom }) => bottom > 60)?.name;
    });
  await openFeed(app, backend);
  const atTop = await firstInView();
  await scrollFeed(page, 1500);
  await expect.poll(firstInView).not.toBe(atTop);
  const scrolledTo = await firstInView();
  for (const size of [UNFOLDED, TURNED, FOLDED]) {
    await page.setViewportSize(size);
    await expect.poll(firstInView).toBe(scrolledTo);
  }

  await app.navigate('EditProfileScreen');
  const about = page.getByRole('textbox', { name: 'About you' });
  const avatar = page.getByRole('img', { name: /, chosen$/ });
  await about.fill('I sing');
  await page.getByRole('group', { name: 'Avatars' }).evaluate((strip) => strip.scrollBy(180, 0));
  await expect(avatar).toHaveAccessibleName('Avatar 1, chosen');
  for (const size of [UNFOLDED, TURNED]) {
    await page.setViewportSize(size);
    await expect(avatar).toHaveAccessibleName('Avatar 1, chosen');
    const offCentre = async () => {
      const { x, width } = (await avatar.boundingBox())!;
      return Math.abs(x + width / 2 - size.width / 2);
    };
    await expect.poll(offCentre).toBeLessThan(2);
  }
  await expect(about).toHaveValue('I sing');
});

test('a menu stays beside its button as the phone unfolds', async ({ app, page, backend }) => {
  backend.addPastCall('customer', 'host');
  await app.open({ as: 'customer' });
  await historyTab(page).click();
  await button(page, 'More options').click();
  await page.setViewportSize(UNFOLDED);
  const rightOf = async (selector: string) => {
    const { x, width } = (await page.locator(selector).last().boundingBox())!;
    return Math.round(x + width);
  };
  await expect
    .poll(async () => (await rightOf('[role="menu"]')) - (await rightOf('[aria-expanded="true"]')))
    .toBe(0);
});

test('a phone unfolds and turns while somebody buys coins in a call, which goes on', async ({
  app,
  page,
  backend,
  startTalking,
}) => {
  const host = await startTalking({ bookingType: BOOKING_TYPE.VIDEO });
  await button(page, 'Add Coins').click();
  await untilSheetIsUp(page);
  await packageTile(page, 100).click();

  await page.setViewportSize(UNFOLDED);
  await expect(packageTile(page, 100)).toBeChecked();
  await button(rechargeSheet(app), 'Add Coins').click();
  await expect(button(page, 'Pay')).toBeVisible();
  await page.setViewportSize(TURNED);
  await payAtGateway(page);
  await expect(page.getByText('100 coins successfully added to your wallet!')).toBeVisible();

  expect(await app.routes()).toEqual(IN_CALL);
  await expectTimeLeft([app, host], 800);
  await expectMovingPicture(page);
  expect(bookingEnds(backend)).toEqual([]);
});
