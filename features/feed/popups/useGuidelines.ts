import { attempt } from '@/core/errors';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { updateUserDetails } from '../../profile/updateUserDetails';

const ACKNOWLEDGED = { acknowledged_community_guidelines: true };

/** Asks once. The server hears of the agreement as soon as it can be reached; if the app ends before, the next start asks. */
export function useGuidelines() {
  const { user, setUser } = useGlobalContext('user');

  function onAgree() {
    setUser((current) => current && { ...current, ...ACKNOWLEDGED });
    void attempt('Error saving the agreement to the guidelines:', () =>
      updateUserDetails(ACKNOWLEDGED, { untilAnswered: true, shouldInitializeApp: false }),
    );
  }

  return { isRequested: user !== null && user.acknowledged_community_guidelines !== true, onAgree };
}
