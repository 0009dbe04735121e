import { AxiosError } from 'axios';
import { transport } from '@/core/http/transport';
import { changePerson } from '@/core/state/person';
import { giveUpPayout } from './runningPayouts';

jest.mock('@/core/http/transport', () => ({ transport: jest.fn() }));

test('a payout is given up once, and again by whoever signs in after a logout has called that off', async () => {
  jest.useFakeTimers();
  jest.mocked(transport).mockImplementation(async (config) => {
    throw new AxiosError('Network Error', AxiosError.ERR_NETWORK, config);
  });
  const cancelsAfter = async (calls: number) => {
    jest.mocked(transport).mockClear();
    for (let call = 0; call < calls; call++) giveUpPayout(70001);
    await jest.advanceTimersByTimeAsync(0);
    return jest.mocked(transport).mock.calls.length;
  };

  expect(await cancelsAfter(2)).toBe(1);
  expect(await cancelsAfter(1)).toBe(0);
  await changePerson(async () => {});
  expect(await cancelsAfter(1)).toBe(1);
});
