import { Strings } from '@/constants/strings';
import { settle } from '@/core/settle';
import { useOneAtATime } from '@/core/useOneAtATime';
import { FAILURE_LOOK, SUCCESS_LOOK } from '@/ui/snackbar/notice';
import { useSnackbar } from '@/ui/snackbar/useSnackbar';
import { spreadBlockChange, unblockUser } from './blocks';

interface Options {
  failureText?: string;
  onUnblocked?: () => void;
}

/** Unblocks a person and says how that went, as `useOneAtATime` does. Each person's row or menu has its own. */
export function useUnblock({ failureText = Strings.SOMETHING_WENT_WRONG, onUnblocked }: Options = {}) {
  const { showSnackbar } = useSnackbar();
  return useOneAtATime((id: number | string | null | undefined, name: string | null | undefined) =>
    settle(unblockUser(id), {
      done() {
        showSnackbar(Strings.UNBLOCKED(name ?? ''), ...SUCCESS_LOOK);
        onUnblocked?.();
        return spreadBlockChange(null);
      },
      refused: () => showSnackbar(failureText, ...FAILURE_LOOK),
      unknown: () => showSnackbar(Strings.NO_ANSWER_TRY_AGAIN, ...FAILURE_LOOK),
    }),
  );
}
