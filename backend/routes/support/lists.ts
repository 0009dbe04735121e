import type { Context } from 'hono';
import { PaymentSupportRenderType } from '@/constants/enums';
import { answer, createRoutes, refuse, signedIn, type SignedInEnv } from '../../http/context';
import { pageOf } from '../../http/pages';
import { finishedCallsOf } from '../../world/bookings';
import { issueCategories, quickHelpFor } from '../../world/helpCatalogue';
import { isHost } from '../../world/person';
import { moneyOf } from '../../world/supportPayments';
import { supportCall, supportChats } from '../../world/supportSessions';
import { isActive, isOver, isWaiting, ticketsOf } from '../../world/tickets';
import { newestFirst } from '../../world/times';
import { ticketRow } from './ticketRow';

type Asked = Context<SignedInEnv>;

const RECENT_CALLS = 5;
const paymentIcons: Record<string, string> = {
  [PaymentSupportRenderType.CALLS]: 'PhoneCall',
  [PaymentSupportRenderType.EARNING]: 'Coins',
  [PaymentSupportRenderType.WITHDRAWAL]: 'Bank',
  [PaymentSupportRenderType.TRANSACTIONS]: 'Wallet',
};

const page = (c: Asked, rows: readonly unknown[], description?: string) =>
  answer(c, { ...pageOf(c, rows, c.var.world.support.pageSize), description });

function calls(c: Asked) {
  const { world, me } = c.var;
  const rows = finishedCallsOf(world, me).map((booking) => supportCall(world, me, booking));
  return page(c, rows, 'Choose the call that you need help with');
}

const chats = (c: Asked) =>
  page(c, supportChats(c.var.world, c.var.me), 'Choose the chat that you need help with');

const counter = (count: number) => ({ count, is_visible: count > 0 });

/** The lists in which people find what they need help with. */
export const supportLists = createRoutes()
  .get('/help-and-support/v2/home', signedIn, (c) => {
    const { world, me } = c.var;
    const tickets = ticketsOf(world, me);
    return answer(c, {
      recent_calls_section: finishedCallsOf(world, me)
        .slice(0, RECENT_CALLS)
        .map((booking) => supportCall(world, me, booking)),
      raised_ticket_section: {
        title: 'Your tickets',
        is_visible: true,
        active_ticket: counter(tickets.filter(isActive).length),
        action_pending_ticket: counter(tickets.filter(isWaiting).length),
      },
      categories_section: {
        title: 'What do you need help with?',
        data: issueCategories.map(({ id, title, subtitle, icon }) => ({
          id,
          type: id,
          title,
          subtitle,
          icon,
        })),
      },
      quick_help_section: { title: 'Quick Help', issues: quickHelpFor(me).map(({ issues }) => issues[0]) },
    });
  })
  .get('/help-and-support/bookings/experts/', signedIn, calls)
  .get('/help-and-support/bookings/customers/', signedIn, calls)
  .get('/help-and-support/chat-sessions/experts/', signedIn, chats)
  .get('/help-and-support/chat-sessions/customers/', signedIn, chats)

  .get('/help-and-support/payments/tabs/', signedIn, (c) => {
    const { world, me } = c.var;
    const tabs = world.support.paymentTabs[isHost(me) ? 'host' : 'customer'];
    return answer(
      c,
      tabs.map((name, index) => ({
        id: index + 1,
        name,
        icon: paymentIcons[name],
        label: 'Choose the payment that you need help with',
        endpoint: `help-and-support/payments/${name.toLowerCase()}/`,
      })),
    );
  })
  .get('/help-and-support/payments/:name/', signedIn, (c) => {
    const rows = moneyOf(c.var.world, c.var.me, c.req.param('name'));
    return rows ? page(c, rows) : refuse(404, 'There is no such list');
  })

  .get('/help-and-support/tickets/tabs/', signedIn, (c) => {
    const { world, me } = c.var;
    const lastSeen = Date.parse(c.req.query('last_seen') ?? '') || 0;
    const tickets = ticketsOf(world, me);
    const tab = (id: number, name: string, icon: string, numeric_badge: number) => ({
      id,
      name,
      icon,
      numeric_badge,
      endpoint: `help-and-support/tickets/list/${name.toLowerCase()}/`,
    });
    return answer(c, [
      tab(1, 'Active', 'Ticket', tickets.filter((ticket) => isActive(ticket) && !ticket.is_viewed).length),
      tab(
        2,
        'Resolved',
        'CheckCircle',
        tickets.filter(({ resolved_on }) => resolved_on && Date.parse(resolved_on) > lastSeen).length,
      ),
    ]);
  })
  .get('/help-and-support/tickets/list/:name/', signedIn, (c) => {
    const { world, me } = c.var;
    const belongs = c.req.param('name') === 'resolved' ? isOver : isActive;
    const rows = ticketsOf(world, me)
      .filter(belongs)
      .sort(newestFirst('created_on'))
      .map((ticket) => ticketRow(world, me, ticket));
    return page(c, rows);
  });
