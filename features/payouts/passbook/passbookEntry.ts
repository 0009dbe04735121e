import { TransactionMainType } from '@/constants/enums';
import { numberOf, textOf } from '@/core/utils/values';
import { formatShortDay, formatTimeOfDay } from '@/ui/dates';

/** One entry as the server sends it. Rupees count for hosts, coins for everybody else. */
export interface PassbookEntry {
  id?: number | string;
  /** `TransactionMainType`. */
  type?: string;
  title?: string;
  created_on?: string | null;
  /** `TransactionType`. */
  transaction_type?: number;
  amount?: number;
  coins?: number;
  details?: {
    /** `BOOKING_TYPE`. */
    booking_type?: number;
    duration?: string | null;
    messages?: number | null;
    session_id?: string | number;
    transfer_id?: string | number;
    order_id?: string | number;
    /** Why there is a refund, a reward or a fine. */
    description?: string;
    diamonds?: number;
  } | null;
}

const { BOOKING, CHAT, PAYMENT, REFUND, REWARD, FINE } = TransactionMainType;

type Details = NonNullable<PassbookEntry['details']>;
type Fact = [label: string, value: keyof Details];

const session: Fact = ['Session ID: ', 'session_id'];
const transfer: Fact = ['Session ID: ', 'transfer_id'];
const reason: Fact = ['Reason: ', 'description'];

/** What each type tells beside its date. An unknown type has no date either. */
const telling: Partial<Record<string, { first?: (details: Details) => string | null; facts: Fact[] }>> = {
  [BOOKING]: { first: ({ duration }) => textOf(duration), facts: [session] },
  [CHAT]: {
    first: ({ messages }) => (numberOf(messages) === undefined ? null : `${messages} msgs`),
    facts: [session],
  },
  [PAYMENT]: { facts: [['Transaction ID: ', 'order_id']] },
  [REFUND]: { facts: [transfer, reason] },
  [REWARD]: { facts: [reason] },
  [FINE]: { facts: [transfer, reason] },
};

/** What stands under an entry's title. Whatever the server leaves out is left out here too. */
export function describeEntry({ type = '', created_on, details }: PassbookEntry) {
  const known = Object.hasOwn(telling, type) ? telling[type] : undefined;
  if (!known) return { subtitle: '', facts: [] };
  const given = details ?? {};
  return {
    subtitle: [known.first?.(given), formatShortDay(created_on), formatTimeOfDay(created_on)]
      .filter(Boolean)
      .join(' • '),
    facts: known.facts.flatMap(([label, field]) => {
      const value = textOf(given[field]);
      return value ? [{ label, value }] : [];
    }),
  };
}
