import { create } from 'zustand';
import { RatingState, TRIGGER_SOURCE, type TriggerSource } from '@/libs/app-rating/enums';

/** What made the app ask for a rating. */
export interface RatingTrigger {
  source: TriggerSource;
  /** Of the booking, or of the payout's transaction; 0 for none. */
  entityId: number | string;
  entityType: string;
}

const NO_PROMPT = {
  /** Whichever screen with a rating sheet is focused shows it. */
  showRating: false,
  /** 0 to 5; 0 is none. */
  currentRating: 0,
  /** The step at which the sheet opens. */
  currentRatingState: RatingState.UNRATED as RatingState,
  trigger: null as RatingTrigger | null,
};

export type RatingPrompt = typeof NO_PROMPT;

interface RatingStore extends RatingPrompt {
  setShowRating: (showRating: boolean) => void;
  setCurrentRating: (currentRating: number) => void;
  setCurrentRatingState: (currentRatingState: RatingState) => void;
  setTrigger: (trigger: RatingTrigger) => void;
  reset: () => void;
}

/** Whoever learns that it is time to ask for a rating says so here. The next screen that has a rating sheet shows it. */
export const useAppRatingStore = create<RatingStore>((set) => ({
  ...NO_PROMPT,
  setShowRating: (showRating) => set({ showRating }),
  setCurrentRating: (currentRating) => set({ currentRating }),
  setCurrentRatingState: (currentRatingState) => set({ currentRatingState }),
  setTrigger: (trigger) => set({ trigger }),
  reset: () => set(NO_PROMPT),
}));

const ENTITY_TYPES: Partial<Record<TriggerSource, string>> = {
  [TRIGGER_SOURCE.ORDER]: 'payment',
  [TRIGGER_SOURCE.PAYOUT]: 'payout',
};

export const createTriggerData = (
  source: TriggerSource,
  entityId: RatingTrigger['entityId'],
): RatingTrigger => ({ source, entityId, entityType: ENTITY_TYPES[source] ?? 'booking' });
