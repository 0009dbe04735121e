import { AxiosError } from 'axios';
import { WithdrawalStatus } from '@/constants/enums';
import { transport } from '@/core/http/transport';
import { changePerson } from '@/core/state/person';
import { findLostPayouts, giveUpPayout, noteOwnPayout } from './runningPayouts';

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

test('of the payouts that wait for a code, those of this phone and old ones are lost', async () => {
  await noteOwnPayout();
  const begun = (transaction_id: string, minutes: number) => ({
    transaction_id,
    initiated_at: new Date(Date.now() + minutes * 60_000).toISOString(),
    status: WithdrawalStatus.OTP_VERIFICATION_PENDING,
  });
  const history = [
    begun('another phone’s, after this one got no answer', 2),
    begun('own', 0.1),
    { ...begun('confirmed', 0), status: WithdrawalStatus.PROCESSING },
    begun('another phone’s', -5),
    begun('old', -11),
  ];
  expect(await findLostPayouts(history)).toEqual(['own', 'old']);

  await noteOwnPayout('own');
  const atOnce = begun('another phone’s, in the same minute', 0);
  expect(await findLostPayouts([atOnce, ...history])).toEqual(['own', 'old']);
});
