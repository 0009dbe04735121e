import { gatewayPage } from '../gatewayPage';
import { recorded } from '../recorded';
import type { Razorpay } from './contract';

export const razorpay = recorded<Razorpay>('razorpay', {
  async open({ order_id }) {
    const end = await gatewayPage.show('Razorpay', order_id);
    if (!('receipt' in end)) return Promise.reject({ code: 0, description: end.outcome });
    const { payment_id, signature } = end.receipt;
    return { razorpay_order_id: order_id, razorpay_payment_id: payment_id, razorpay_signature: signature };
  },
});
