import { logGenericEvent } from '@/analytics/events';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { languageIdsOf } from '@/core/models/user';
import { globalValues } from '@/core/state/globalValues';
import { handleSendEmail } from '@/core/utils/supportEmail';

/** Opens a mail to support. `noLanguages` is what the event says of somebody without a language list. */
export function contactSupport(address: string, noLanguages?: string): void {
  const { user } = globalValues.getState();
  const languageIds = languageIdsOf(user)?.join(', ') ?? noLanguages;
  logGenericEvent(A.TAP_CONTACT_CUSTOMER_SUPPORT, {
    [A.MOBILE_NUMBER]: user?.mobile_no,
    ...(languageIds !== undefined && { [A.PREFERRED_LANGUAGES]: languageIds }),
  });
  const languages = user?.preferred_languages?.map(({ name }) => name).join(', ');
  handleSendEmail(address, user?.mobile_no ?? 0, languages ?? '');
}
