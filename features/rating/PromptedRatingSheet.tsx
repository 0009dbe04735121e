import { use, type ComponentType } from 'react';
import { CoveredContext } from '@/libs/ui-kit/covered';
import { ErrorBoundary } from '@/ui/ErrorBoundary';
import { lazyScreen } from '@/ui/lazyScreen';
import type { AppRatingBottomSheetProps } from './AppRatingBottomSheet';
import { useAppRatingStore } from './useAppRatingStore';

/** The feed is ready without it, so its code comes when the app first asks. */
const AppRatingBottomSheet: ComponentType<AppRatingBottomSheetProps> = lazyScreen(async () => ({
  default: (await import('./screens')).AppRatingBottomSheet,
}));

interface PromptedRatingSheetProps {
  screenName: string;
  /** Opens at the prompt's own rating and step, which may lead straight to the store. */
  takesStep?: boolean;
}

/** The rating sheet, while the store asks for it and nothing covers this screen. */
export function PromptedRatingSheet({ screenName, takesStep = false }: PromptedRatingSheetProps) {
  const { showRating, currentRating, currentRatingState, reset } = useAppRatingStore();
  const isCovered = use(CoveredContext);
  if (!showRating || isCovered) return null;
  return (
    <ErrorBoundary report="The rating sheet broke" onBroken={reset}>
      <AppRatingBottomSheet
        {...(takesStep && { currentRating, currentRatingState })}
        hideModal={reset}
        screenName={screenName}
      />
    </ErrorBoundary>
  );
}
