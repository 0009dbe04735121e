import { AnnounceBannerActionTypes } from '@/constants/enums';
import { recorder } from '@/platform/dev/recorder';
import { handleAction } from './actions';
import { transformAnnouncementBanner } from './announcement';

const { ExternalLink, InternalDeeplink, OpenAppSettings, DisableBatterySaver } = AnnounceBannerActionTypes;
const page = 'https://example.com/news';

async function press(raw: object) {
  const removed: unknown[] = [];
  await handleAction(transformAnnouncementBanner([{ id: 5, ...raw }])[0]!, (id) => removed.push(id));
  return { opened: recorder.calls.map(({ name }) => name).filter((name) => name.includes('.open')), removed };
}

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(console, 'error').mockImplementation();
  for (const name of ['open', 'openInApp', 'openAppSettings']) recorder.answer(`links.${name}`, () => {});
  recorder.answer('links.hasInAppBrowser', () => true);
});

test.each([
  [{ action: { value: page } }, ['links.open'], []],
  [{ action: { type: ExternalLink, value: page }, inapp_webview: true }, ['links.openInApp'], []],
  [{ action: { type: InternalDeeplink, value: 'mivo://WalletScreen' } }, ['links.open'], []],
  [{ action: { type: OpenAppSettings } }, ['links.openAppSettings'], []],
  [{ action: { type: DisableBatterySaver } }, ['batteryOptimization.openSettings'], [5]],
  [{ action: { type: ExternalLink, value: 'javascript:alert(1)' } }, [], []],
  [{ action: { type: 7, value: page } }, [], []],
  [{}, [], []],
])('a press on %j opens %j', async (raw, opened, removed) => {
  expect(await press(raw)).toEqual({ opened, removed });
});

test('battery advice stays when the settings fail to open', async () => {
  recorder.answer('batteryOptimization.openSettings', () => Promise.reject(new Error('No such page')));
  expect((await press({ action: { type: DisableBatterySaver } })).removed).toEqual([]);
});

test('an answer that is no list holds no announcements', () => {
  expect(transformAnnouncementBanner({ results: [{ id: 1 }] })).toEqual([]);
});
