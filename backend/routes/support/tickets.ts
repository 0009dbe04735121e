import { FormSourceType, TicketStatus } from '@/constants/enums';
import { answer, createRoutes, refuse, signedIn } from '../../http/context';
import { filesOf, MEGABYTE, readForm, textOf } from '../../http/forms';
import { allIssues } from '../../world/helpCatalogue';
import { formFor, type Ticket } from '../../world/support';
import { addTicket, isOver, isWaiting, ticketsOf, update } from '../../world/tickets';
import type { Person, World } from '../../world/types';
import { keepUpload } from '../uploads';
import { ticketRow } from './ticketRow';

const SHORTEST_DESCRIPTION = 15;

const ticketOf = (world: World, me: Person, id: unknown): Ticket =>
  ticketsOf(world, me).find((ticket) => String(ticket.id) === String(id)) ??
  refuse(404, 'There is no such ticket');

async function keepImages(world: World, files: File[]) {
  const { file_limit, file_size_limit } = world.support.limits;
  if (files.length > file_limit) refuse(400, `At most ${file_limit} images`);
  if (files.some(({ size }) => size > file_size_limit * MEGABYTE)) refuse(413, 'An image is too large');
  return Promise.all(files.map((file) => keepUpload(world, file)));
}

function requireDescription(text: string) {
  if (text.trim().length < SHORTEST_DESCRIPTION) refuse(400, 'The description is too short');
  return text;
}

export const supportTickets = createRoutes()
  .get('/help-and-support/v2/form/', signedIn, (c) => {
    const { world, me } = c.var;
    const source = Number(c.req.query('source'));
    if (source === FormSourceType.CREATE) return answer(c, formFor(world.support, source));
    return answer(c, formFor(world.support, source, ticketOf(world, me, c.req.query('ticket_id'))));
  })

  .post('/help-and-support/tickets/', signedIn, async (c) => {
    const { world, me } = c.var;
    const form = await readForm(c);
    const description = requireDescription(textOf(form, 'description'));
    const attachments = await keepImages(world, filesOf(form, 'files'));
    const issueIds = form.getAll('issues').map(Number);
    const [id, type] = [textOf(form, 'reference_entity_id'), textOf(form, 'reference_entity_type')];

    const ticket = addTicket(world, me, {
      type: Number(textOf(form, 'type')),
      reference: id && type ? { id, type } : null,
      issueIds,
      title: allIssues.find(({ issue_id }) => issueIds.includes(issue_id))?.title ?? 'General question',
      description,
    });
    ticket.updates[0]!.attachments = attachments;
    return c.json(ticketRow(world, me, ticket), 201);
  })

  .get('/help-and-support/tickets/:id/timeline/', signedIn, (c) => {
    const { world, me } = c.var;
    const ticket = ticketOf(world, me, c.req.param('id'));
    ticket.is_viewed = true;
    return answer(c, {
      is_ticket_resolved: isOver(ticket),
      is_ticket_reopen_enable: ticket.status === TicketStatus.RESOLVED,
      action_required: { is_enable: isWaiting(ticket) },
      data: ticket.updates.map((row) => ({ ticket_id: ticket.id, ...row })),
      ticket_data: ticketRow(world, me, ticket),
    });
  })

  .post('/help-and-support/tickets/:id/reply/', signedIn, async (c) => {
    const { world, me } = c.var;
    const ticket = ticketOf(world, me, c.req.param('id'));
    if (isOver(ticket)) refuse(409, 'This ticket is closed');
    // A form that asks for nothing may be sent without a body.
    const form = c.req.header('Content-Type') ? await readForm(c) : new FormData();
    update(ticket, {
      title: 'You replied',
      action_taken_by: 'user',
      status: TicketStatus.PENDING,
      description: textOf(form, 'description') || null,
      attachments: await keepImages(world, filesOf(form, 'attachments')),
    });
    return c.json({ message: 'Your reply was sent' }, 201);
  })

  .post('/help-and-support/tickets/:id/reopen/', signedIn, async (c) => {
    const { world, me } = c.var;
    const ticket = ticketOf(world, me, c.req.param('id'));
    if (ticket.status !== TicketStatus.RESOLVED) refuse(409, 'This ticket cannot be reopened');
    const form = await readForm(c);
    update(ticket, {
      title: 'You reopened the ticket',
      action_taken_by: 'user',
      status: TicketStatus.REOPENED,
      description: requireDescription(textOf(form, 'description')),
      attachments: await keepImages(world, filesOf(form, 'attachments')),
    });
    return answer(c, { message: 'The ticket is open again' });
  })

  .post('/help-and-support/tickets/:id/resolve/', signedIn, (c) => {
    const ticket = ticketOf(c.var.world, c.var.me, c.req.param('id'));
    if (isOver(ticket)) refuse(409, 'This ticket is closed');
    update(ticket, {
      title: 'You marked the ticket as resolved',
      action_taken_by: 'user',
      status: TicketStatus.RESOLVED,
    });
    return answer(c, { message: 'The ticket is resolved' });
  });
