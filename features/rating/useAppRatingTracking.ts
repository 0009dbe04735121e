import { logImpressionEvent, logScreenEvent, logTapEvent } from '@/analytics/events';
import { Strings } from '@/constants/strings';

interface RatingContext {
  screen_name: string;
  /** What is rated, or what made the app ask. */
  reference_type?: string;
  reference_id?: number | string;
  rating_flow_type: string;
}

/** What somebody has sent. */
export interface SentRating {
  rating_value: number;
  /** Ids of the chips. */
  selected_tags?: number[];
  feedback_text?: string;
}

const tagsOf = ({ selected_tags: ids }: SentRating) => (ids?.length ? JSON.stringify(ids) : undefined);

/** The events of the rating flows, one function each. Empty fields of the context are left out. */
export function useAppRatingTracking(context: RatingContext) {
  const given = Object.entries(context).filter(([, value]) => Boolean(value));
  const baseProps = { ...Object.fromEntries(given), label: 'rating_flow' };
  const rated = (rating_value: number) => ({ ...baseProps, rating_value });
  const withRating = (log: typeof logTapEvent, name: string) => (rating: number) => log(name, rated(rating));

  return {
    trackTapRating: withRating(logTapEvent, 'tap_rating'),

    trackViewedHostRatingScreen: () => logScreenEvent('viewed_host_rating_screen', baseProps),
    trackViewedRatingFeedbackScreen: withRating(logScreenEvent, 'viewed_rating_feedback_screen'),
    trackTapRatingSubmit: (sent: SentRating) =>
      logTapEvent('tap_rating_submit', { ...baseProps, ...sent, selected_tags: tagsOf(sent) }),
    trackCloseHostRatingScreen: withRating(logTapEvent, 'close_host_rating_screen'),
    trackViewedFeedbackReceivedToast: withRating(logImpressionEvent, 'viewed_feedback_received_toast'),

    trackViewedAppRatingBs: () => logScreenEvent('viewed_app_rating_bs', baseProps),
    trackViewedAppRatingFeedbackBs: withRating(logScreenEvent, 'viewed_app_rating_feedback_bs'),
    trackTapAppRatingSubmit: ({ feedback_text, ...sent }: SentRating) =>
      logTapEvent('tap_app_rating_submit', {
        ...baseProps,
        ...sent,
        selected_tags: tagsOf(sent),
        ...(feedback_text && { feedback_text }),
      }),
    trackCloseAppRatingBs: withRating(logTapEvent, 'close_app_rating_bs'),
    trackViewedAppFeedbackReceivedToast: withRating(logImpressionEvent, 'viewed_app_feedback_received_toast'),

    trackViewedStoreRatingBs: (rating: number) =>
      logScreenEvent('viewed_store_rating_bs', {
        ...rated(rating),
        screen_name: Strings.SCREEN_APP_RATING,
        rating_flow_type: Strings.RATING_FLOW_STORE_RATING,
        play_store_nudge: true,
      }),
    trackTapRateUsOnStore: () =>
      logTapEvent('tap_rate_us_on_store', {
        ...baseProps,
        screen_name: Strings.SCREEN_PLAYSTORE_NUDGE_BOTTOM_SHEET,
      }),
    trackCloseStoreRatingBs: (rating: number) =>
      logTapEvent('close_store_rating_bs', {
        ...rated(rating),
        rating_flow_type: Strings.RATING_FLOW_STORE_RATING,
      }),

    trackViewedAppRatingScreen: () => logScreenEvent('viewed_app_rating_screen', baseProps),
    trackViewedAppRatingFeedbackScreen: withRating(logScreenEvent, 'viewed_app_rating_feedback_screen'),
    trackCloseAppRatingScreen: () => logTapEvent('close_app_rating_screen', baseProps),
  };
}
