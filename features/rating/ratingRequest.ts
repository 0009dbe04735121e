import { globalValues } from '@/core/state/globalValues';
import type { RatingTrigger } from './useAppRatingStore';

export const signedInUserId = () => globalValues.getState().user?.user_id;

/** As the requests carry it. */
export const triggerFields = ({ source, entityId, entityType }: RatingTrigger) => ({
  triggerSource: source,
  triggerSourceEntityId: entityId,
  triggerSourceEntityType: entityType,
});
