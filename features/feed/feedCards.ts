import { toFeedCard, type FeedCard } from '@/core/models/host';
import { listOf } from '@/core/utils/values';

/** A page's cards, fit to be drawn. A host whom nobody could book is left out. */
export const toFeedCards = (results: FeedCard[] | null | undefined): FeedCard[] =>
  listOf(results)
    .filter(({ id, sessions }) => id != null && (sessions?.audio || sessions?.video))
    .map(toFeedCard);
