import { useMutation } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';
import { EventEmitterEvents } from '@/constants/appEvents';
import { Strings } from '@/constants/strings';
import { AppEventEmitter } from '@/core/AppEventEmitter';
import { isCancellation, serverMessageOf } from '@/core/errors';
import { textOf } from '@/core/utils/values';
import { FAILURE_LOOK, SUCCESS_LOOK } from '@/ui/snackbar/notice';
import { useSnackbar } from '@/ui/snackbar/useSnackbar';
import { otherPerson, payloadOf, type Choice, type Complaint } from './complaint';
import { logSubmitted, type Origin } from './events';
import { submitBlockReportMutation } from './requests';

interface Outcomes {
  onActionComplete?: () => void;
  hideModal: () => void;
}

/** Sends the complaint and tells its outcome, also when the sheet has been dismissed meanwhile. */
export function useSubmitComplaint(
  complaint: Complaint,
  origin: Origin,
  { onActionComplete, hideModal }: Outcomes,
) {
  const { mutateAsync, isPending } = useMutation(submitBlockReportMutation);
  const { showSnackbar } = useSnackbar();
  // `isPending` comes a moment too late for a double tap.
  const isSent = useRef(false);
  const isOpen = useRef(true);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  async function handleSubmit(choice: Choice) {
    if (isSent.current) return;
    isSent.current = true;
    const answer = await mutateAsync({ data: payloadOf(complaint, choice) }).catch((error: unknown) => {
      if (!isCancellation(error))
        showSnackbar(serverMessageOf(error) ?? Strings.REPORT_FAILED, ...FAILURE_LOOK);
    });
    if (answer?.status === 200) {
      const message = textOf(answer.data?.message);
      if (message) showSnackbar(message, ...SUCCESS_LOOK);
      if (complaint.isBlock)
        AppEventEmitter.emit(EventEmitterEvents.BLOCK_CHANGED, textOf(otherPerson(complaint, 'stream_id')));
      onActionComplete?.();
      logSubmitted(complaint, origin, choice);
    }
    // By now the caller may show another sheet, which is not ours to close.
    if (isOpen.current) hideModal();
  }

  return { handleSubmit, isLoading: isPending };
}
