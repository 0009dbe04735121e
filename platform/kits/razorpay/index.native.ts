import RazorpayCheckout from 'react-native-razorpay';
import type { Razorpay } from './contract';

export const razorpay: Razorpay = {
  // The kit hands a result to every call that still waits, also to one whose sheet never opened.
  async open(options) {
    const result = await RazorpayCheckout.open(options);
    const isOther = result.razorpay_order_id && result.razorpay_order_id !== options.order_id;
    return isOther ? Promise.reject({ description: 'Another order was paid' }) : result;
  },
};
