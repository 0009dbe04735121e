import { peopleOf } from '../../world/bookings';
import { allIssues } from '../../world/helpCatalogue';
import { orderNumber } from '../../world/payments';
import type { Ticket } from '../../world/support';
import { callPayment, orderRow, payoutRow } from '../../world/supportPayments';
import { supportCall } from '../../world/supportSessions';
import type { Person, World } from '../../world/types';

const issuesOf = ({ issueIds }: Ticket) =>
  allIssues
    .filter(({ issue_id }) => issueIds.includes(issue_id))
    .map(({ issue_id, title }) => ({ id: issue_id, name: title }));

/** A ticket with the session or payment that it is about: at most one of the three is set. */
export const ticketRow = (world: World, me: Person, ticket: Ticket) => ({
  id: ticket.id,
  created_on: ticket.created_on,
  title: ticket.title,
  description: ticket.description,
  status: ticket.status,
  type: ticket.type,
  issues: issuesOf(ticket),
  status_info: ticket.status_info,
  remarks: ticket.remarks,
  is_viewed: ticket.is_viewed,
  ...subjectOf(world, me, ticket),
});

function subjectOf(world: World, me: Person, { reference }: Ticket) {
  const isMeant = (id: number) => String(id) === reference?.id;
  const booking =
    reference?.type === 'booking'
      ? world.bookings.find(
          (record) => isMeant(record.id) && Object.values(peopleOf(world, record)).includes(me),
        )
      : undefined;
  const payout =
    reference?.type === 'tavunexpertpayout'
      ? world.payouts.records.find(
          ({ transaction_id, hostId }) => isMeant(transaction_id) && hostId === me.id,
        )
      : undefined;
  const order =
    reference?.type === 'order'
      ? world.payments.orders.find(
          (record) => isMeant(orderNumber(world.payments, record)) && record.personId === me.id,
        )
      : undefined;
  return {
    booking: booking ? { ...supportCall(world, me, booking), ...callPayment(me, booking) } : null,
    payout: payout ? payoutRow(payout) : null,
    order: order ? orderRow(world, order) : null,
  };
}
