import { IssueType } from '@/constants/enums';
import { expect, test } from './support/test';

const OPEN_URL = { android: 'IntentAndroid.openURL', ios: 'LinkingManager.openURL' };

test('an answer is drawn with native texts, and its link opens outside', async ({ phone, os }) => {
  phone.open({ as: 'customer' });
  await expect.poll(phone.routes).toEqual(['HomeScreen']);
  phone.navigate('QuickHelpOptionScreen', {
    type: IssueType.STATIC,
    description: '<p><a href="https://example.com/rules">The rules</a></p><script>stop()</script>',
  });
  await phone.press('The rules');
  await expect.poll(() => phone.calls(OPEN_URL[os])).toEqual([['https://example.com/rules']]);
  expect(phone.texts()).not.toContain('stop()');
});

test('a video plays over the whole screen, and a broken one says so', async ({ phone }) => {
  phone.open({ as: 'customer' });
  await expect.poll(phone.routes).toEqual(['HomeScreen']);
  phone.navigate('VideoPlayerScreen', { videoData: 'https://example.com/film.mp4' });
  await phone.press('Close');
  await expect.poll(phone.routes).toEqual(['HomeScreen']);

  phone.navigate('VideoPlayerScreen', { videoData: 'https://example.com/broken' });
  await phone.find("This video can't be played");
});
