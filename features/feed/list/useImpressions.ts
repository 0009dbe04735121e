import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { logCardImpression } from '../events';
import { selectCard, type FeedStore } from '../feedStore';
import { watchViews, type ViewReport } from './watchViews';

/** The waiting is done by `watchViews`. */
export const VIEWABILITY = { itemVisiblePercentThreshold: 90, minimumViewTime: 0 };

function takeReport(feed: FeedStore, { visibleIds, newIds, direction }: ViewReport) {
  feed.setState({ visibleIds: new Set(visibleIds) });
  for (const id of newIds) {
    const host = selectCard(id)(feed.getState());
    if (host) logCardImpression(host, feed.positionOf(id), direction);
  }
}

/** Logs the cards that are really seen, and tells them so. Answers the list's `onViewableItemsChanged`. */
export function useImpressions(
  feed: FeedStore,
  order: number[],
  isInFront: boolean,
  getOffset: () => number,
) {
  const [views] = useState(() => watchViews(getOffset, (report) => takeReport(feed, report)));
  const positionsInView = useRef<(number | null)[]>([]);

  function look() {
    if (isInFront) views.see(order.filter((_, position) => positionsInView.current.includes(position)));
  }

  const lookAgain = useEffectEvent(look);
  useEffect(() => lookAgain(), [order, isInFront]);
  useEffect(() => (isInFront ? () => views.pause() : undefined), [isInFront, views]);

  return ({ viewableItems }: { viewableItems: { index: number | null }[] }) => {
    positionsInView.current = viewableItems.map(({ index }) => index);
    look();
  };
}
