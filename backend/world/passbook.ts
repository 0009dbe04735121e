/*
 * Derives a person's passbook from the world's calls, sessions, orders, chats and payouts, and
 * adds the entries stored on the person. Nothing derived is saved, so each request reflects the
 * records as they are now. Calls and sessions share one helper for direction, coins and details,
 * and the host's summary of the day is computed from those same entries.
 */
import { BOOKING_TYPE, TransactionMainType, TransactionType, WithdrawalStatus } from '@/constants/enums';
import { channelsOf, peerOf } from '../chat/channels';
import { earningsOf, finishedSessionsOf, lengthOf, peopleInSession } from './appointments';
import { finishedCallsOf, peopleOf } from './bookings';
import { orderNumber } from './payments';
import { netOf } from './payouts';
import { isHost } from './person';
import { lengthText, newestFirst } from './times';
import type { PassbookEntry, Person, World } from './types';

const { CREDIT, DEBIT } = TransactionType;

/** Newest first. */
export function passbookOf(world: World, me: Person): PassbookEntry[] {
  // Hosts see payouts, and everybody else sees orders and paid chats. The spread makes a new
  // array, so the sort below doesn't reorder me.passbook.
  const entries = [
    ...me.passbook,
    ...callsOf(world, me),
    ...sessionsOf(world, me),
    ...(isHost(me) ? payoutsOf(world, me) : [...ordersOf(world, me), ...chatsOf(world, me)]),
  ];
  return entries.sort(newestFirst('created_on'));
}

/** What a host's calls and sessions have brought since midnight. */
export function todaysActivity(world: World, host: Person) {
  // Days are compared in the server's local time zone and by the start of the talk: a call that
  // began at 23:50 and ended after midnight belongs to yesterday.
  const today = new Date().toDateString();
  const talks = [...callsOf(world, host), ...sessionsOf(world, host)].filter(
    ({ created_on }) => new Date(created_on).toDateString() === today,
  );
  // Only pure audio calls count here. Calls switched to video and therapy sessions fall into the
  // video count, which is the remainder.
  const audio = talks.filter(({ details }) => details?.booking_type === BOOKING_TYPE.AUDIO).length;
  return {
    title: "Today's activity",
    approximate_earnings: talks.reduce((sum, { amount = 0 }) => sum + amount, 0),
    total_calls: { audio, video: talks.length - audio },
  };
}

const callsOf = (world: World, me: Person): PassbookEntry[] =>
  finishedCallsOf(world, me).map((booking) => {
    const { id, type, booked_at, coins, earnings, seconds } = booking;
    const { customer, host } = peopleOf(world, booking);
    // The title names the other side: hosts see the customer, customers the host.
    const other = isHost(me) ? customer : host;
    return {
      ...talk(world, me, coins, {
        booking_type: type,
        duration: lengthText(seconds.audio + seconds.video),
        session_id: `session-${id}`,
      }),
      id: `call-${id}`,
      title: `${type === BOOKING_TYPE.VIDEO ? 'Video' : 'Audio'} call with ${other.name}`,
      created_on: booked_at,
      amount: earnings,
    };
  });

/**
 * Sessions are entered as video, so todaysActivity counts them with the video calls.
 */
const sessionsOf = (world: World, me: Person): PassbookEntry[] =>
  finishedSessionsOf(world, me).map((session) => {
    const { customer, therapist } = peopleInSession(world, session);
    const session_id = `session-${session.id}`;
    return {
      ...talk(world, me, session.coins, {
        booking_type: BOOKING_TYPE.VIDEO,
        duration: lengthOf(session),
        session_id,
      }),
      id: session_id,
      title: `Therapy session with ${(isHost(me) ? customer : therapist).name}`,
      created_on: session.created_on,
      amount: earningsOf(session),
    };
  });

/** One entry for each conversation, as a chat is no session that ends. Hosts earn nothing by it. */
const chatsOf = (world: World, me: Person): PassbookEntry[] =>
  channelsOf(world, me)
    .filter(({ coins }) => coins > 0)
    .map((channel) => ({
      id: channel.channel_id,
      type: TransactionMainType.CHAT,
      title: `Chat with ${peerOf(world, channel, me).name}`,
      created_on: channel.messages.at(-1)!.created_at,
      transaction_type: DEBIT,
      coins: channel.coins,
      details: { messages: channel.messages.length, session_id: channel.channel_id },
    }));

/**
 * The same coins are a credit for a host and a debit for anybody else.
 */
function talk({ exchangeRate }: World, me: Person, coins: number, details: PassbookEntry['details']) {
  // Diamonds appear only with the dual currency on, and are rounded up: 52 coins at 5 coins per
  // diamond make 11.
  const { enable_dual_currency, coins: coinsPerDiamond } = exchangeRate;
  return {
    type: TransactionMainType.BOOKING,
    transaction_type: isHost(me) ? CREDIT : DEBIT,
    coins,
    details: {
      ...details,
      ...(enable_dual_currency && { diamonds: Math.ceil(coins / coinsPerDiamond) }),
    },
  };
}

/**
 * An order shows only once its coins have been credited, so pending and failed ones stay out.
 */
const ordersOf = ({ payments }: World, me: Person): PassbookEntry[] =>
  payments.orders
    .filter(({ personId, credited }) => personId === me.id && credited)
    .map((order) => ({
      id: order.id,
      type: TransactionMainType.PAYMENT,
      title: 'Coins added',
      created_on: order.created_on,
      transaction_type: CREDIT,
      coins: order.coins,
      details: { order_id: String(orderNumber(payments, order)) },
    }));

/**
 * The comparison relies on the numeric order of WithdrawalStatus: FAILED and every status numbered
 * above it are left out.
 */
const payoutsOf = ({ payouts }: World, me: Person): PassbookEntry[] =>
  payouts.records
    .filter(({ hostId, status }) => hostId === me.id && status < WithdrawalStatus.FAILED)
    .flatMap((payout) => {
      const net = netOf(payout);
      // One payout becomes up to two entries, the net sum and the tax. Rounding to two decimals
      // removes floating-point residue: 0.3 less 0.1 would otherwise show as 0.19999999999999998.
      const parts = [
        { title: `Withdrawn to ${payout.account.vpa}`, amount: net },
        { title: 'TDS withheld', amount: Math.round((payout.gross - net) * 100) / 100 },
      ];
      // Parts of zero are dropped before numbering, so a payout without tax has just the entry
      // ending in "-0".
      return parts
        .filter(({ amount }) => amount > 0)
        .map((part, index) => ({
          ...part,
          id: `payout-${payout.id}-${index}`,
          // The app has neither a picture nor a date for entries of the type "payout".
          type: TransactionMainType.PAYMENT,
          created_on: payout.initiated_at,
          transaction_type: DEBIT,
          details: { order_id: String(payout.transaction_id) },
        }));
    });
