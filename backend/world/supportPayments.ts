import { finishedCallsOf } from './bookings';
import type { BookingRecord } from './calls';
import { orderNumber, type Order } from './payments';
import { netOf, type Payout } from './payouts';
import { isHost } from './person';
import { ticketDetail } from './tickets';
import { dayText, newestFirst } from './times';
import type { Person, World } from './types';

export const orderRow = (world: World, order: Order) => ({
  id: orderNumber(world.payments, order),
  created_on: order.created_on,
  amount: order.amount,
  coins: order.coins,
  title: 'Wallet Recharge',
});

export const payoutRow = (payout: Payout) => ({
  id: payout.transaction_id,
  created_on: payout.initiated_at,
  amount: netOf(payout),
  status: payout.status,
});

/** What a call has brought the host, or cost the customer. */
export const callPayment = (me: Person, { coins, earnings }: BookingRecord) =>
  isHost(me) ? { title: 'Call earnings', amount: earnings, coins: null } : { title: 'Coins spent', coins };

/** The rows of one payment tab, by its name in lower case. */
export function moneyOf(world: World, me: Person, name: string) {
  const withTicket =
    <Row extends { id: number }>(type: string) =>
    (row: Row) => ({
      ...row,
      ticket_detail: ticketDetail(world, me, type, row.id),
    });
  switch (name) {
    case 'calls':
    case 'earning':
      return finishedCallsOf(world, me)
        .map((booking) => ({
          id: booking.id,
          booked_at: booking.booked_at,
          booking_date: dayText(booking.booked_at),
          ...callPayment(me, booking),
        }))
        .map(withTicket('booking'));
    case 'withdrawal':
      return world.payouts.records
        .filter(({ hostId }) => hostId === me.id)
        .map(payoutRow)
        .sort(newestFirst('created_on'))
        .map(withTicket('tavunexpertpayout'));
    case 'transactions':
      return world.payments.orders
        .filter(({ personId, credited }) => personId === me.id && credited)
        .map((order) => orderRow(world, order))
        .sort(newestFirst('created_on'))
        .map(withTicket('order'));
    default:
      return null;
  }
}
