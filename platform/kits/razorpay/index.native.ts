import RazorpayCheckout from 'react-native-razorpay';
import type { Razorpay } from './contract';

let openings = 0;

export const razorpay: Razorpay = {
  // The kit hands a result to every call that still waits, also to one whose sheet never opened.
  async open(options) {
    const opening = ++openings;
    const result = await RazorpayCheckout.open(options);
    return opening === openings ? result : Promise.reject({ description: 'A later payment took its place' });
  },
};
