import { transport } from '@/core/http/transport';
import { getInCallRechargePackages } from './packages';

jest.mock('@/core/http/transport', () => ({ transport: jest.fn() }));

test('a call’s packages are asked for by its booking, and what can’t be sold is dropped', async () => {
  const sent = {
    packages: [null, { id: 3, coins: '100', default: true }, { id: 4, duration_info: '9 min' }, { id: 5 }],
  };
  jest
    .mocked(transport)
    .mockImplementation(async (config) => ({ status: 200, statusText: '', headers: {}, config, data: sent }));

  expect(await getInCallRechargePackages(77)).toEqual([
    { id: 3, coins: 100, currency: '', default: true },
    { id: 4, coins: 0, currency: '', default: false, duration_info: '9 min' },
  ]);
  expect(jest.mocked(transport).mock.calls).toMatchObject([
    [{ url: '/wallets/recharge-packages/in-call/', params: { booking_id: 77 } }],
  ]);
});
