import { use, useEffect, useEffectEvent, useRef } from 'react';
import { Strings } from '@/constants/strings';
import { isCancellation } from '@/core/errors';
import { CoveredContext } from '@/libs/ui-kit/covered';
import { FAILURE_LOOK } from '@/ui/snackbar/notice';
import { useSnackbar } from '@/ui/snackbar/useSnackbar';

interface Load {
  error: unknown;
  isFetching: boolean;
}

/**
 * Tells the person of each failed load, once, and not while a call or another screen lies above. While it is tried
 * anew, the last failure is no news.
 */
export function useFailureNotice({ error, isFetching }: Load, isEnabled = true): void {
  const { showSnackbar } = useSnackbar();
  const isCovered = use(CoveredContext);
  const lastTold = useRef<unknown>(null);
  const failure = isEnabled && !isCovered && !isFetching && !isCancellation(error) ? error : null;
  const tell = useEffectEvent(() => showSnackbar(Strings.SUPPORT_LOAD_FAILED, ...FAILURE_LOOK));
  useEffect(() => {
    if (!failure || failure === lastTold.current) return;
    lastTold.current = failure;
    tell();
  }, [failure]);
}
