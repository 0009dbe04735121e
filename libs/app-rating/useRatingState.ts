import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { RatingState } from './enums';
import { reasonsFor, toggled } from './reasons';
import { DEFAULT_THRESHOLD, type RatingReason } from './transforms';

export interface RatingStateOptions {
  /** Where each opening begins. */
  currentRating?: number;
  currentRatingState?: RatingState;
  /** Ratings above it are high. */
  threshold?: number;
  isVisible?: boolean;
  /** For every number of stars. They may come after the stars. */
  reasons?: RatingReason[];
  onRatingChange?: (rating: number) => void;
  /** Told of every change. */
  onRatingStateChange?: (state: RatingState) => void;
}

/** What the rating sheet knows. A low rating asks for reasons, a high one for a review. */
export function useRatingState({
  currentRating = 0,
  currentRatingState = RatingState.UNRATED,
  threshold = DEFAULT_THRESHOLD,
  isVisible,
  reasons = [],
  onRatingChange,
  onRatingStateChange,
}: RatingStateOptions) {
  const start = { rating: currentRating, ratingState: currentRatingState, selectedReasons: [] as number[] };
  const [state, setState] = useState(start);
  const { rating, ratingState } = state;

  const [wasVisible, setWasVisible] = useState(isVisible);
  if (isVisible !== wasVisible) {
    setWasVisible(isVisible);
    if (isVisible && wasVisible === false) setState(start);
  }

  const reported = useRef(ratingState);
  const report = useEffectEvent((changed: RatingState) => onRatingStateChange?.(changed));
  useEffect(() => {
    if (ratingState === reported.current) return;
    reported.current = ratingState;
    report(ratingState);
  }, [ratingState]);

  /** A high rating is final until the sheet opens again. */
  function handleRatingChange(given: number) {
    if (ratingState === RatingState.HIGH_RATING) return;
    const next = given > threshold ? RatingState.HIGH_RATING : RatingState.LOW_RATING;
    setState({ rating: given, ratingState: next, selectedReasons: [] });
    onRatingChange?.(given);
  }

  return {
    ...state,
    reasons: reasonsFor(rating, reasons),
    handleRatingChange,
    handleReasonToggle: (id: number) =>
      setState((now) => ({ ...now, selectedReasons: toggled(now.selectedReasons, id) })),
  };
}
