import RazorpayCheckout from 'react-native-razorpay';
import type { RazorpayOptions } from './contract';
import { razorpay } from './index.native';

jest.mock('react-native-razorpay', () => ({ __esModule: true, default: { open: jest.fn() } }));

test.each(['o1', 'o2'])(
  'of two sheets, of which one came late, only %s hears that it was paid',
  async (paid) => {
    const receipt = { razorpay_order_id: paid, razorpay_payment_id: 'p', razorpay_signature: 's' };
    jest.mocked(RazorpayCheckout).open.mockResolvedValue(receipt);
    const calls = ['o1', 'o2'].map((order_id) => razorpay.open({ order_id } as RazorpayOptions));
    const results = await Promise.allSettled(calls);
    expect(results.map(({ status }) => status === 'fulfilled')).toEqual([paid === 'o1', paid === 'o2']);
  },
);
