import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PaidAnimation } from '@/assets/animations/paid';
import { OrderStatus } from '@/constants/enums';
import { Strings } from '@/constants/strings';
import { Lottie } from '@/platform/views/Lottie';
import { InfoBar } from '@/ui/snackbar/InfoBar';
import { FAILURE_LOOK, SUCCESS_LOOK } from '@/ui/snackbar/notice';
import type { WalletParams } from '../routes';

interface OrderStatusAnimationProps extends Omit<WalletParams, 'source' | 'bookingData'> {
  onAnimationFinish: () => void;
}

/** Tells how the order ended, over the wallet. Taps go through it. */
export function OrderStatusAnimation({
  orderStatus,
  coinsCredited,
  orderDisplayMessage,
  onAnimationFinish,
}: OrderStatusAnimationProps) {
  // Where animations are switched off, this one ends at once. The bar must stay until it has been read.
  const [hasPlayed, setPlayed] = useState(false);
  const [isBarGone, setBarGone] = useState(false);
  const finish = useEffectEvent(onAnimationFinish);
  useEffect(() => {
    if (hasPlayed && isBarGone) finish();
  }, [hasPlayed, isBarGone]);

  const isPaid = orderStatus === OrderStatus.PAID;
  if (!isPaid && orderStatus !== OrderStatus.Failed) return null;

  const [Icon, iconColor, backgroundColor] = isPaid ? SUCCESS_LOOK : FAILURE_LOOK;
  const message = isPaid
    ? Strings.COINS_ADDED(coinsCredited ?? 0)
    : orderDisplayMessage || 'Your order failed. Please try again';
  return (
    <View style={styles.layer}>
      {isPaid && !hasPlayed && (
        <Lottie
          source={PaidAnimation}
          contentFit="cover"
          style={StyleSheet.absoluteFill}
          onFinish={() => setPlayed(true)}
        />
      )}
      <InfoBar
        isVisible
        onDismiss={() => setBarGone(true)}
        {...{ message, Icon, iconColor, backgroundColor }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ layer: { position: 'absolute', inset: 0, pointerEvents: 'none' } });
