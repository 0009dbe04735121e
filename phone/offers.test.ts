import type { Phone } from './support/createPhone';
import { expect, test } from './support/test';

/** The colours of every gradient that React Native has understood. */
const gradients = (phone: Phone): number[][] =>
  phone
    .views('RCTView')
    .flatMap(({ props }) => props.experimental_backgroundImage ?? [])
    .map(({ colorStops }) => colorStops.map(({ color }: { color: number }) => color >>> 0));

async function dragDown(phone: Phone, name: string, distance: number) {
  const view = await phone.find(name);
  await phone.settle(); // it has been measured
  const touch = (type: string, pageY: number) => {
    const finger = { identifier: 0, target: view.tag, timestamp: performance.now(), pageX: 1, pageY };
    phone.send(view, type, {
      ...finger,
      touches: type === 'topTouchEnd' ? [] : [finger],
      changedTouches: [finger],
    });
  };
  touch('topTouchStart', 0);
  touch('topTouchMove', distance);
  touch('topTouchEnd', distance);
}

test('the modal is closed by its button, the sheet by a drag, and a sticky banner follows', async ({
  phone,
  backend,
}) => {
  backend.change('customer', { offers: { pending: true, sticky: true } });
  phone.open({ as: 'customer' });
  await phone.find(/^00h : \d\dm : \d\ds left$/);
  expect(gradients(phone)).toContainEqual([0xfff87735, 0x54632800]);
  await phone.press('Close offer');

  await dragDown(phone, 'Talk longer', 200);
  await expect.poll(() => phone.shows('Talk longer')).toBe(false);

  phone.send(await phone.find('feed'), 'topScroll', {
    contentOffset: { x: 0, y: 200 },
    contentSize: { width: 390, height: 5000 },
    layoutMeasurement: { width: 390, height: 780 },
  });
  await phone.find(/^00h : \d\dm : \d\ds$/);
  await expect
    .poll(() => phone.events('viewed_discount_sticky_bottom_banner'))
    .toMatchObject([{ offer_id: 32 }]);
});

test('a double tap on a wallet banner counts once', async ({ phone, backend }) => {
  backend.hang('POST /payments/orders/order/');
  phone.open({ as: 'customer' });
  await phone.press('Wallet: 240 coins');
  await phone.find('Night saver');
  await Promise.all([phone.press('Night saver'), phone.press('Night saver')]);

  await expect.poll(phone.routes).toEqual(['HomeScreen', 'RedirectingToRazorpayScreen']);
  await expect.poll(() => backend.requests('POST /payments/orders/order/')).toHaveLength(1);
  expect(phone.events('tap_add_coins_cta')).toMatchObject([{ offer_id: 41, position_number: 1 }]);
});

test("version 1's wallet banners are drawn", async ({ phone, backend }) => {
  backend.change('customer', { offers: { version: 'v1' } });
  phone.open({ as: 'customer' });
  await phone.press('Wallet: 240 coins');
  await expect.poll(() => gradients(phone)).toContainEqual([0x1affffff, 0x80ffffff, 0x1affffff]);
});
