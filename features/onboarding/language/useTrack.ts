import { logScreenEvent, logTapEvent } from '@/analytics/events';
import { AnalyticsConstants } from '@/constants/analyticsConstants';
import type { StoredUser } from '@/core/models/user';

const screen = { screen_name: AnalyticsConstants.LANGUAGE_SCREEN };

const track = {
  trackScreenView: (user: StoredUser | null) => {
    if (!user) return;
    logScreenEvent(AnalyticsConstants.VIEWED_LANGUAGE_SCREEN, {
      ...screen,
      user_name: user.name,
      gender: user.gender,
    });
  },

  trackBackPress: () => logTapEvent(AnalyticsConstants.TAP_BACK, screen),

  trackContinuePress: (languageId: string | null, user: StoredUser | null) => {
    if (!user || languageId === null) return;
    logTapEvent(AnalyticsConstants.TAP_CONTINUE_LANGUAGE, {
      ...screen,
      user_name: user.name,
      gender: user.gender,
      avatar_id: user.avatar_id,
      interests: user.interests,
      summary: user.description,
      preferred_languages: [Number(languageId)],
    });
  },
};

export const useTrack = () => track;
