import { useEffect, useEffectEvent } from 'react';
import { Strings } from '@/constants/strings';
import { isCancellation } from '@/core/errors';
import { FAILURE_LOOK } from '@/ui/snackbar/notice';
import { useSnackbar } from '@/ui/snackbar/useSnackbar';

interface Load {
  error: unknown;
  isFetching: boolean;
}

/** Tells the person of each failed load. While it is tried anew, the last failure is no news. */
export function useFailureNotice({ error, isFetching }: Load, isEnabled = true): void {
  const { showSnackbar } = useSnackbar();
  const failure = isEnabled && !isFetching && !isCancellation(error) ? error : null;
  const tell = useEffectEvent(() => showSnackbar(Strings.SUPPORT_LOAD_FAILED, ...FAILURE_LOOK));
  useEffect(() => {
    if (failure) tell();
  }, [failure]);
}
