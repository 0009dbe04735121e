import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useViewEvent } from '@/analytics/useViewEvent';
import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { colors } from '@/constants/colors';
import { Redirect } from '@/constants/routes';
import { theme } from '@/constants/theme';
import { borderRadius, typography } from '@/constants/tokens';
import { navigateTo } from '@/core/navigation/navigationService';
import { gradientStyle } from '@/platform/views/gradientStyle';
import { conversionProperties } from '../../wallet/conversionProperties';
import { CurrencyDisplay } from '../../wallet/CurrencyDisplay';
import { useCachedExchangeRates } from '../../wallet/exchangeRates';

/** States how many coins a diamond costs. */
export function DualCurrencyBanner() {
  const rate = useCachedExchangeRates();

  const view = conversionProperties(AnalyticsConstants.HOME_SCREEN, rate?.coins);
  useViewEvent(AnalyticsConstants.VIEWED_COIN_CONVERSION_BANNER, view);

  return (
    <View style={styles.strip}>
      <CurrencyDisplay leftValue={rate?.coins ?? 0} rightValue={rate?.diamonds ?? 0} />
      <Pressable role="button" hitSlop={12} onPress={() => navigateTo(Redirect.DIAMOND_INFO_SCREEN)}>
        <Text style={styles.link}>Learn more</Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {
    ...gradientStyle(`linear-gradient(to right, ${theme.gradients.dualCurrencyHomeBanner.join(', ')})`),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    marginHorizontal: 16,
    marginVertical: 4,
    paddingVertical: 8,
    borderRadius: borderRadius.lg,
  },
  link: { ...typography.label3, color: colors.base.white, textDecorationLine: 'underline' },
});
