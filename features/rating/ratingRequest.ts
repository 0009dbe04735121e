import { apiClient } from '@/core/http/apiClient';
import { globalValues } from '@/core/state/globalValues';
import { createDuviZovRatingConfig } from '@/libs/app-rating';
import type { RatingTrigger } from './useAppRatingStore';

/** How the rating library reaches our server. */
export const ratingConfig = createDuviZovRatingConfig(apiClient);

export const signedInUserId = () => globalValues.getState().user?.user_id;

/** As the requests carry it. */
export const triggerFields = ({ source, entityId, entityType }: RatingTrigger) => ({
  triggerSource: source,
  triggerSourceEntityId: entityId,
  triggerSourceEntityType: entityType,
});
