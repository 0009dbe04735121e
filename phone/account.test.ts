import { expect, test } from './support/test';

test('a warning is acknowledged, and the account deleted', async ({ phone, backend }) => {
  backend.discipline('customer', 'warning');
  phone.open({ as: 'customer' });
  await phone.press('Got it');
  await expect.poll(() => backend.person('customer').startUp.screen_config).toBeNull();

  phone.navigate('AccountSettingScreen');
  await phone.press('Delete Account');
  await phone.press('Something else');
  await phone.type('Tell us about your issue', 'Moving abroad');
  await phone.find('13/250');
  await phone.press('Delete Account');
  await phone.find('Are you sure you want to delete your profile?');
  await Promise.all([phone.press('Delete Account'), phone.press('Delete Account')]);

  await expect.poll(phone.routes).toEqual(['LoginScreen']);
  expect(backend.requests('DELETE /users/account/delete/')).toMatchObject([
    { status: 200, body: { reasons: [1], description: 'Moving abroad' } },
  ]);
});

test('a ban can’t be swiped away @ios', async ({ phone, backend }) => {
  backend.discipline('customer', 'ban', 3600);
  phone.open({ as: 'customer' });
  await phone.find('Your account is suspended');
  const [screen] = phone.views('RNSModalScreen');
  expect(screen?.props).toMatchObject({ gestureEnabled: false });
});
