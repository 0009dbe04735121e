import { useIsFocused } from '@react-navigation/native';
import { AppRatingBottomSheet } from './AppRatingBottomSheet';
import { useAppRatingStore } from './useAppRatingStore';

/** The rating sheet at the store's step, while the store asks for it and this screen is focused. */
export function PromptedRatingSheet({ screenName }: { screenName: string }) {
  const { showRating, currentRating, currentRatingState, reset } = useAppRatingStore();
  const isFocused = useIsFocused();
  if (!isFocused || !showRating) return null;
  return (
    <AppRatingBottomSheet
      modalVisible
      currentRating={currentRating}
      currentRatingState={currentRatingState}
      hideModal={reset}
      screenName={screenName}
    />
  );
}
