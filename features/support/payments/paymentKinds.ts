import { PaymentSupportRenderType } from '@/constants/enums';
import type { SupportEntity } from '../types';

interface PaymentKind {
  entityType: SupportEntity['entityType'];
  /** The events' name for it. */
  infoType: string;
  isCall: boolean;
}

const { CALLS, EARNING, WITHDRAWAL, TRANSACTIONS } = PaymentSupportRenderType;

const KINDS = new Map<unknown, PaymentKind>([
  [CALLS, { entityType: 'booking', infoType: 'coins_spent', isCall: true }],
  [EARNING, { entityType: 'booking', infoType: 'earning', isCall: true }],
  [WITHDRAWAL, { entityType: 'tavunexpertpayout', infoType: 'withdrawal', isCall: false }],
  [TRANSACTIONS, { entityType: 'order', infoType: 'wallet_recharge', isCall: false }],
]);

const unknown: PaymentKind = { entityType: 'unknown', infoType: '', isCall: false };

/** What a payment is, by the name of the tab that lists it. */
export const paymentKindOf = (renderType: string) => KINDS.get(renderType) ?? unknown;
