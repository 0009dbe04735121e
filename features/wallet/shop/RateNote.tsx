import { Pressable, StyleSheet, Text, View } from 'react-native';
import { logTapEvent } from '@/analytics/events';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { colors } from '@/constants/colors';
import { Redirect } from '@/constants/routes';
import { Strings } from '@/constants/strings';
import { typography } from '@/constants/typography';
import { navigateTo } from '@/core/navigation/navigationService';
import { conversionProperties } from '../conversionProperties';
import { CurrencyDisplay } from '../CurrencyDisplay';

export function RateNote({ coins, diamonds }: { coins: number | undefined; diamonds: number | undefined }) {
  const learnMore = () => {
    logTapEvent(A.TAP_LEARN_MORE, conversionProperties(A.TOPUP_SCREEN, coins));
    navigateTo(Redirect.DIAMOND_INFO_SCREEN);
  };

  return (
    <View style={styles.note}>
      <CurrencyDisplay leftValue={coins ?? 0} rightValue={diamonds ?? 0} />
      <Pressable role="button" hitSlop={12} onPress={learnMore}>
        <Text style={styles.link}>{Strings.LEARN_MORE_ABOUT_DIAMONDS}</Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  note: { alignItems: 'center', gap: 4, paddingTop: 12, paddingBottom: 16 },
  link: { ...typography.label3, color: colors.whiteOpacity.white80, textDecorationLine: 'underline' },
});
