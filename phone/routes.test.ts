import type { RouteName } from '@/constants/routes';
import { transformTherapistCardItem } from '@/features/therapy/therapistRecords';
import { routeParams } from './routeParams';
import { expect, test } from './support/test';

for (const who of ['customer', 'host'] as const) {
  test(`every route opens for a ${who}`, async ({ phone, backend }) => {
    test.slow();
    async function startAtHome() {
      phone.open({ as: who });
      await expect.poll(phone.routes).toEqual(['HomeScreen']);
      await phone.settle();
    }

    const headers = { 'JWT-AUTHORIZATION': `Bearer ${backend.signIn('customer').access}` };
    const feed = await (await fetch(`${backend.url}/mivo/experts/feed/`, { headers })).json();
    const params = routeParams(feed.results[0]);

    await startAtHome();
    for (const name of phone.navigation().getRootState()!.routeNames as RouteName[]) {
      phone.navigate(name, params[name]);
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

test('with whom people talk, and what they suffer from, is in no screenshot', async ({ phone }) => {
  const isCaptureAllowed = () =>
    phone.callNames().findLast((name) => /^ExpoScreenCapture\.(allow|prevent)ScreenCapture$/.test(name)) ===
    'ExpoScreenCapture.allowScreenCapture';
  phone.open({ as: 'inTherapy' });
  await expect.poll(phone.routes).toEqual(['HomeScreen']);
  phone.navigate('WalletScreen');
  await expect.poll(isCaptureAllowed).toBe(true);

  const therapist = transformTherapistCardItem({ id: 906, name: 'Dr Sharma' });
  for (const [name, params] of [
    ['TherapistQuestionnaire'],
    ['TherapistDetailScreen', { therapist }],
    ['CallSupportScreen'],
    ['ChatSupportScreen'],
    ['TransactionsScreen'],
    ['OtherIssueScreen'],
  ] as const) {
    phone.navigate(name, params);
    await expect.poll(isCaptureAllowed, name).toBe(false);
    phone.navigation().goBack();
    await expect.poll(isCaptureAllowed, `back from ${name}`).toBe(true);
  }
});
