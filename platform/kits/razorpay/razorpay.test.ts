import RazorpayCheckout from 'react-native-razorpay';
import type { RazorpayOptions } from './contract';
import { razorpay } from './index.native';

jest.mock('react-native-razorpay', () => ({ __esModule: true, default: { open: jest.fn() } }));

test('a sheet’s result does not also go to an earlier call whose sheet never opened', async () => {
  const receipt = { razorpay_order_id: 'o2', razorpay_payment_id: 'p', razorpay_signature: 's' };
  jest.mocked(RazorpayCheckout).open.mockResolvedValue(receipt);
  const calls = ['o1', 'o2'].map((order_id) => razorpay.open({ order_id } as RazorpayOptions));
  expect(await Promise.allSettled(calls)).toMatchObject([{ status: 'rejected' }, { value: receipt }]);
});
