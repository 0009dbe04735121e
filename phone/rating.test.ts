import { expect, test } from './support/test';

test('a double tap on Submit rates the app once, and the sheet that follows leads to the store', async ({
  phone,
  backend,
}, { project }) => {
  const [store, page, opener] =
    project.name === 'ios'
      ? ['the App Store', 'https://apps.apple.com/app/', 'LinkingManager']
      : ['Google Play', 'https://play.google.com/store/apps/', 'IntentAndroid'];
  phone.open({ as: 'host' });
  await expect.poll(phone.routes).toEqual(['HomeScreen']);
  phone.navigate('AppFeedBackScreen');
  await phone.press('5 stars');
  await Promise.all([phone.press('Submit'), phone.press('Submit')]);
  const ratings = () => backend.requests('POST /feedbacks/app-rating/');
  await expect.poll(ratings).toHaveLength(1);
  await phone.find(`Rate us on ${store}`);
  expect(ratings()).toHaveLength(1);

  await phone.press(`Rate us on ${store}`);
  await expect.poll(() => backend.requests('POST /feedbacks/app-store-rating/')).toHaveLength(1);
  await expect.poll(() => phone.calls(`${opener}.openURL`)).toEqual([[expect.stringContaining(page)]]);
  await expect.poll(ratings).toHaveLength(2); // the store's button rates once more
});
