import { useEffect, useState } from 'react';
import { logCardImpression } from '../events';
import { selectCard, type FeedStore } from '../feedStore';
import { watchViews } from './watchViews';

/** The waiting is done by `watchViews`. */
export const VIEWABILITY = { itemVisiblePercentThreshold: 90, minimumViewTime: 0 };

function createImpressions(feed: FeedStore, getOffset: () => number) {
  let positionsInView: (number | null)[] = [];
  let isWatching = false;

  const views = watchViews(getOffset, ({ visibleIds, newIds, direction }) => {
    feed.setState({ visibleIds: new Set(visibleIds) });
    for (const id of newIds) {
      const host = selectCard(id)(feed.getState());
      if (host) logCardImpression(host, feed.positionOf(id), direction);
    }
  });

  function look() {
    if (isWatching)
      views.see(feed.getState().order.filter((_, position) => positionsInView.includes(position)));
  }

  return {
    onViewableItemsChanged: ({ viewableItems }: { viewableItems: { index: number | null }[] }) => {
      positionsInView = viewableItems.map(({ index }) => index);
      look();
    },
    watch() {
      isWatching = true;
      look();
      const unsubscribe = feed.onReorder(look);
      return () => {
        isWatching = false;
        views.pause();
        unsubscribe();
      };
    },
  };
}

/** Logs the cards that are really seen, and tells them so. Answers the list's `onViewableItemsChanged`. */
export function useImpressions(feed: FeedStore, getOffset: () => number) {
  const [impressions] = useState(() => createImpressions(feed, getOffset));
  useEffect(() => {
    let stop: (() => void) | undefined;
    function follow({ isInFront }: { isInFront: boolean }) {
      stop?.();
      stop = isInFront ? impressions.watch() : undefined;
    }
    follow(feed.getState());
    const unsubscribe = feed.subscribe((now, before) => now.isInFront !== before.isInFront && follow(now));
    return () => {
      unsubscribe();
      stop?.();
    };
  }, [feed, impressions]);
  return impressions.onViewableItemsChanged;
}
