import { logTapEvent } from '@/analytics/events';
import { useViewEvent } from '@/analytics/useViewEvent';
import { AnalyticsConstants } from '@/constants/analyticsConstants';
import type { Interest } from '@/core/models/user';
import { useGlobalContext } from '@/core/state/GlobalContext';
import type { UserDetails } from '../../session/ownProfile';

export function useEditProfileEvents(isShown: boolean) {
  const { user, isHost } = useGlobalContext('user', 'isHost');
  const screen_name = AnalyticsConstants.EDIT_PROFILE_SCREEN;
  const asUser = { screen_name, user_id: user?.user_id };
  const byRole = { screen_name, [isHost ? 'host_id' : 'user_id']: user?.user_id };
  useViewEvent(AnalyticsConstants.VIEWED_EDIT_PROFILE_SCREEN, asUser, isShown);

  return {
    tappedSuggestion: () => logTapEvent(AnalyticsConstants.TAP_USERNAME_SUGGESTION_CHIP, asUser),
    tappedInterest: ({ id, name }: Interest) =>
      logTapEvent(AnalyticsConstants.TAP_CATEGORY_SELECTION_CHIP, {
        ...byRole,
        interest_id: id,
        interest: name,
      }),
    tappedUpdate: (changes: UserDetails, activeAvatarId: number | undefined) =>
      logTapEvent(AnalyticsConstants.TAP_UPDATE_PROFILE_CTA, {
        ...byRole,
        user_name: changes.name ?? user?.name,
        avatar_id: activeAvatarId,
        interests: changes.interests ?? user?.interests,
        summary: changes.description || user?.description,
      }),
  };
}
