import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { logCardImpression } from '../events';
import { selectCard, type FeedStore } from '../feedStore';
import { watchViews } from './watchViews';

/** The waiting is done by `watchViews`. */
export const VIEWABILITY = { itemVisiblePercentThreshold: 90, minimumViewTime: 0 };

/** Logs the cards that have really been seen, and marks them in the feed. Returns the list's `onViewableItemsChanged`. */
export function useImpressions(feed: FeedStore, getOffset: () => number) {
  const positionsInView = useRef<(number | null)[]>([]);
  const [views] = useState(() =>
    watchViews(getOffset, ({ visibleIds, newIds, direction }) => {
      feed.setState({ visibleIds: new Set(visibleIds) });
      for (const id of newIds) {
        const host = selectCard(id)(feed.getState());
        if (host) logCardImpression(host, feed.positionOf(id), direction);
      }
    }),
  );

  function look() {
    const { isInFront, order } = feed.getState();
    if (isInFront) views.see(order.filter((_, position) => positionsInView.current.includes(position)));
    else views.pause();
  }
  const lookAgain = useEffectEvent(look);
  useEffect(() => {
    lookAgain();
    const unsubscribe = feed.subscribe(
      (now, before) => (now.order !== before.order || now.isInFront !== before.isInFront) && lookAgain(),
    );
    return () => {
      unsubscribe();
      views.pause();
    };
  }, [feed, views]);

  return ({ viewableItems }: { viewableItems: { index: number | null }[] }) => {
    positionsInView.current = viewableItems.map(({ index }) => index);
    look();
  };
}
