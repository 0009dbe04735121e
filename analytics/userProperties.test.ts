import { renderHook } from '@testing-library/react-native';
import type { StoredUser } from '@/core/models/user';
import { GlobalProvider } from '@/core/state/GlobalContext';
import { setGlobalValues } from '@/core/state/globalValues';
import { recorder } from '@/platform/dev/recorder';
import { getGenderValueForMeta, useSetGlobalUserProperties } from './userProperties';

function push(user: object) {
  setGlobalValues({
    user: user as StoredUser,
    walletBalance: 120,
    rechargeCount: 3,
    isMicrophoneAccess: true,
  });
  renderHook(useSetGlobalUserProperties, { wrapper: GlobalProvider }).result.current();
}
const argumentOf = (method: string) => recorder.callsTo(method)[0]?.[0];
const moEngageAttributes = () => Object.fromEntries(recorder.callsTo('moEngage.setUserAttribute'));

test('each service learns the user in its own form, even when crash reporting fails', () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  recorder.answer('crashReports.setUserId', () => {
    throw new Error('broken');
  });
  push({
    access: 'secret',
    user_id: 42,
    name: 'Asha',
    mobile_no: 9876543210,
    gender: 'Female',
    country: 'IN',
    verified: true,
    verification_status: 1,
    interests: [{ name: 'Music' }, { name: 'Films' }],
    preferred_languages: [{ name: 'Hindi' }, { name: 'Tamil' }],
  });

  expect(argumentOf('firebaseAnalytics.setUserProperties')).toEqual({
    app_version: '1.0.0',
    app_version_code: '1',
    device: 'Web Browser',
    operating_system: 'Android 14',
    user_id: '42',
    avatar_id: 'null',
    is_host: 'false',
    username: 'Asha',
    mobile_number: '9876543210',
    host_interest: 'Music,Films',
    preferred_languages: 'Hindi,Tamil',
    verified: 'true',
    country: 'IN',
    verification_status: '1',
    gender: 'Female',
    video_permission: 'false',
    audio_permission: 'true',
    notification_permission: 'false',
    wallet_balance: '120',
    recharge_count: '3',
  });
  const ids = [
    'firebaseAnalytics.setUserId',
    'crashReports.setUserId',
    'meta.setUserId',
    'moEngage.setUniqueId',
    'moEngage.setContactNumber',
  ];
  expect(ids.map(argumentOf)).toEqual(['42', '42', '42', 42, '9876543210']);
  expect(moEngageAttributes()).toMatchObject({
    app_version_code: 1,
    mobile_number: '9876543210',
    host_interest: ['Music', 'Films'],
    is_host: false,
  });
  expect(argumentOf('meta.setUserData')).toEqual({
    phone: '9876543210',
    firstName: 'Asha',
    gender: 'f',
    country: 'IN',
  });
});

test('what is unknown falls back for Firebase, and is left out for MoEngage and Meta', () => {
  push({ verification_status: 0, preferred_languages: [] });

  expect(argumentOf('firebaseAnalytics.setUserProperties')).toMatchObject({
    user_id: 'unknown',
    mobile_number: 'null',
    verification_status: 'null',
    preferred_languages: 'NA',
    host_interest: '',
  });
  expect(recorder.callsTo('moEngage.setContactNumber')).toEqual([]);
  expect(
    ['mobile_number', 'verification_status', 'gender', 'avatar_id'].filter(
      (name) => name in moEngageAttributes(),
    ),
  ).toEqual([]);
  expect(argumentOf('meta.setUserData')).toStrictEqual({ firstName: 'guest', country: '' });
});

test.each([
  ['MALE', 'm'],
  ['Female', 'f'],
  ['', undefined],
])('Meta takes the gender %j as %s', (name, code) => expect(getGenderValueForMeta(name)).toBe(code));
