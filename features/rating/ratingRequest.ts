import { Strings } from '@/constants/strings';
import { globalValues } from '@/core/state/globalValues';
import { SUCCESS_LOOK } from '@/ui/snackbar/notice';
import { useSnackbar } from '@/ui/snackbar/useSnackbar';
import type { RatingTrigger } from './useAppRatingStore';

export const signedInUserId = () => globalValues.getState().user?.user_id;

/** As the requests carry it. */
export const triggerFields = ({ source, entityId, entityType }: RatingTrigger) => ({
  triggerSource: source,
  triggerSourceEntityId: entityId,
  triggerSourceEntityType: entityType,
});

/** Says the server's thanks, or ours. */
export function useThanks() {
  const { showSnackbar } = useSnackbar();
  return (message: string) => showSnackbar(message || Strings.FEEDBACK_RECEIVED_MESSAGE, ...SUCCESS_LOOK);
}
