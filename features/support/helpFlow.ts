import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { globalValues } from '@/core/state/globalValues';

/** Event properties that nearly every screen of help and support sends: who is being helped. */
export function inHelpFlow() {
  const { isHost, user } = globalValues.getState();
  return { [A.IS_HOST]: isHost, [A.USER_ID]: user?.user_id, [A.LABEL]: A.HELP_AND_SUPPORT_FLOW };
}
