import { useEffect, useEffectEvent, useReducer, useRef, useState } from 'react';
import { RatingState } from './enums';
import { fetchReasons, reasonsFor, type RatingReason } from './reasons';
import { nextSheetState, openedWith } from './ratingSheetState';
import { DEFAULT_THRESHOLD } from './transforms';

export interface RatingStateOptions {
  /** Where each opening begins. */
  currentRating?: number;
  currentRatingState?: RatingState;
  /** Ratings above it are high. */
  threshold?: number;
  isVisible?: boolean;
  /** The owner is loading the reasons. */
  isFetching?: boolean;
  onRatingChange?: (rating: number) => void;
  /** Told of every change. */
  onRatingStateChange?: (state: RatingState) => void;
  onFetchReasons?: () => Promise<RatingReason[]>;
}

/** What the rating sheet knows. A low rating asks for reasons, a high one for a review. */
export function useRatingState({
  currentRating = 0,
  currentRatingState = RatingState.UNRATED,
  threshold = DEFAULT_THRESHOLD,
  isVisible,
  isFetching = false,
  onRatingChange,
  onRatingStateChange,
  onFetchReasons,
}: RatingStateOptions) {
  const [state, send] = useReducer(nextSheetState, openedWith(currentRating, currentRatingState));
  const { rating, ratingState, storedReasons, selectedReasons } = state;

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

  async function handleRatingChange(given: number) {
    if (ratingState === RatingState.HIGH_RATING) return;
    send({ type: 'rated', rating: given, threshold });
    onRatingChange?.(given);
    const isFirstLowRating = ratingState === RatingState.UNRATED && given <= threshold;
    if (!isFirstLowRating || isFetching) return;
    const reasons = await fetchReasons(onFetchReasons);
    if (reasons) send({ type: 'reasonsCame', reasons });
  }

  return {
    rating,
    ratingState,
    reasons: reasonsFor(rating, storedReasons),
    selectedReasons,
    handleRatingChange,
    handleReasonToggle: (id: number) => send({ type: 'reasonToggled', id }),
  };
}
