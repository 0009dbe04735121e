import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { logScreenEvent } from '@/analytics/events';
import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { useIsClearForHints } from '@/ui/tooltip/useIsClearForHints';
import { useOfferContext } from '../wallet/offers/OfferProvider';
import { isCardHintLeft } from './card/hints';
import { ON_HOME_SCREEN } from './events';
import type { FeedStore } from './feedStore';
import { areOffersPending } from './popups/popupRules';

interface FeedAttentionProps {
  feed: FeedStore;
  isTabActive: boolean;
  isStartUpActionHandled: boolean;
}

/** Tells the feed when people look at it. A component of its own: coming back to the list doesn't draw it again. */
export function FeedAttention({ feed, isTabActive, isStartUpActionHandled }: FeedAttentionProps) {
  const isFocused = useIsFocused();
  const isInFront = isFocused && isTabActive;
  useEffect(() => feed.setState({ isInFront }), [feed, isInFront]);

  const offersPending = areOffersPending(useOfferContext());
  const [isHintLeft, setHintLeft] = useState(false);
  useEffect(() => void isCardHintLeft().then(setHintLeft), []);
  const isClearForHints = useIsClearForHints(
    isHintLeft && isInFront && isStartUpActionHandled && !offersPending,
  );
  useEffect(() => feed.setState({ isClearForHints }), [feed, isClearForHints]);

  useEffect(() => {
    if (isFocused) logScreenEvent(AnalyticsConstants.VIEWED_HOME_SCREEN, ON_HOME_SCREEN);
  }, [isFocused, isTabActive]);

  return null;
}
