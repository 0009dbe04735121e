import type { FeedCard } from '@/core/models/host';
import { toFeedCards } from './feedCards';

test.each([
  [12, 12],
  ['12.50', 12.5],
  [{ amount: 12 }, undefined],
  ['free', undefined],
])('the price or age %j is read as %j', (sent, read) => {
  const numbers = (value: unknown) => {
    const session = { is_available: true, coins_per_minute: value, diamonds_per_minute: value };
    return { id: 1, age: value, sessions: { audio: session, video: session } };
  };
  expect(toFeedCards([numbers(sent) as FeedCard])).toMatchObject([numbers(read)]);
});
