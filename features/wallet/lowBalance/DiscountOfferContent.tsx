import { StyleSheet, Text, View, type StyleProp, type TextStyle } from 'react-native';
import { logTapEvent } from '@/analytics/events';
import { OfferConfettiAnimation } from '@/assets/animations/confetti';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { colors } from '@/constants/colors';
import { fontStyles } from '@/constants/fontStyles';
import { Redirect } from '@/constants/routes';
import type { RechargePackage } from '@/core/models/wallet';
import { navigateTo } from '@/core/navigation/navigationService';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { SpokenHeading } from '@/libs/SpokenHeading';
import { memo } from '@/libs/ui-kit/memo';
import { Lottie } from '@/platform/views/Lottie';
import { TavunButton } from '@/ui/TavunButton';
import { openCheckout } from '../openCheckout';
import { termsForAnalytics } from '../prices';
import { ViewMorePlans } from '../ViewMorePlans';
import { DiscountOfferCard } from './DiscountOfferCard';
import { DiscountOfferPicture } from './DiscountOfferPicture';

interface DiscountOfferContentProps {
  discountOfferData: RechargePackage;
  /** Names the screen in events, and goes on to the checkout and the wallet. */
  source: string;
  titleStyle?: StyleProp<TextStyle>;
}

export const DiscountOfferContent = memo(function DiscountOfferContent({
  discountOfferData: item,
  source,
  titleStyle = fontStyles.headline2,
}: DiscountOfferContentProps) {
  const { walletBalance } = useGlobalContext('walletBalance');
  const banner = item.offer?.banner;
  const properties = { screen_name: source, wallet_balance: walletBalance, ...termsForAnalytics(item) };

  const handlePaymentContinue = () => {
    logTapEvent(A.TAP_ADD_COINS_CTA, { ...properties, package_id: item.id, package_amount: item.amount });
    openCheckout({ selectedPackage: item, source });
  };

  const handleViewMore = () => {
    logTapEvent(A.TAP_VIEW_MORE_PACKAGES, { ...properties, preselected_package_id: item.id });
    navigateTo(Redirect.WALLET_SCREEN, { source });
  };

  return (
    <View style={styles.content}>
      {banner?.title ? (
        <SpokenHeading style={[titleStyle, styles.title]}>{banner.title}</SpokenHeading>
      ) : null}
      {banner?.subtitle ? <Text style={styles.subtitle}>{banner.subtitle}</Text> : null}
      <DiscountOfferPicture animation={banner?.animation} image={banner?.image} />
      <Lottie source={OfferConfettiAnimation} contentFit="cover" style={styles.confetti} />
      <View style={styles.body}>
        <DiscountOfferCard item={item} />
        {item.coins ? (
          <TavunButton
            title={`Add ${item.coins + (item.offer?.additional_coins ?? 0)} Coins`}
            buttonStyle={styles.button}
            onPress={handlePaymentContinue}
          />
        ) : null}
        <ViewMorePlans onPress={handleViewMore} />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  content: { flex: 1, justifyContent: 'center' },
  title: { marginHorizontal: 16, color: colors.base.white, textAlign: 'center' },
  subtitle: {
    marginTop: 4,
    marginHorizontal: 16,
    fontFamily: 'Poppins_400Regular',
    fontSize: 14,
    lineHeight: 20,
    color: colors.base.white,
    textAlign: 'center',
  },
  confetti: { position: 'absolute', top: 0, width: '100%', height: '90%' },
  body: { padding: 16, paddingBottom: 8 },
  button: { marginTop: 32, borderRadius: 32 },
});
