import { apiClient } from '@/core/http/apiClient';
import { createDuviZovRatingConfig } from '@/libs/app-rating';

/** How the rating library reaches our server. */
export const ratingConfig = createDuviZovRatingConfig(apiClient);
