import { logTapEvent } from '@/analytics/events';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { CustomerSupportScreenConfigType, PaymentSupportRenderType } from '@/constants/enums';
import { navigateTo } from '@/core/navigation/navigationService';
import { globalValues } from '@/core/state/globalValues';
import { getCustomerSupportScreenConfigKey, getTicketStatusText } from '../ticketStatus';
import type { SupportTicket } from './ticketRows';

const { CALLS, EARNING, WITHDRAWAL, TRANSACTIONS } = PaymentSupportRenderType;

/** What a ticket is about, with the name of the payment list that would show it. */
function referenceOf({ booking, payout, order }: SupportTicket) {
  if (booking) return { ...booking, renderType: globalValues.getState().isHost ? EARNING : CALLS };
  if (payout) return { ...payout, renderType: WITHDRAWAL };
  return order && { ...order, renderType: TRANSACTIONS };
}

/** Opens the screen of what it is about, which calls `onViewed` if the ticket was unread. */
export function openTicket(ticket: SupportTicket, onViewed: () => void) {
  const { id, type, issues, status, isViewed } = ticket;
  const reference = referenceOf(ticket);
  logTapEvent(A.TAP_TICKET_CARD, {
    [A.LABEL]: A.HELP_AND_SUPPORT_FLOW,
    [A.SCREEN_NAME]: A.RAISED_TICKETS_SCREEN,
    [A.TICKET_ID]: String(id),
    [A.ISSUE_ID]: issues[0]?.id ?? '',
    [A.TICKET_STATUS]: getTicketStatusText(status),
    [A.REFERENCE_TYPE]: getCustomerSupportScreenConfigKey(type) ?? '',
    [A.REFERENCE_ID]: reference?.id ?? '',
  });

  const ticketDetail = { id, status, isViewed };
  // Without the id that the screen hands over: it is not the ticket's, but that of what the ticket is about.
  const updateItemViewedStatus = () => onViewed();
  if (!reference)
    return navigateTo('OtherIssueDetailsScreen', { item: ticketDetail, updateItemViewedStatus });
  const params = { item: { ...reference, ticketDetail }, updateItemViewedStatus };
  return type === CustomerSupportScreenConfigType.CALL
    ? navigateTo('CallFormDetailsScreen', params)
    : navigateTo('PaymentDetailsScreen', params);
}
