import { use, type ComponentType } from 'react';
import { CoveredContext } from '@/libs/ui-kit/covered';
import { ErrorBoundary } from '@/ui/ErrorBoundary';
import { lazyScreen } from '@/ui/lazyScreen';
import type { RatingSheetProps } from './RatingSheet';

/** The feed is ready without it, so its code comes when the app first asks. */
const RatingSheet: ComponentType<RatingSheetProps> = lazyScreen(async () => ({
  default: (await import('./screens')).RatingSheet,
}));

/** Asks for a rating of the app, from the start at each opening. */
export function AppRatingBottomSheet({
  modalVisible,
  ...sheet
}: RatingSheetProps & { modalVisible: boolean }) {
  const isCovered = use(CoveredContext);
  if (!modalVisible || isCovered) return null;
  return (
    <ErrorBoundary report="The rating sheet broke" onBroken={sheet.hideModal}>
      <RatingSheet {...sheet} />
    </ErrorBoundary>
  );
}
