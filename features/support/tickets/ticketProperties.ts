import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import type { TicketDetail } from '../items';
import { getTicketStatusText } from '../ticketStatus';
import type { SupportEntity } from '../types';

/** What the events about a ticket, or about what may get one, have in common. */
export const ticketProperties = (ticket: TicketDetail | undefined, entity: SupportEntity | undefined) => ({
  [A.LABEL]: A.HELP_AND_SUPPORT_FLOW,
  [A.SCREEN_NAME]: A.TICKET_DETAIL_SCREEN,
  [A.TICKET_ID]: ticket?.id ?? '',
  [A.TICKET_STATUS]: getTicketStatusText(ticket?.status),
  [A.REFERENCE_TYPE]: entity?.entityType ?? '',
  [A.REFERENCE_ID]: entity?.entityId ?? '',
});
