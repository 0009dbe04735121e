import type { RouteName } from '@/constants/routes';
import { expect, test } from './support/test';

/** For the screens that nobody opens without parameters. Every other route of the table needs no line here. */
const PARAMS: Partial<Record<RouteName, object>> = {
  RedirectingToRazorpayScreen: {
    selectedPackage: { id: 1, coins: 100, amount: 99, currency: 'INR' },
    source: null,
  },
};

for (const who of ['customer', 'host'] as const) {
  test(`every route opens for a ${who}`, async ({ phone }) => {
    test.slow();
    async function startAtHome() {
      phone.open({ as: who });
      await expect.poll(phone.routes).toEqual(['HomeScreen']);
      await phone.settle();
    }

    await startAtHome();
    for (const name of phone.navigation().getRootState()!.routeNames as RouteName[]) {
      phone.navigate(name, PARAMS[name]);
      expect(phone.routes()).toContain(name);
      await phone.settle();
      expect(phone.faults(), `${name} opens`).toEqual([]);

      if (phone.routes().length > 1) phone.navigation().goBack();
      await phone.settle();
      // Some screens can't be left, and some take the home with them.
      if (phone.routes().join() !== 'HomeScreen') await startAtHome();
    }
  });
}
