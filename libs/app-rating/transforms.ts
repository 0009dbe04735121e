import { numberOf, textOf } from '../requests';

type Raw<Fields> = { [Name in keyof Fields]?: Fields[Name] | null } | null | undefined;

type RawChip = Raw<{
  id: number;
  feedback_message: string;
  rating: number;
  priority: number;
  is_host_feedback_message: boolean;
}>;

export type RawChips = Raw<{ data: RawChip[]; config: Raw<{ app_store_rating_threshold: number }> }>;

/** Ratings above it are high. */
export const DEFAULT_THRESHOLD = 4;

const transformFeedbackChip = (chip: RawChip) => ({
  id: chip?.id ?? 0,
  feedbackMessage: textOf(chip?.feedback_message) ?? '',
  rating: chip?.rating ?? 0,
  priority: chip?.priority ?? 0,
  isHostFeedbackMessage: chip?.is_host_feedback_message ?? false,
});

/** A reason as the server offers it with a number of stars. Its `feedbackMessage` is the `label` that the views draw. */
export type FeedbackChip = ReturnType<typeof transformFeedbackChip>;

/** The same as the views take it. */
export interface RatingReason {
  id: number;
  label: string;
  rating: number;
  priority?: number;
}

export const transformFeedbackChipsToReasons = (chips: FeedbackChip[] = []): RatingReason[] =>
  chips.map(({ id, feedbackMessage, rating, priority }) => ({
    id,
    label: feedbackMessage,
    rating,
    priority,
  }));

export const transformFetchFeedbackChips = (body: RawChips) => ({
  feedbackChips: Array.isArray(body?.data) ? body.data.map(transformFeedbackChip) : [],
  appStoreRatingThreshold: numberOf(body?.config?.app_store_rating_threshold) ?? DEFAULT_THRESHOLD,
});

/** Of an app rating, and of the store's. */
export const transformThanks = (body: Raw<{ message: string }>) => ({ message: textOf(body?.message) ?? '' });

export const transformSubmitListenerFeedback = (
  body: Raw<{
    message: string;
    show_app_rating_modal: boolean;
    favourite_listener: Raw<{ show_add_to_favourite: boolean; expert_name: string }>;
  }>,
) => ({
  ...transformThanks(body),
  showAppRatingModal: body?.show_app_rating_modal ?? false,
  favouriteListener: body?.favourite_listener
    ? {
        showAddToFavourite: body.favourite_listener.show_add_to_favourite ?? false,
        expertName: textOf(body.favourite_listener.expert_name) ?? '',
      }
    : null,
});
