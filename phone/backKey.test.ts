import { expect, test } from './support/test';

test('the back key closes a screen and logs it; at home it leaves at the second press @android', async ({
  phone,
}) => {
  phone.open({ as: 'customer' });
  await phone.find('host-card');
  phone.navigate('EditProfileScreen');
  await phone.settle();

  phone.pressBack();
  await expect.poll(phone.routes).toEqual(['HomeScreen']);
  await expect.poll(() => phone.events('tap_back')).toHaveLength(1);

  phone.pressBack();
  phone.pressBack();
  await expect.poll(() => phone.calls('DeviceEventManager.invokeDefaultBackPressHandler')).toHaveLength(1);
  expect(phone.calls('ToastAndroid.show').map(([text]) => text)).toEqual(['Press back again to exit']);
});
