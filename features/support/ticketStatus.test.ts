import { TicketRequestStatus, TicketStatus } from '@/constants/enums';
import { getTicketStatusText } from './ticketStatus';

test.each([
  [TicketStatus.OPEN, 'Active Ticket'],
  [TicketStatus.REOPENED, 'Active Ticket'],
  [TicketStatus.ACTION_PENDING, 'Action Pending'],
  [TicketRequestStatus.ATTACHMENT_REQUESTED, 'Action Pending'],
  [TicketRequestStatus.WRITE_UP_REQUESTED, 'Action Pending'],
  [TicketStatus.RESOLVED, 'Resolved Ticket'],
  [TicketStatus.CLOSED, 'Closed'],
  [TicketStatus.NOT_ABLE_TO_CONNECT, ''],
  [10, ''],
  ['2' as never, ''],
  [undefined, ''],
])('the ticket status %j reads "%s"', (status, text) => expect(getTicketStatusText(status)).toBe(text));
