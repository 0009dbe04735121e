import type { FeedCard } from '@/core/models/host';
import { applyMessageToFeed } from '../availability/feedMessages';
import { createFeedStore, REORDER_PAUSE_MS, selectCard } from './feedStore';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const card = (id: number, is_available: boolean, hasSession: boolean) =>
  ({
    id,
    is_available,
    sessions: { audio: { is_available: false }, video: { is_available: hasSession } },
  }) as FeedCard;
const online = (id: number) => card(id, true, true);
const busy = (id: number) => card(id, false, true);
const offline = (id: number) => card(id, false, false);

test('hosts with an open session come first, busy or not, and nobody twice', () => {
  const feed = createFeedStore();
  feed.showPages([offline(1), online(2), busy(3), offline(4), online(5), online(2)]);
  expect(feed.getState().order).toEqual([2, 3, 5, 1, 4]);
});

test('a host who came on two pages is busy once a message says so', () => {
  const feed = createFeedStore();
  feed.showPages([online(1), online(2), online(1)]);
  const message = { expert_id: 1, status: 'BUSY', is_busy: true, busy_till: null };
  feed.showLiveChange(applyMessageToFeed(feed.getState().feedItems, message));
  expect(selectCard(1)(feed.getState())?.is_available).toBe(false);
});

test('the chat hint goes to the first unavailable host in the order of the feed, for good', () => {
  const feed = createFeedStore();
  feed.showPages([online(1), offline(2), busy(3)]);
  feed.showLiveChange([online(2), online(1), busy(3)]);
  expect(feed.getState().chatHintTarget).toBe(2);
});

test('a change that moves nobody leaves the list its data', () => {
  const feed = createFeedStore();
  feed.showPages([online(1), online(2)]);
  const { order } = feed.getState();
  feed.showLiveChange([online(1), busy(2)]);
  expect(feed.getState().order).toBe(order);
});

test('in a burst the cards change at once, and the order follows after a pause', () => {
  const feed = createFeedStore();
  feed.showPages([online(1), online(2), online(3)]);
  feed.showLiveChange([online(2), online(3), busy(1)]);
  feed.showLiveChange([online(3), busy(1), busy(2)]);
  expect(selectCard(2)(feed.getState())?.is_available).toBe(false);
  expect(feed.getState().order).toEqual([2, 3, 1]);

  jest.advanceTimersByTime(REORDER_PAUSE_MS);
  expect(feed.getState().order).toEqual([3, 1, 2]);
});

test('a reload waits for the finger, and whom it no longer lists keeps her card until then', () => {
  const feed = createFeedStore();
  feed.showReload([online(1), online(2), online(3)]);
  expect(feed.getState().order).toEqual([1, 2, 3]);
  feed.holdOrder();
  feed.showReload([online(3), busy(1)]);
  expect(selectCard(1)(feed.getState())?.is_available).toBe(false);
  expect(selectCard(2)(feed.getState())).toBeDefined();
  expect(feed.getState().order).toEqual([1, 2, 3]);

  jest.advanceTimersByTime(REORDER_PAUSE_MS);
  expect(feed.getState().order).toEqual([3, 1]);
  expect(selectCard(2)(feed.getState())).toBeUndefined();

  feed.showReload([online(1), online(3)]);
  feed.releaseOrder();
  expect(feed.getState().order).toEqual([1, 3]);
});

test('whom a finger has meant counts for no later press without one', () => {
  const feed = createFeedStore();
  feed.showPages([online(1), online(2)]);
  feed.holdOrderForTouch(2);
  expect(feed.aimedAt(online(1))?.id).toBe(2);
  feed.holdOrder();
  jest.advanceTimersByTime(REORDER_PAUSE_MS);
  expect(feed.aimedAt(online(1))?.id).toBe(1);
});

test('neither a next page nor a refresh moves a card under a finger', () => {
  const feed = createFeedStore();
  feed.showPages([online(1), online(2)]);
  feed.holdOrderForTouch();
  feed.showPages([online(2), online(1), online(3)]);
  feed.releaseOrder();
  expect(feed.getState().order).toEqual([1, 2]);
  feed.holdOrder();
  jest.advanceTimersByTime(REORDER_PAUSE_MS);
  expect(feed.getState().order).toEqual([2, 1, 3]);
});

test('a host who is blocked leaves at once, and a finger that is down then means nobody', () => {
  const feed = createFeedStore();
  feed.showPages([{ ...online(1), stream_id: 'hers' }, online(2)]);
  feed.holdOrderForTouch();
  feed.removeHost('hers');
  expect(feed.getState().order).toEqual([2]);
  expect(feed.aimedAt(online(2))).toBeUndefined();
  feed.holdOrderForTouch();
  expect(feed.aimedAt(online(2))?.id).toBe(2);
});
