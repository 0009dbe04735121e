import type { FeedCard, HostSession } from '@/core/models/host';
import { namedItemsOf } from '@/core/models/user';
import { listOf, textOf } from '@/core/utils/values';

const NOT_OFFERED: HostSession = { is_available: false };

/** A page's cards, fit to be drawn: gaps are filled in, and a host whom nobody could book is left out. */
export const toFeedCards = (results: FeedCard[] | null | undefined): FeedCard[] =>
  listOf(results)
    .filter(({ id, sessions }) => id != null && (sessions?.audio || sessions?.video))
    .map((card) => ({
      ...card,
      name: textOf(card.name) ?? '',
      description: textOf(card.description) ?? '',
      profile_pic: textOf(card.profile_pic) ?? '',
      preferred_languages: namedItemsOf(card.preferred_languages),
      interests: namedItemsOf(card.interests),
      sessions: { audio: card.sessions.audio ?? NOT_OFFERED, video: card.sessions.video ?? NOT_OFFERED },
    }));
