import type { FeedCard, HostSession } from '@/core/models/host';
import { namedItemsOf } from '@/core/models/user';
import { listOf, numberOf, textOf } from '@/core/utils/values';

const toSession = (session: HostSession | null | undefined): HostSession => ({
  is_available: false,
  ...session,
  coins_per_minute: numberOf(session?.coins_per_minute),
  diamonds_per_minute: numberOf(session?.diamonds_per_minute),
});

/** A page's cards, fit to be drawn: gaps are filled in, and a host whom nobody could book is left out. */
export const toFeedCards = (results: FeedCard[] | null | undefined): FeedCard[] =>
  listOf(results)
    .filter(({ id, sessions }) => id != null && (sessions?.audio || sessions?.video))
    .map((card) => ({
      ...card,
      name: textOf(card.name) ?? '',
      age: numberOf(card.age),
      description: textOf(card.description) ?? '',
      profile_pic: textOf(card.profile_pic) ?? '',
      preferred_languages: namedItemsOf(card.preferred_languages),
      interests: namedItemsOf(card.interests),
      sessions: { audio: toSession(card.sessions.audio), video: toSession(card.sessions.video) },
    }));
