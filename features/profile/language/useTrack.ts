import { logScreenEvent, logTapEvent } from '@/analytics/events';
import { AnalyticsConstants } from '@/constants/analyticsConstants';
import type { Language } from '@/libs/language-settings';

const screen = { screen_name: AnalyticsConstants.LANGUAGE_SCREEN };

const labelOf = (source: string | undefined) =>
  source === AnalyticsConstants.PROFILE_SCREEN
    ? AnalyticsConstants.PROFILE_EDIT_FLOW
    : AnalyticsConstants.ONBOARDING_FLOW;

const track = {
  trackScreenView: (userId: number | null | undefined, source: string | undefined) =>
    logScreenEvent(AnalyticsConstants.VIEWED_LANGUAGE_SCREEN, {
      ...screen,
      user_id: userId?.toString(),
      label: labelOf(source),
    }),

  trackLanguageSelect: ({ id }: Language) =>
    logTapEvent(AnalyticsConstants.TAP_LANGUAGE_OPTION, { ...screen, selected_language: id }),

  trackContinuePress: (languageId: string | null, source: string | undefined) =>
    logTapEvent(AnalyticsConstants.TAP_CONTINUE_LANGUAGE, {
      ...screen,
      selected_language: languageId,
      label: labelOf(source),
    }),

  trackBackPress: (source: string | undefined) =>
    logTapEvent(AnalyticsConstants.TAP_BACK, { ...screen, label: labelOf(source) }),
};

export const useTrack = () => track;
