import { Image, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { logTapEvent } from '@/analytics/events';
import { useViewEvent } from '@/analytics/useViewEvent';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { colors } from '@/constants/colors';
import { fontStyles } from '@/constants/fontStyles';
import { Strings } from '@/constants/strings';
import type { LinkedScreenProps } from '@/core/navigation/routeTypes';
import { CloseButton } from '@/ui/CloseButton';
import { conversionProperties } from './conversionProperties';
import { CurrencyDisplay } from './CurrencyDisplay';
import { useCachedExchangeRates } from './exchangeRates';

const illustration = require('@/assets/images/coins-to-diamonds.png');

export default function DiamondInfoScreen({ navigation }: LinkedScreenProps<'DiamondInfoScreen'>) {
  const rate = useCachedExchangeRates();
  const insets = useSafeAreaInsets();
  const { height } = useWindowDimensions();

  const properties = conversionProperties(A.COIN_CONVERSION_DETAIL_SCREEN, rate?.coins);
  useViewEvent(A.VIEWED_COIN_CONVERSION_DETAIL_SCREEN, properties, rate ?? 'no rate yet');

  const close = () => {
    logTapEvent(A.TAP_BACK, properties);
    navigation.goBack();
  };

  return (
    <View style={[styles.screen, { paddingTop: insets.top, paddingBottom: insets.bottom }]}>
      <CloseButton weight="bold" style={styles.close} onPress={close} />
      <Text role="heading" style={[styles.title, { marginTop: 0.05 * height }]}>
        {Strings.DIAMONDS_TO_TALK}
      </Text>
      <Text style={styles.text}>{Strings.DIAMONDS_CONVERSION_INFO}</Text>
      {rate && (
        <CurrencyDisplay
          leftValue={rate.coins ?? 0}
          rightValue={rate.diamonds ?? 0}
          textStyle={fontStyles.title1}
          equalSignStyle={styles.equals}
          coinStyle={styles.currency}
          containerStyle={styles.rate}
        />
      )}
      <Image aria-hidden source={illustration} resizeMode="contain" style={styles.illustration} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.layout.secondary.color2 },
  close: { margin: 8, padding: 12, borderRadius: 24 },
  title: {
    ...fontStyles.headline2,
    color: colors.base.white,
    textAlign: 'center',
  },
  text: {
    ...fontStyles.body2,
    marginTop: 12,
    marginHorizontal: 16,
    color: colors.whiteOpacity.white80,
    textAlign: 'center',
  },
  rate: { alignSelf: 'center', marginTop: 42 },
  equals: { ...fontStyles.title1, marginHorizontal: 6 },
  currency: { width: 20, height: 20 },
  illustration: { flex: 1, width: '100%', height: 'auto' },
});
