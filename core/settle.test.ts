import { AxiosError, CanceledError, type AxiosResponse } from 'axios';
import { orLook, settle } from './settle';

const answered = (status: number) =>
  new AxiosError('Refused', undefined, undefined, undefined, { status } as AxiosResponse);
const lost = new AxiosError('Network Error', AxiosError.ERR_NETWORK);

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'error').mockImplementation();
});

test.each<[string, () => Promise<unknown>, string[]]>([
  ['an answer', async () => 'coins', ['done']],
  ['a refusal', () => Promise.reject(answered(409)), ['refused']],
  ['no answer', () => Promise.reject(lost), ['unknown']],
  ['a server in trouble', () => Promise.reject(answered(502)), ['unknown']],
  ['a login that can’t be renewed', () => Promise.reject(answered(401)), ['unknown']],
  ['a change of person', () => Promise.reject(new CanceledError()), []],
])('%s', async (_, change, expected) => {
  const ends: string[] = [];
  const note = (end: string) => () => ends.push(end);
  await settle(change(), { done: note('done'), refused: note('refused'), unknown: note('unknown') });
  expect(ends).toEqual(expected);
});

test.each<[string, AxiosError, (() => Promise<string | undefined>)[], unknown]>([
  ['finds it', lost, [async () => 'stored'], 'stored'],
  ['finds it once the network is back', lost, [() => Promise.reject(lost), async () => 'stored'], 'stored'],
  ['is put off', lost, [() => Promise.reject(answered(429)), async () => 'stored'], 'stored'],
  ['finds nothing', lost, [async () => undefined], lost],
  ['can’t ask', lost, Array(9).fill(() => Promise.reject(lost)), lost],
  ['never gets an answer', lost, [() => new Promise(() => {})], lost],
])('a lost answer: the look %s', async (_, failure, looks, expected) => {
  const outcome = orLook(Promise.reject(failure), () => looks.shift()!()).catch((error: unknown) => error);
  await jest.advanceTimersByTimeAsync(11_000);
  expect(await outcome).toBe(expected);
});

test('a look that finds the login ended leaves nothing to say', async () => {
  const ended = new CanceledError('The login has ended');
  await expect(orLook(Promise.reject(lost), () => Promise.reject(ended))).rejects.toBe(ended);
});

test('a refusal needs no look', async () => {
  const look = jest.fn();
  await expect(orLook(Promise.reject(answered(400)), look)).rejects.toMatchObject({
    response: { status: 400 },
  });
  expect(look).not.toHaveBeenCalled();
});
