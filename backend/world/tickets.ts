import { CustomerSupportScreenConfigType, TicketRequestStatus, TicketStatus } from '@/constants/enums';
import type { Ticket, TicketUpdate } from './support';
import type { Person, World } from './types';

const { OPEN, RESOLVED, CLOSED, ACTION_PENDING } = TicketStatus;
const waitingStatuses: number[] = [ACTION_PENDING, ...Object.values(TicketRequestStatus)];

export const ticketsOf = ({ support }: World, me: Person) =>
  support.tickets.filter(({ personId }) => personId === me.id);

export const isWaiting = ({ status }: Ticket) => waitingStatuses.includes(status);
export const isOver = ({ status }: Pick<Ticket, 'status'>) => status === RESOLVED || status === CLOSED;
export const isActive = (ticket: Ticket) => !isOver(ticket);

export function addTicket(world: World, me: Person, fields: Partial<Ticket> = {}): Ticket {
  const { support } = world;
  const created_on = fields.created_on ?? new Date().toISOString();
  const status = fields.status ?? OPEN;
  const ticket: Ticket = {
    id: 9000 + support.tickets.length + 1,
    personId: me.id,
    type: CustomerSupportScreenConfigType.OTHER,
    reference: null,
    issueIds: [],
    title: 'General question',
    description: '',
    status,
    created_on,
    is_viewed: true,
    resolved_on: isOver({ status }) ? created_on : null,
    remarks: null,
    status_info: null,
    updates: [],
    ...fields,
  };
  if (!fields.updates) {
    update(ticket, { title: 'You raised a ticket', action_taken_by: 'user', created_at: created_on });
  }
  support.tickets.push(ticket);
  return ticket;
}

/** One more row of the ticket's history. A new status holds from then on. */
export function update(ticket: Ticket, fields: Partial<TicketUpdate>) {
  const {
    status = ticket.status,
    action_taken_by = 'support',
    created_at = new Date().toISOString(),
  } = fields;
  if (status !== ticket.status) {
    ticket.status = status;
    ticket.resolved_on = isOver(ticket) ? created_at : null;
  }
  if (action_taken_by === 'support') ticket.is_viewed = false;
  ticket.updates.unshift({
    title: 'We are looking into it',
    description: null,
    attachments: [],
    ...fields,
    status,
    action_taken_by,
    created_at,
  });
}

/** The ticket about a session or payment, as that one's row carries it. */
export function ticketDetail(world: World, me: Person, type: string, id: number | string) {
  const ticket = ticketsOf(world, me).findLast(
    ({ reference }) => reference?.type === type && reference.id === String(id),
  );
  return ticket ? { id: ticket.id, status: ticket.status, is_viewed: ticket.is_viewed } : null;
}
