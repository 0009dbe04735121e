import { Image, StyleSheet, View } from 'react-native';
import { CallConnectingAnimation } from '@/assets/animations/callConnecting';
import { colors } from '@/constants/colors';
import { useIsTablet } from '@/libs/ui-kit/column';
import { Lottie } from '@/platform/views/Lottie';

/** Rings that spread from a point `raisedBy` above the middle of the screen. */
export function ConnectingBackdrop({ raisedBy = 0 }: { raisedBy?: number }) {
  return (
    <View aria-hidden style={styles.backdrop}>
      <Image
        source={require('@/assets/images/call_connecting.jpg')}
        resizeMode="stretch"
        style={styles.fill}
      />
      <Lottie
        source={CallConnectingAnimation}
        loop
        contentFit="cover"
        style={[useIsTablet() ? styles.asOnPhones : styles.fill, { transform: [{ translateY: -raisedBy }] }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  backdrop: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: colors.layout_color,
  },
  // Words stand right beneath the rings.
  asOnPhones: { position: 'absolute', width: 432, height: 960 },
  fill: { position: 'absolute', width: '100%', height: '100%' },
});
