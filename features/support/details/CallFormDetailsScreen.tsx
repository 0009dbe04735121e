import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { CallSupportCardType, CustomerSupportScreenConfigType } from '@/constants/enums';
import type { LinkedScreenProps } from '@/core/navigation/routeTypes';
import { recordOf } from '@/core/utils/values';
import { CallSupportCard } from '../sessions/CallSupportCard';
import { SupportFrame } from '../SupportFrame';
import { ItemDetails } from './ItemDetails';

/** A call, with its ticket if it has one. */
export function CallFormDetailsScreen({ navigation, route }: LinkedScreenProps<'CallFormDetailsScreen'>) {
  const item = recordOf(route.params?.item);
  if (!item) return <SupportFrame title="Call Details" />;

  const { id, ticketDetail, duration, coins } = item;
  return (
    <ItemDetails
      navigation={navigation}
      ticket={ticketDetail}
      title={ticketDetail ? 'Ticket' : 'Call Details'}
      card={
        <CallSupportCard cardType={CallSupportCardType.FIXED} itemData={item} bottomRounded={!ticketDetail} />
      }
      entity={{ entityId: id, entityType: 'booking', configType: CustomerSupportScreenConfigType.CALL }}
      category="Recent Sessions"
      viewedEvent={A.VIEWED_SESSION_DETAILS_SCREEN}
      eventProperties={{ [A.DURATION]: duration, [A.COINS]: coins }}
      source={A.CALL_SUPPORT_SCREEN}
      updateItemViewedStatus={route.params?.updateItemViewedStatus}
      spaceBelowTimeline={36}
    />
  );
}
