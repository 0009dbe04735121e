/*
 * Opens two support tickets about a person's finished calls and moves each on with an update, all
 * dated back from now.
 */
import { CustomerSupportScreenConfigType, TicketRequestStatus, TicketStatus } from '@/constants/enums';
import { finishedCallsOf } from './bookings';
import { minutesFromNow } from './times';
import { addTicket, update } from './tickets';
import type { Person, World } from './types';

/** One ticket that waits for a picture, and one that has been settled. */
export function addPastTickets(world: World, me: Person) {
  // Skips the first finished call and takes the next two. With fewer than three calls, no ticket
  // is made.
  const [, latest, earlier] = finishedCallsOf(world, me);
  if (!latest || !earlier) return;
  // Hours become minutes here: 70 hours ago is 4200 minutes back.
  const about = ({ id }: { id: number }, hoursAgo: number) => ({
    type: CustomerSupportScreenConfigType.CALL,
    reference: { type: 'booking', id: String(id) },
    created_on: minutesFromNow(-hoursAgo * 60),
  });

  const settled = addTicket(world, me, {
    ...about(earlier, 70),
    issueIds: [102],
    title: 'I could not hear the other person',
    description: 'There was only noise for the first two minutes.',
  });
  // Dated 50 hours ago, so the answer comes 20 hours after the ticket was opened.
  update(settled, {
    title: 'We have returned 20 coins',
    description: 'Thank you for telling us.',
    status: TicketStatus.RESOLVED,
    created_at: minutesFromNow(-50 * 60),
  });

  const waiting = addTicket(world, me, {
    ...about(latest, 5),
    issueIds: [101],
    title: 'The call was cut off',
    description: 'It ended by itself after half a minute.',
  });
  // Three hours after opening, the ticket asks for an attachment.
  update(waiting, {
    title: 'Please send us a picture of what you saw',
    status: TicketRequestStatus.ATTACHMENT_REQUESTED,
    created_at: minutesFromNow(-2 * 60),
  });
}
