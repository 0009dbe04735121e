import { create } from 'zustand';

export interface RatingPrompt {
  /** Whichever screen with a rating sheet is focused shows it. */
  showRating: boolean;
  /** 0 to 5; 0 is none. */
  currentRating: number;
  /** The step at which the sheet opens. */
  currentRatingState: string;
}

const NO_PROMPT: RatingPrompt = { showRating: false, currentRating: 0, currentRatingState: 'unrated' };

interface RatingStore extends RatingPrompt {
  setShowRating: (showRating: boolean) => void;
  reset: () => void;
}

export const useAppRatingStore = create<RatingStore>((set) => ({
  ...NO_PROMPT,
  setShowRating: (showRating) => set({ showRating }),
  reset: () => set(NO_PROMPT),
}));
