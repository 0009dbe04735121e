import RazorpayCheckout from 'react-native-razorpay';
import type { Razorpay } from './contract';

export const razorpay: Razorpay = {
  open: (options) => RazorpayCheckout.open(options),
};
