import { use, useEffect, useEffectEvent } from 'react';
import { CoveredContext } from '@/libs/ui-kit/covered';
import { backButton } from '@/platform/kits/backButton';
import { videoService } from '@/platform/kits/videoService';
import { useHostControlSettings } from './useHostControlSettings';

/** While nothing covers the call, the back key never leaves it, and leaving the app shrinks it to a small window. */
export function useCallInFront(askToEnd: () => void): void {
  const isCovered = use(CoveredContext);
  const { hideEndCallButton } = useHostControlSettings();
  const backAction = useEffectEvent(() => {
    if (!hideEndCallButton) askToEnd();
    return true;
  });

  useEffect(() => {
    if (isCovered) return;
    const stopListening = backButton.onPress(() => backAction());
    videoService.setAutoEnterPiP(true);
    return () => {
      stopListening();
      videoService.setAutoEnterPiP(false);
    };
  }, [isCovered]);
}
