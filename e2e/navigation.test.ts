import { VERIFICATION_STATUS } from '@/constants/enums';
import { expect, test } from './support/test';

test('back leaves a pushed screen; on the home it warns first and then leaves the app', async ({
  app,
  page,
}) => {
  await app.open({ as: 'customer' });
  await app.navigate('WalletScreen');
  await app.navigate('DiamondInfoScreen');
  await app.pressBack();
  await expect.poll(app.routes).toEqual(['HomeScreen', 'WalletScreen']);
  await page.keyboard.press('Escape');
  await expect.poll(app.routes).toEqual(['HomeScreen']);
  await expect.poll(() => app.events('tap_back')).toHaveLength(2);

  await page.clock.setFixedTime(Date.now());
  await app.pressBack();
  await expect(page.getByText('Press back again to exit')).toBeVisible();
  await page.clock.setFixedTime(Date.now() + 2000);
  await app.pressBack();
  await expect.poll(() => app.calls('dialogs.toast')).toHaveLength(2);

  await app.pressBack();
  await expect(page).toHaveURL('about:blank');
});

test('with nothing behind it, back leads home, but only for a verified person', async ({ app, page }) => {
  const alone = { initial_route_name: 'DiamondInfoScreen' };
  await app.open({ as: 'customer', storage: alone });
  await expect.poll(app.routes).toEqual(['DiamondInfoScreen']);
  await app.pressBack();
  await expect.poll(async () => (await app.routes()).at(-1)).toBe('HomeScreen');

  await app.open({
    as: 'customer',
    storage: { ...alone, verification_status: VERIFICATION_STATUS.IN_PROGRESS },
  });
  await expect.poll(app.routes).toEqual(['DiamondInfoScreen']);
  await app.pressBack();
  await expect(page.getByText('Press back again to exit')).toBeVisible();
});

test('going to an open screen returns to it, and the home is guarded against capture only while in front', async ({
  app,
  page,
}) => {
  const lastCaptureRequest = () =>
    page.evaluate(() => recorder.calls.findLast(({ name }) => name.endsWith('Capture'))?.name);
  await app.open({ as: 'customer' });
  await expect.poll(lastCaptureRequest).toBe('screen.preventCapture');

  await app.navigate('WalletScreen');
  await expect.poll(lastCaptureRequest).toBe('screen.allowCapture');

  await app.navigate('HomeScreen');
  await expect.poll(app.routes).toEqual(['HomeScreen']);
  await expect.poll(lastCaptureRequest).toBe('screen.preventCapture');
});

test('the sheet route draws what it is given over the screen below, and survives nonsense', async ({
  app,
  page,
}) => {
  await app.open({ as: 'customer' });
  await app.navigate('BottomSheet', { children: 'no function' });
  await app.pressBack();
  await app.navigate('Gallery');
  await page.evaluate(() =>
    devTools.navigationRef.navigate('BottomSheet', { children: () => 'Pick a gift' }),
  );

  await expect(page.getByText('Pick a gift')).toBeVisible();
  await expect(page.locator('input').first()).toBeVisible();
  expect(await app.calls('crashReports.recordError')).toEqual([]);
});
