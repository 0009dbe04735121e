import axios from 'axios';
import { rawStore } from '@/core/storage/rawStore';
import { recorder } from '@/platform/dev/recorder';
import { getAttributionData } from './getAttributionData';
import { parseLink } from './parseLink';
import { getReferrerData } from './referrer';
import { storeConversionData } from './storedAttribution';
import { sendUserPII, sha256 } from './userPII';

const ABC_DIGEST = 'ba7816bf8f01cfea414140de5dae2223b00361a396177a9cb410ff61f20015ad';

beforeEach(() => {
  jest.spyOn(axios, 'get').mockRejectedValue(new Error('offline'));
  jest.spyOn(console, 'error').mockImplementation(() => {});
});

test.each([
  [
    'mivo://mivo/Chat?channelType=messaging&channelId=a%3Ab',
    'Chat',
    { channelType: 'messaging', channelId: 'a:b' },
  ],
  [
    'https://go.example.com/WalletScreen/offers?source=two+words#top',
    'WalletScreen/offers',
    { source: 'two words' },
  ],
  ['https://go.example.com?pid=/WalletScreen', '', { pid: '/WalletScreen' }],
  ['mivo://WalletScreen', '', {}],
  ['WalletScreen', 'WalletScreen', {}],
  ['mivo://mivo/Chat?broken=100%', 'Chat', { broken: '100%' }],
])('the link %s', (link, path, params) => expect(parseLink(link)).toEqual({ path, params }));

test.each([
  ['Facebook Ads', 'meta'],
  ['METAweb_google', 'meta'],
  ['googleadwords_int', 'google'],
  ['newsletter', 'other'],
  [undefined, 'other'],
])('the network %s counts as %s', async (media_source, source) => {
  await storeConversionData({ media_source });
  expect((await getAttributionData()).ad_source).toBe(source);
});

test('sources that fail leave their fallbacks, and the payload goes out', async () => {
  const sources = [
    'appsFlyer.getDeviceId',
    'permissions.request',
    'permissions.status',
    'installReferrer.read',
    'meta.getAnonymousId',
    'device.userAgent',
    'network.state',
    'device.disk',
  ];
  for (const source of sources) recorder.answer(source, () => Promise.reject(new Error('broken')));

  const payload = await getAttributionData();
  expect(payload).toMatchObject({
    device_mmp_id: 'browser-device',
    client_ip_address: null,
    ad_group_id: null,
    device: { appsflyer_id: null, gaid: null, gaid_limit_ad_tracking: true, user_agent: null },
    meta_capi: { anon_id: null, advertiser_tracking_enabled: 0 },
  });
  expect(new Set([...Object.values(payload.referrer), ...Object.values(payload.user)])).toEqual(
    new Set([null]),
  );
  expect([8, 13, 14].map((position) => payload.meta_capi.extinfo[position])).toEqual(['', '0', '0']);
});

test('the user goes as the stored texts, with the number hashed too', async () => {
  await Promise.all([
    rawStore.write('user_id', '42'),
    rawStore.write('name', '007'),
    rawStore.write('mobile_no', 'abc'),
  ]);
  expect((await getAttributionData()).user).toEqual({
    user_id: '42',
    username: '007',
    mobile_no: 'abc',
    mobile_no_sha256: ABC_DIGEST,
    fb_clid: null,
  });
});

test('a stored attribution that is unreadable stops the payload', async () => {
  await rawStore.write('appsflyer_attribution', '{broken');
  await expect(getAttributionData()).rejects.toThrow(SyntaxError);
});

test("the referrer's parameters are decoded, and a time of 0 is none", async () => {
  const raw = 'utm_source=google-play&utm_medium=paid%20search';
  recorder.answer('installReferrer.read', async () => ({
    installReferrer: raw,
    referrerClickTimestampSeconds: '0',
    installBeginTimestampSeconds: '1700000000',
  }));
  expect(await getReferrerData()).toMatchObject({
    raw,
    utm_source: 'google-play',
    utm_medium: 'paid search',
    gclid: null,
    click_timestamp_seconds: null,
    install_begin_timestamp_seconds: 1700000000,
  });
});

test.each([
  [' ABC ', ABC_DIGEST],
  ['  ', ''],
  [42, ''],
])('the digest of %p', async (value, digest) => expect(await sha256(value)).toBe(digest));

test('the phone number reaches Firebase alone, and only hashed', async () => {
  await sendUserPII('abc');
  await sendUserPII();
  expect(recorder.calls).toEqual([
    { name: 'firebaseAnalytics.logEvent', args: ['user_pii_match', { hashed_phone: ABC_DIGEST }] },
    { name: 'firebaseAnalytics.logEvent', args: ['user_pii_match', {}] },
  ]);
});
