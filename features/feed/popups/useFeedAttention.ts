import { useEffect, useState } from 'react';
import { logScreenEvent } from '@/analytics/events';
import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { useIsClearForHints } from '@/ui/tooltip/useIsClearForHints';
import { isCardHintLeft } from '../card/hints';
import { ON_HOME_SCREEN } from '../events';
import type { FeedStore } from '../feedStore';

/** Tells the feed when people look at it, and when its cards may show their hints. */
export function useFeedAttention(
  feed: FeedStore,
  isFocused: boolean,
  isTabActive: boolean,
  arePopupsAhead: boolean,
): void {
  const isInFront = isFocused && isTabActive;
  useEffect(() => feed.setState({ isInFront }), [feed, isInFront]);

  const [isHintLeft, setHintLeft] = useState(false);
  useEffect(() => void isCardHintLeft().then(setHintLeft), []);
  const isClearForHints = useIsClearForHints(isHintLeft && isInFront && !arePopupsAhead);
  useEffect(() => feed.setState({ isClearForHints }), [feed, isClearForHints]);

  useEffect(() => {
    if (isFocused) logScreenEvent(AnalyticsConstants.VIEWED_HOME_SCREEN, ON_HOME_SCREEN);
  }, [isFocused, isTabActive]);
}
