import { renderHook, waitFor } from '@testing-library/react-native';
import { isRefusal } from '@/core/errors';
import { apiClient } from '@/core/http/apiClient';
import { plainClient } from '@/core/http/createClient';
import { rawStore } from '@/core/storage/rawStore';
import { fetchData, saveData } from '@/core/storage/storage';
import { recorder } from '@/platform/dev/recorder';
import { authApiService, type LoginRequest } from './authApiService';
import { countries, defaultCountry } from './countries';
import { geoLocationAnalytics } from './geoLocation';
import { useLocation } from './useLocation';

const countryOf = (code: string) => countries.find(({ cca2 }) => cca2 === code)!;
const number = { mobile: '9876543210', selectedCountry: defaultCountry };
const nepal = { selectedCountry: countryOf('NP'), verificationId: 'v1' };
const grant = { authorization_code: 'code', code_verifier: 'verifier', geo_location_data: {} };

const logIn = (more?: Partial<LoginRequest>) =>
  authApiService.loginUser({
    ...number,
    otp: '123456',
    verificationId: null,
    firebaseUserToken: null,
    ...more,
  });

function serverAnswers(profile: object = {}) {
  const data = { id: 7, gender: 0, jwt: { access: 'a', refresh: 'r' }, ...profile };
  const post = jest.spyOn(apiClient, 'post').mockResolvedValue({ data });
  return { sentBody: () => JSON.parse(JSON.stringify(post.mock.lastCall?.[1])) };
}

beforeEach(() => {
  jest.restoreAllMocks();
  jest.spyOn(console, 'error').mockImplementation();
  jest.spyOn(console, 'info').mockImplementation();
});

test.each([
  [{ gender: null, preferred_languages: [{ id: 1 }] }, 'GenderSelectionScreen'],
  [{ gender: 0, preferred_languages: [] }, 'HomeScreen'],
  [{ gender: 1, preferred_languages: null }, 'LanguageSelectionScreen'],
  [{ gender: undefined, preferred_languages: [] }, 'HomeScreen'],
  [{ gender: 2, preferred_languages: [] }, 'HomeScreen'],
])('a login that answers %j starts at %s', async (profile, route) => {
  serverAnswers(profile);
  await logIn();
  expect(await fetchData('initial_route_name')).toBe(route);
  expect(recorder.callsTo('appsFlyer.setCustomerUserId')).toEqual([['7']]);
});

test.each([
  ['no id', { id: undefined }],
  ['no access token', { jwt: { refresh: 'r' } }],
])('a login with %s fails and stores nothing', async (_, profile) => {
  serverAnswers(profile);
  for (const login of [logIn(), authApiService.loginTrueCallerUser(grant)])
    await expect(login).rejects.toThrow('no id or no token');
  expect(await rawStore.keys()).toEqual([]);
  expect(recorder.callsTo('appsFlyer.setCustomerUserId')).toEqual([]);
});

test.each([
  ['our own code', {}, 'fresh', { otp: '123456' }],
  ['a Firebase code', nepal, 'fresh', { firebase_id_token: 'fresh' }],
  ['a Firebase code that signs nobody in', nepal, null, { otp: '123456' }],
  ['a token in hand', { ...nepal, firebaseUserToken: 'held' }, 'fresh', { firebase_id_token: 'held' }],
])('the proof sent for %s', async (_, request, token, proof) => {
  const { sentBody } = serverAnswers();
  recorder.answer('phoneAuth.signInWithCode', async () => {});
  recorder.answer('phoneAuth.idToken', async () => token);
  await logIn(request);
  const { otp, firebase_id_token } = sentBody();
  expect({ otp, firebase_id_token }).toEqual(proof);
});

test.each([
  [undefined, { af_campaign: 'stored' }],
  [{}, {}],
])('given the campaign %j, %j is sent, and no empty advertising id', async (given, sent) => {
  const { sentBody } = serverAnswers();
  recorder.answer('permissions.request', async () => 'denied');
  await saveData('appsflyer_query_params', { af_campaign: 'stored' });
  await logIn({ appsflyer_parameters: given });
  expect(sentBody().appsflyer_parameters).toEqual(sent);
  expect(sentBody()).not.toHaveProperty('advertising_id');
});

test('two logins side by side clean up after the last person once', async () => {
  serverAnswers();
  await saveData('id', 3);
  await Promise.all([logIn(), logIn()]);
  expect(recorder.callsTo('phoneAuth.signOut')).toHaveLength(1);
  expect(await fetchData('access')).toBe('a');
});

const failure = (status?: number) => Object.assign(new Error('No'), status && { response: { status } });

test.each<[string, boolean, Error, boolean?, object?]>([
  ['the answer is lost', true, failure()],
  ['the server breaks down', false, failure(500)],
  ['the server refuses', false, failure(429)],
  ['there is no network to begin with', false, failure(), false],
  ['Firebase fails, without whose answer no code could be checked', false, failure(), true, nepal],
])('when %s, the code may come and be of use: %s', async (_, mayCome, error, isConnected = true, to = {}) => {
  jest.spyOn(apiClient, 'post').mockRejectedValue(error);
  recorder.answer('phoneAuth.startSignIn', () => Promise.reject(error));
  recorder.answer('network.state', async () => ({ isConnected }));
  for (const send of [authApiService.sendOtpToUser, authApiService.resendOTP])
    expect(await send({ ...number, ...to }).catch(isRefusal)).toBe(!mayCome);
});

test.each([
  ['auth/invalid-verification-code', true],
  ['auth/network-request-failed', false],
])('Firebase’s %s says that the code is wrong: %s', async (code, isRefused) => {
  recorder.answer('phoneAuth.signInWithCode', () => Promise.reject(Object.assign(new Error('No'), { code })));
  expect(await logIn(nepal).catch(isRefusal)).toBe(isRefused);
});

test('a refusal that quotes the number and the code is logged without them', async () => {
  const message = '123456 is not the code of +91 98765-43210, 2 tries left';
  jest.spyOn(apiClient, 'post').mockRejectedValue({ response: { status: 400, data: { message } } });
  expect(await logIn().catch(isRefusal)).toBe(true);
  expect(recorder.callsTo('crashReports.log')).toEqual([
    ['API Error: *** is not the code of +***, 2 tries left'],
  ]);
});

test('the location keeps what the phone knows when both look-ups fail', async () => {
  jest.spyOn(plainClient, 'get').mockRejectedValue(new Error('timeout'));
  recorder.answer('network.state', () => Promise.reject(new Error('Down')));
  recorder.answer('device.locale', () => ({ region: 'IN', timeZone: '' }));
  const { result } = renderHook(() => useLocation().geoLocationData);
  expect(geoLocationAnalytics(result.current)).toEqual({});

  await waitFor(() => expect(Object.keys(result.current)).toEqual(['phone_config']));
  expect(geoLocationAnalytics(result.current)).toEqual({
    phone_config_ip_address: 'NA',
    phone_config_region: 'IN',
    phone_config_timezone: 'NA',
  });
  expect(recorder.callsTo('permissions.request')).toEqual([]);
});
