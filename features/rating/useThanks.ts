import { Strings } from '@/constants/strings';
import { SUCCESS_LOOK } from '@/ui/snackbar/notice';
import { useSnackbar } from '@/ui/snackbar/useSnackbar';

/** Says the server's thanks, or ours. */
export function useThanks() {
  const { showSnackbar } = useSnackbar();
  return (message: string) => showSnackbar(message || Strings.FEEDBACK_RECEIVED_MESSAGE, ...SUCCESS_LOOK);
}
