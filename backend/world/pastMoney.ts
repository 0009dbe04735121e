/*
 * Gives one host and one customer a financial past: payouts, credited orders and a stored passbook
 * for each. Payouts and orders go into the world's records, from which the passbook derives its
 * entries, while chats, rewards, refunds and fines are written on the two people directly.
 */
import { TransactionMainType, TransactionType, WithdrawalStatus } from '@/constants/enums';
import { createId } from './payments';
import { addPayout } from './payouts';
import { catalogue } from './shop';
import { daysAgo } from './times';
import type { HostPerson, PassbookEntry, Person, World } from './types';

/** Payouts of the host, orders of the customer, and one of each other thing that a passbook can show. */
export function addPastMoney(world: World, host: HostPerson, customer: Person) {
  const { SUCCESSFUL, REVERSED, PROCESSING } = WithdrawalStatus;
  // Days may be fractions: 7.9 puts the second payout of 700 about two and a half hours after the
  // reversed one. The host needs at least one fund account.
  for (const [days, gross, status] of [
    [12, 1500, SUCCESSFUL],
    [8, 700, REVERSED],
    [7.9, 700, SUCCESSFUL],
    [0.4, 450, PROCESSING],
  ] as const)
    addPayout(world.payouts, {
      hostId: host.id,
      account: host.host.fundAccounts[0]!,
      gross,
      status,
      initiated_at: daysAgo(days),
    });

  // Oldest first, because order numbers follow the position in the list. `credited` is filled in
  // with the present balance, so credit() adds no coins for these orders.
  for (const [days, { amount, currency, coins }] of [
    [11, catalogue[2]!],
    [3, catalogue[1]!],
  ] as const)
    world.payments.orders.push({
      id: createId('order'),
      personId: customer.id,
      created_on: daysAgo(days),
      gateway: 'razorpay',
      amount,
      currency,
      coins,
      source: 'wallet_screen',
      receipt: { payment_id: createId('pay'), signature: createId('signature') },
      credited: { balance: customer.wallet.balance, recharge_count: customer.wallet.recharge_count },
    });

  const { CHAT, REFUND, REWARD, FINE } = TransactionMainType;
  const { CREDIT, DEBIT } = TransactionType;
  // The id joins type and days, so two entries of one type need different days.
  const entry = (days: number, type: string, title: string, transaction_type: number): PassbookEntry => ({
    id: `${type}-${days}`,
    type,
    title,
    created_on: daysAgo(days),
    transaction_type,
    amount: 40,
    coins: 30,
  });
  const transfer_id = 'transfer-1';
  const others = (person: Person, chatDirection: number): PassbookEntry[] => [
    {
      ...entry(1, CHAT, `Chat with ${person.name}`, chatDirection),
      details: { messages: 14, session_id: 'session-chat-1' },
    },
    { ...entry(2, REWARD, 'Reward', CREDIT), details: { description: 'A week without a missed call' } },
    {
      ...entry(4, REFUND, 'Refund', CREDIT),
      details: { transfer_id, description: 'The call was interrupted' },
    },
    { ...entry(6, FINE, 'Fine', DEBIT), details: { transfer_id, description: 'Asked for personal details' } },
  ];
  // Replaces any stored entries. The chat earns the host coins and costs the customer the same.
  host.passbook = others(customer, CREDIT);
  customer.passbook = others(host, DEBIT);
}
