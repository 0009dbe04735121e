import { AppRatingBottomSheet } from './AppRatingBottomSheet';
import { useAppRatingStore } from './useAppRatingStore';

interface PromptedRatingSheetProps {
  screenName: string;
  /** Opens at the prompt's own rating and step, which may lead straight to the store. */
  takesStep?: boolean;
}

/** The rating sheet, while the store asks for it and nothing covers this screen. */
export function PromptedRatingSheet({ screenName, takesStep = false }: PromptedRatingSheetProps) {
  const { showRating, currentRating, currentRatingState, reset } = useAppRatingStore();
  return (
    <AppRatingBottomSheet
      modalVisible={showRating}
      {...(takesStep && { currentRating, currentRatingState })}
      hideModal={reset}
      screenName={screenName}
    />
  );
}
