import { keyValueStore, protectedStore } from '@/platform/kits/keyValueStore';
import type { UserProfile } from '../models/user';
import { rawStore } from './rawStore';
import { fetchData, fetchMultipleData, saveData } from './storage';
import { saveUserData, watchProfile } from './userData';

afterEach(() => jest.restoreAllMocks());

test.each([
  [false, false],
  [{ a: [1] }, { a: [1] }],
  ['2024-05-01', '2024-05-01'],
  ['123', 123],
  ['12e3', '12e3'],
  ['', null],
  [null, 'before'],
  [undefined, 'before'],
])('%j reads back as %j', async (written, read) => {
  await saveData('key', 'before');
  await saveData('key', written);
  expect(await fetchData('key')).toEqual(read);
});

test('a failing store reads as empty', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  jest.spyOn(keyValueStore, 'getMany').mockRejectedValue(new Error('Disk full'));
  expect(await fetchData('name')).toBeNull();
  expect(await fetchMultipleData(['name'])).toEqual({});
});

test('credentials are kept apart, yet listed and cleared like the rest', async () => {
  await saveData('access', 'secret');
  await saveData('chat_token', '');
  await saveData('name', 'Asha');
  expect(await keyValueStore.keys()).toEqual(['name']);
  expect(await rawStore.keys()).toEqual(['name', 'access', 'chat_token']);

  await rawStore.clear();
  expect(localStorage).toHaveLength(0);
});

test('a credential left in the plain store moves, and all its readers get it', async () => {
  await keyValueStore.set('refresh', 'secret');
  expect(await Promise.all([fetchData('refresh'), fetchData('refresh')])).toEqual(['secret', 'secret']);
  expect(await protectedStore.get('refresh')).toBe('secret');
  expect(await keyValueStore.keys()).toEqual([]);
});

describe('saveUserData', () => {
  const profile = (fields: object) => ({ id: 7, gender: null, ...fields }) as UserProfile;

  test('an update leaves the tokens, and what it lacks or has in another form', async () => {
    const jwt = { access: 'a', refresh: 'r' };
    await saveUserData(profile({ gender: '0', user_type: 2, dob: '1990-01-02', is_host: true, jwt }));
    await saveUserData(profile({ name: 'Asha', user_type: 0, dob: '', id: {}, is_host: 'odd' }));
    const names = ['id', 'is_host', 'access', 'gender', 'date_of_birth', 'name', 'is_therapist', 'interests'];
    expect(await fetchMultipleData(names)).toEqual({
      id: 7,
      is_host: true,
      access: 'a',
      gender: 'Male',
      date_of_birth: '1990-01-02',
      name: 'Asha',
      is_therapist: false,
      interests: [],
    });
  });

  test.each([
    ['lacks them', {}],
    ['has them in another form', { interests: {}, preferred_languages: 'Hindi', user_type: null }],
  ])('choices stay when a record %s', async (_, odd) => {
    const chosen = {
      interests: [{ id: 3, name: 'Family' }],
      preferred_languages: [{ id: 1, name: 'Hindi' }],
      acknowledged_community_guidelines: true,
    };
    await saveUserData(profile({ ...chosen, user_type: 2 }));
    await saveUserData(profile(odd));
    expect(await fetchMultipleData([...Object.keys(chosen), 'is_therapist'])).toEqual({
      ...chosen,
      is_therapist: true,
    });
  });

  test.each([undefined, 2])('the gender %j is left out, and the rest stored', async (gender) => {
    await saveUserData(profile({ gender, name: 'Asha' }));
    expect(await fetchMultipleData(['gender', 'name'])).toEqual({ gender: null, name: 'Asha' });
  });

  test.each([
    ['an answer without a profile', {}],
    ['somebody else’s profile', { id: 8, gender: 1, name: 'Priya' }],
  ])('%s changes nothing', async (_, answer) => {
    await saveUserData(profile({ name: 'Asha', interests: [{ id: 3, name: 'Family' }] }));
    await expect(saveUserData(answer as UserProfile)).rejects.toThrow('profile');
    expect(await fetchMultipleData(['id', 'name', 'interests'])).toEqual({
      id: 7,
      name: 'Asha',
      interests: [{ id: 3, name: 'Family' }],
    });
  });

  const before = { name: 'Asha', description: 'Hello', acknowledged_community_guidelines: false };
  const agreement = { ...before, acknowledged_community_guidelines: true };
  const rename = { ...before, name: 'Moon' };
  const nextRename = { ...before, name: 'Star' };

  test.each([[[0, 1, 2]], [[0, 2, 1]], [[1, 2, 0]], [[2, 1, 0]]])(
    'answers in the order %j take nothing back',
    async (order) => {
      await saveUserData(profile(before));
      const answers = [agreement, rename, nextRename].map((fields) => ({ fields, watch: watchProfile() }));
      for (const at of order) await saveUserData(profile(answers[at]!.fields), answers[at]!.watch);
      expect(await fetchMultipleData(Object.keys(before))).toEqual({ ...agreement, name: 'Star' });
    },
  );
});
