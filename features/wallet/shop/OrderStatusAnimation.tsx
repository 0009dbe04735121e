import { StyleSheet, View } from 'react-native';
import { PaidAnimation } from '@/assets/animations/paid';
import { OrderStatus } from '@/constants/enums';
import { Strings } from '@/constants/strings';
import { Lottie } from '@/platform/views/Lottie';
import { InfoBar } from '@/ui/snackbar/InfoBar';
import { ABOVE_BOTTOM_BUTTON, FAILURE_LOOK, SUCCESS_LOOK } from '@/ui/snackbar/notice';
import type { WalletParams } from '../routes';

interface OrderStatusAnimationProps extends Pick<
  WalletParams,
  'orderStatus' | 'coinsCredited' | 'orderDisplayMessage'
> {
  onAnimationFinish: () => void;
}

/** Tells how the order ended, over the wallet. Taps go through it. */
export function OrderStatusAnimation({
  orderStatus,
  coinsCredited,
  orderDisplayMessage,
  onAnimationFinish,
}: OrderStatusAnimationProps) {
  const isPaid = orderStatus === OrderStatus.PAID;
  if (!isPaid && orderStatus !== OrderStatus.Failed) return null;

  const [Icon, iconColor, backgroundColor] = isPaid ? SUCCESS_LOOK : FAILURE_LOOK;
  const message = isPaid
    ? Strings.COINS_ADDED(coinsCredited ?? 0)
    : orderDisplayMessage || Strings.ORDER_FAILED;
  return (
    <View style={styles.layer}>
      {isPaid && (
        <Lottie
          source={PaidAnimation}
          contentFit="cover"
          style={StyleSheet.absoluteFill}
          onFinish={onAnimationFinish}
        />
      )}
      <InfoBar
        isVisible
        offsetBottom={ABOVE_BOTTOM_BUTTON}
        {...{ message, Icon, iconColor, backgroundColor }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ layer: { position: 'absolute', inset: 0, pointerEvents: 'none' } });
