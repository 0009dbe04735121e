import { useEffect, useEffectEvent, useReducer, useRef, useState } from 'react';
import { RatingState } from './enums';
import { reasonsFor } from './reasons';
import { nextSheetState, openedWith } from './ratingSheetState';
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
  const [state, send] = useReducer(nextSheetState, openedWith(currentRating, currentRatingState));
  const { rating, ratingState, selectedReasons } = state;

  const [wasVisible, setWasVisible] = useState(isVisible);
  if (isVisible !== wasVisible) {
    setWasVisible(isVisible);
    if (isVisible && wasVisible === false)
      send({ type: 'opened', rating: currentRating, ratingState: currentRatingState });
  }

  const reported = useRef(ratingState);
  const report = useEffectEvent((changed: RatingState) => onRatingStateChange?.(changed));
  useEffect(() => {
    if (ratingState === reported.current) return;
    reported.current = ratingState;
    report(ratingState);
  }, [ratingState]);

  function handleRatingChange(given: number) {
    if (ratingState === RatingState.HIGH_RATING) return;
    send({ type: 'rated', rating: given, threshold });
    onRatingChange?.(given);
  }

  return {
    rating,
    ratingState,
    reasons: reasonsFor(rating, reasons),
    selectedReasons,
    handleRatingChange,
    handleReasonToggle: (id: number) => send({ type: 'reasonToggled', id }),
  };
}
