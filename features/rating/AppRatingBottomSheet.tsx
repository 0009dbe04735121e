import { StatusMessage } from '@/ui/StatusMessage';
import { TavunBottomSheet } from '@/ui/TavunBottomSheet';
import type { RatingPrompt } from './useAppRatingStore';

interface AppRatingBottomSheetProps extends Partial<Omit<RatingPrompt, 'showRating'>> {
  modalVisible: boolean;
  hideModal: () => void;
  screenName: string;
}

/** Holds the rating sheet's place among the pop-ups, and says that it takes no ratings yet. */
export function AppRatingBottomSheet({ modalVisible, hideModal }: AppRatingBottomSheetProps) {
  return (
    <TavunBottomSheet modalVisible={modalVisible} hideModal={hideModal}>
      <StatusMessage
        icon="Wrench"
        title="AppRatingBottomSheet"
        detail="This sheet isn't built yet."
        action={{ title: 'Close', onPress: hideModal }}
      />
    </TavunBottomSheet>
  );
}
