import { getTicketStatusText } from './ticketStatus';

test.each([
  [0, 'Active Ticket'],
  [7, 'Active Ticket'],
  [4, 'Action Pending'],
  [8, 'Action Pending'],
  [9, 'Action Pending'],
  [2, 'Resolved Ticket'],
  [3, 'Closed'],
  [6, ''],
  [10, ''],
  ['2' as never, ''],
  [undefined, ''],
])('the ticket status %j reads "%s"', (status, text) => expect(getTicketStatusText(status)).toBe(text));
