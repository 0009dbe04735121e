import { useState } from 'react';
import { Strings } from '@/constants/strings';
import { serverMessageOf } from '@/core/errors';
import { settle } from '@/core/settle';
import { useOneAtATime } from '@/core/useOneAtATime';
import { textOf } from '@/core/utils/values';
import { keyboard } from '@/platform/kits/keyboard';
import { FAILURE_LOOK, SUCCESS_LOOK } from '@/ui/snackbar/notice';
import { useOverlaySnackbar } from '@/ui/snackbar/useOverlaySnackbar';
import { useSnackbar } from '@/ui/snackbar/useSnackbar';
import { blockUser, spreadBlockChange } from '../blocks';
import { otherPerson, payloadOf, type Choice, type Complaint } from './complaint';
import { logSubmitted, type Origin } from './events';
import { reportUser } from './requests';

/** Sends the complaint and tells its outcome, also when the sheet has been dismissed meanwhile. */
export function useSubmitComplaint(complaint: Complaint, origin: Origin) {
  const { showSnackbar } = useSnackbar();
  const { showOverlaySnackbar, hideOverlaySnackbar } = useOverlaySnackbar();
  const [isAccepted, setAccepted] = useState(false);
  const send = complaint.isBlock ? blockUser : reportUser;

  const sayProblem = (text: string) => showOverlaySnackbar(text, ...FAILURE_LOOK);

  const [handleSubmit, isLoading] = useOneAtATime((choice: Choice) => {
    keyboard.dismiss(); // it would hide a notice
    hideOverlaySnackbar();
    return settle(send(payloadOf(complaint, choice)), {
      done(message) {
        if (message) showSnackbar(message, ...SUCCESS_LOOK);
        void spreadBlockChange(complaint.isBlock ? textOf(otherPerson(complaint, 'stream_id')) : null);
        logSubmitted(complaint, origin, choice);
        setAccepted(true);
      },
      refused: (error) => sayProblem(serverMessageOf(error) ?? 'Something went wrong. Please try again.'),
      unknown: () =>
        sayProblem(
          complaint.isBlock
            ? Strings.NO_ANSWER_TRY_AGAIN
            : 'No answer came. It may have arrived. If in doubt, send it again.',
        ),
    });
  });

  return { handleSubmit, isLoading, isAccepted };
}
