import type { AxiosResponse } from 'axios';
import { isCancellation } from '@/core/errors';
import type { Request } from '@/core/http/requestOptions';
import { transport } from '@/core/http/transport';
import { globalValues, resetAllGlobalState } from '@/core/state/globalValues';
import { fetchData, saveData } from '@/core/storage/storage';
import { tavunLogOut } from '../session/logOut';
import type { UserDetails } from '../session/ownProfile';
import { updateUserDetails } from './updateUserDetails';

jest.mock('@/core/http/transport', () => ({ transport: jest.fn() }));

const kept = {
  id: 2,
  gender: 0,
  name: 'Ravi',
  description: null,
  interests: [{ id: 3, name: 'Family' }, { id: 8 }],
  profile_pic: 'https://pictures/1',
};

/** The server keeps that record, whatever becomes of the update. */
function serverAnswers(update: (config: Request) => Promise<Partial<AxiosResponse>>) {
  jest.mocked(transport).mockImplementation(async (config) => {
    const answer = config.method === 'get' ? { data: kept } : await update(config as Request);
    return { status: 200, statusText: '', headers: {}, config, data: kept, ...answer };
  });
}

beforeEach(async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  resetAllGlobalState();
  await saveData('access', 'token');
  await saveData('id', 2);
  await saveData('name', 'Arjun');
});

test('an update stores the answer, and the app follows', async () => {
  serverAnswers(async () => ({}));
  await updateUserDetails({ name: 'Ravi' });
  expect(globalValues.getState().user?.name).toBe('Ravi');
});

test('it stores nothing of an answer that comes after a logout', async () => {
  serverAnswers(() => tavunLogOut().then(() => ({})));
  expect(await updateUserDetails({ name: 'Ravi' }).catch(isCancellation)).toBe(true);
  expect([await fetchData('id'), await fetchData('name')]).toEqual([null, null]);
});

const lost = new Error('Lost');

test.each<[string, UserDetails, boolean]>([
  ['the name', { name: 'Ravi' }, true],
  ['another name', { name: 'Rohan' }, false],
  ['a cleared text', { description: '' }, true],
  ['the interests in another order', { interests: [8, 3] }, true],
  ['an interest less', { interests: [3] }, false],
  ['the gender, and its picture at another address', { gender: 0, profile_pic: 'https://old/1' }, true],
])('without an answer, the server’s record tells whether it has %s', async (_, details, isDone) => {
  serverAnswers(() => Promise.reject(lost));
  expect(await updateUserDetails(details).catch(() => null)).toEqual(isDone ? kept : null);
  expect(await fetchData('name')).toBe(isDone ? 'Ravi' : 'Arjun');
});
