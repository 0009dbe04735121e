import { RatingState } from './enums';
import { toggled } from './reasons';

export interface SheetState {
  /** 0 to 5; 0 is none. */
  rating: number;
  ratingState: RatingState;
  /** Ids, in the order in which they were picked. */
  selectedReasons: number[];
}

type SheetEvent =
  | { type: 'opened'; rating: number; ratingState: RatingState }
  | { type: 'rated'; rating: number; threshold: number }
  | { type: 'reasonToggled'; id: number };

export const openedWith = (rating: number, ratingState: RatingState): SheetState => ({
  rating,
  ratingState,
  selectedReasons: [],
});

/** A high rating is final until the sheet opens again. */
export function nextSheetState(state: SheetState, event: SheetEvent): SheetState {
  switch (event.type) {
    case 'opened':
      return openedWith(event.rating, event.ratingState);
    case 'rated': {
      if (state.ratingState === RatingState.HIGH_RATING) return state;
      const { rating, threshold } = event;
      const ratingState = rating > threshold ? RatingState.HIGH_RATING : RatingState.LOW_RATING;
      return { ...state, rating, ratingState, selectedReasons: [] };
    }
    case 'reasonToggled':
      return { ...state, selectedReasons: toggled(state.selectedReasons, event.id) };
  }
}
