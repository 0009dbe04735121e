import { StyleSheet, View } from 'react-native';
import { Redirect } from '@/constants/routes';
import { navigateTo } from '@/core/navigation/navigationService';
import { BottomSheetScrollView } from '@/libs/ui-kit/sheet/content';
import { SheetHandle } from '@/ui/SheetHandle';
import { TavunBottomSheet } from '@/ui/TavunBottomSheet';
import { ViewMorePlans } from '../../ViewMorePlans';
import { OfferAnimation, OfferComponentRenderer, OfferCTA } from '../layout/fields';
import { OfferGradientBox } from '../layout/OfferGradientBox';
import type { Offer } from '../offer';
import type { PrimarySurfaceProps } from './OffersV2ModalPopup';
import { useReportView } from './useReportView';

export function OffersBottomSheet({ offer, onClose, handleOfferCTAPress }: PrimarySurfaceProps) {
  useReportView(offer);
  return (
    <TavunBottomSheet
      modalVisible
      height={calculateContentHeight(offer)}
      needsKeyboardAvoidView={false}
      hideModal={onClose}
    >
      <OfferGradientBox offer={offer} style={ground}>
        <OfferAnimation offer={offer} />
        <View style={StyleSheet.absoluteFill}>
          {/* The height knows nothing of a long title, or of the server's layout. */}
          <BottomSheetScrollView contentContainerStyle={styles.page}>
            <View style={styles.column}>
              <OfferComponentRenderer
                offer={offer}
                fields={['timer', 'title', 'subtitle', 'offer_image', 'original_coins', 'price']}
              />
              <OfferCTA offer={offer} handleOfferCTAPress={handleOfferCTAPress} />
              <ViewMorePlans onPress={() => navigateTo(Redirect.WALLET_SCREEN)} />
            </View>
          </BottomSheetScrollView>
          <View style={styles.handle}>
            <SheetHandle />
          </View>
        </View>
      </OfferGradientBox>
    </TavunBottomSheet>
  );
}

export const calculateContentHeight = ({ title, subtitle, image, timer }: Partial<Offer>) =>
  (title ? 285 : 240) + (subtitle ? 20 : 0) + (image ? 130 : 0) + (timer?.enabled ? 60 : 0);

// Not in the style sheet: in a browser its corners would lose against the layout's radius.
const ground = {
  flex: 1,
  overflow: 'hidden',
  borderBottomLeftRadius: 0,
  borderBottomRightRadius: 0,
} as const;

const styles = StyleSheet.create({
  // The room for the handle belongs to the page: a layout may put the timer over the column's edge.
  page: { flexGrow: 1, paddingTop: 28 },
  handle: { position: 'absolute', top: 0, width: '100%' },
  column: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 16 },
});
