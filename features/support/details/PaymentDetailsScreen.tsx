import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { CustomerSupportScreenConfigType } from '@/constants/enums';
import type { LinkedScreenProps } from '@/core/navigation/routeTypes';
import { recordOf } from '@/core/utils/values';
import { paymentKindOf } from '../payments/paymentKinds';
import { PaymentSupportCard } from '../payments/PaymentSupportCard';
import { SupportFrame } from '../SupportFrame';
import { ItemDetails } from './ItemDetails';

/** A paid call, an earning, a withdrawal or a recharge, with its ticket if it has one. */
export function PaymentDetailsScreen({ navigation, route }: LinkedScreenProps<'PaymentDetailsScreen'>) {
  const item = recordOf(route.params?.item);
  if (!item) return <SupportFrame title="Payment Details" />;

  const { id, ticketDetail, renderType, duration, coins, amount } = item;
  return (
    <ItemDetails
      navigation={navigation}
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
      updateItemViewedStatus={route.params?.updateItemViewedStatus}
      spaceBelowTimeline={20}
    />
  );
}
