/** The package declares no types. */
declare module 'react-native-razorpay' {
  const RazorpayCheckout: import('./contract').Razorpay;
  export default RazorpayCheckout;
}
