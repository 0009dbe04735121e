import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { extractOffersV1ForAnalytics } from '@/analytics/extractors';
import { useViewEvent } from '@/analytics/useViewEvent';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { colors } from '@/constants/colors';
import type { RechargePackage } from '@/core/models/wallet';
import { SheetHandle } from '@/ui/SheetHandle';
import { TavunBottomSheet } from '@/ui/TavunBottomSheet';
import { DiscountOfferContent } from './DiscountOfferContent';

interface DiscountOfferBottomSheetProps {
  hideModal: () => void;
  discountOfferData: RechargePackage;
}

/** An offer as version 1 has it: inside its package. */
export function DiscountOfferBottomSheet({ hideModal, discountOfferData }: DiscountOfferBottomSheetProps) {
  const insets = useSafeAreaInsets();

  useViewEvent(A.VIEWED_DISCOUNT_OFFER_BOTTOM_SHEET, {
    screen_name: A.DISCOUNT_OFFER_BOTTOM_SHEET,
    ...extractOffersV1ForAnalytics(discountOfferData),
  });

  return (
    <TavunBottomSheet
      modalVisible
      hideModal={hideModal}
      height={550 + insets.bottom}
      bottomOffset={0}
      needsKeyboardAvoidView={false}
    >
      <View style={[styles.sheet, { paddingBottom: insets.bottom }]}>
        <SheetHandle marginVertical={16} />
        <DiscountOfferContent discountOfferData={discountOfferData} source={A.DISCOUNT_OFFER_BOTTOM_SHEET} />
      </View>
    </TavunBottomSheet>
  );
}

const styles = StyleSheet.create({ sheet: { flex: 1, backgroundColor: colors.base.black100 } });
