import { logScreenEvent, logTapEvent } from '@/analytics/events';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { globalValues } from '@/core/state/globalValues';
import { inHelpFlow } from '../helpFlow';
import type { SupportPaymentItem } from '../items';
import { getTicketStatusText } from '../ticketStatus';
import { paymentKindOf } from './paymentKinds';

export const logPaymentsViewed = () =>
  logScreenEvent(A.VIEWED_RECENT_PAYMENT_SCREEN, {
    [A.LABEL]: A.HELP_AND_SUPPORT_FLOW,
    [A.SCREEN_NAME]: A.PAYMENT_SUPPORT_SCREEN,
  });

export function logTabTap(tabName: string) {
  const { isHost, user } = globalValues.getState();
  logTapEvent(A.TAP_PAY_SUPPORT_CTA, {
    [A.IS_HOST]: isHost,
    [A.USER_ID]: user?.user_id,
    [A.SCREEN_NAME]: A.PAYMENT_SUPPORT_SDT_SCREEN,
    [A.TAP_TAB]: tabName.toLowerCase(),
  });
}

export function logPaymentTap(payment: SupportPaymentItem, renderType: string) {
  const { entityType, infoType } = paymentKindOf(renderType);
  const { isHost } = globalValues.getState();
  logTapEvent(A.TAP_PAYMENT_DETAILS_CARD, {
    ...inHelpFlow(),
    [A.SCREEN_NAME]: isHost ? A.PAYMENT_SUPPORT_SDT_SCREEN : A.PAYMENT_SUPPORT_SCREEN,
    [entityType === 'order' ? A.TRANSACTION_ID : A.CALL_ID]: payment.id,
    [A.COINS]: payment.coins,
    [A.AMOUNT]: payment.amount,
    [A.PAYMENT_TAB]: renderType.toLowerCase(),
    [A.TYPE]: infoType,
    [A.REFERENCE_TYPE]: entityType,
    [A.REFERENCE_ID]: payment.id,
    [A.DATE]: payment.bookedAt ?? payment.createdOn,
    [A.TICKET_STATUS]: getTicketStatusText(payment.ticketDetail?.status),
    [A.TICKET_ID]: payment.ticketDetail?.id,
  });
}
