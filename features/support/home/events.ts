import { logScreenEvent, logTapEvent } from '@/analytics/events';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { inHelpFlow } from '../helpFlow';
import type { QuickHelpQuestion } from '../questions';
import type { SupportHome } from '../useCustomerSupportV2';

const ON_HOME = { [A.LABEL]: A.HELP_AND_SUPPORT_FLOW, [A.SCREEN_NAME]: A.HELP_AND_SUPPORT_SCREEN };

const withCounts = ({ raisedTicketSection: { activeTicket, actionPendingTicket } }: SupportHome) => ({
  ...inHelpFlow(),
  ...ON_HOME,
  [A.ACTIVE_TICKET_COUNT]: activeTicket.count,
  [A.ACTION_PENDING_COUNT]: actionPendingTicket.count,
});

export const logHomeViewed = (home: SupportHome) => logScreenEvent(A.VIEWED_SUPPORT_SCREEN, withCounts(home));
export const logTicketsTap = (home: SupportHome) => logTapEvent(A.TAP_RAISED_TICKETS, withCounts(home));

export const logCategoryTap = (event: string, properties?: object) =>
  logTapEvent(event, { ...inHelpFlow(), ...ON_HOME, ...properties });

export const logViewAllTap = () => logTapEvent(A.TAP_VIEW_ALL_CTA, ON_HOME);

export const logQuestionTap = ({ issueId }: QuickHelpQuestion) =>
  logTapEvent(A.TAP_ISSUE_CARD, { ...ON_HOME, [A.ISSUE_ID]: issueId ?? '' });
