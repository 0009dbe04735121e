import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { getTicketStatusText } from '../ticketStatus';
import type { TicketAnalyticsData } from '../types';

/** What the events of a ticket's parts have in common. */
export const ticketProperties = ({ id, status, entityType, entityId }: TicketAnalyticsData) => ({
  [A.LABEL]: A.HELP_AND_SUPPORT_FLOW,
  [A.SCREEN_NAME]: A.TICKET_DETAIL_SCREEN,
  [A.TICKET_ID]: id ?? '',
  [A.TICKET_STATUS]: getTicketStatusText(status),
  [A.REFERENCE_TYPE]: entityType ?? '',
  [A.REFERENCE_ID]: entityId ?? '',
});
