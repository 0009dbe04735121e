import { Image } from 'react-native';

export const PaymentMethodIcon = ({ isFaint = false }: { isFaint?: boolean }) => (
  <Image
    aria-hidden
    source={require('@/assets/images/payment-method.png')}
    style={{ width: 40, height: 40, opacity: isFaint ? 0.5 : 1 }}
  />
);
