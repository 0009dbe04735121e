import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { CallSupportCardType, CustomerSupportScreenConfigType } from '@/constants/enums';
import type { ScreenProps } from '@/core/navigation/routeTypes';
import { CallSupportCard } from '../sessions/CallSupportCard';
import { ItemDetails } from './ItemDetails';

/** A call, with its ticket if it has one. */
export function CallFormDetailsScreen({ route }: ScreenProps<'CallFormDetailsScreen'>) {
  const { item, updateItemViewedStatus } = route.params;
  const { id, ticketDetail, duration, coins } = item;
  return (
    <ItemDetails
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
      updateItemViewedStatus={updateItemViewedStatus}
      spaceBelowTimeline={36}
    />
  );
}
