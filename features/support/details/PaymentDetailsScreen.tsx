import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { CustomerSupportScreenConfigType } from '@/constants/enums';
import type { ScreenProps } from '@/core/navigation/routeTypes';
import { paymentKindOf } from '../payments/paymentKinds';
import { PaymentSupportCard } from '../payments/PaymentSupportCard';
import { ItemDetails } from './ItemDetails';

/** A paid call, an earning, a withdrawal or a recharge, with its ticket if it has one. */
export function PaymentDetailsScreen({ route }: ScreenProps<'PaymentDetailsScreen'>) {
  const { item, updateItemViewedStatus } = route.params;
  const { id, ticketDetail, renderType, duration, coins, amount } = item;
  return (
    <ItemDetails
      ticket={ticketDetail}
      title={ticketDetail ? 'Ticket' : 'Payment Details'}
      card={
        <PaymentSupportCard
          itemData={item}
          renderType={renderType}
          isExpandable={false}
          bottomRounded={!ticketDetail}
        />
      }
      entity={{
        entityId: id,
        entityType: paymentKindOf(renderType).entityType,
        // Also for a call: it is here for what it cost.
        configType: CustomerSupportScreenConfigType.PAYMENT,
      }}
      category="Recent Payments"
      viewedEvent={A.VIEWED_PAYMENT_DETAIL_SCREEN}
      eventProperties={{ [A.DURATION]: duration, [A.COINS]: coins, [A.AMOUNT]: amount }}
      source={A.PAYMENT_SUPPORT_SCREEN}
      updateItemViewedStatus={updateItemViewedStatus}
      spaceBelowTimeline={20}
    />
  );
}
