import { useState } from 'react';
import { getErrorMessage } from '@/core/errors';
import { settle } from '@/core/settle';
import { useOneAtATime } from '@/core/useOneAtATime';
import { FAILURE_LOOK } from '@/ui/snackbar/notice';
import { useOverlaySnackbar } from '@/ui/snackbar/useOverlaySnackbar';

/** Sends a rating. Unless it has arrived, the view stays as it is, and says what happened. */
export function useSubmission<Args extends unknown[]>(
  send: (...args: Args) => Promise<unknown>,
  onSent: () => void,
) {
  const [isSent, setSent] = useState(false);
  const { showOverlaySnackbar } = useOverlaySnackbar();
  const tell = (message: string) => showOverlaySnackbar(message, ...FAILURE_LOOK);

  const [submit, isSubmitting] = useOneAtATime(async (...args: Args) => {
    setSent(true);
    await settle(send(...args), {
      done: onSent,
      refused(error) {
        setSent(false);
        tell(getErrorMessage(error));
      },
      unknown: () => tell('No answer came, but it may have arrived. Close this, or send it again.'),
    });
  });

  /** `isSent`: it is on its way, or may have arrived, so whoever closes the view has not declined to rate. */
  return { submit, isSubmitting, isSent };
}
