import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import type { ScreenProps } from '@/core/navigation/routeTypes';
import { TicketView } from './TicketView';

const withoutReference = { [A.REFERENCE_TYPE]: undefined, [A.REFERENCE_ID]: undefined };

/** A ticket that is about no session and no payment. */
export function OtherIssueDetailsScreen({ navigation, route }: ScreenProps<'OtherIssueDetailsScreen'>) {
  const { item, updateItemViewedStatus } = route.params;
  return (
    <TicketView
      navigation={navigation}
      title="Ticket"
      ticket={item.ticketDetail}
      eventProperties={withoutReference}
      updateItemViewedStatus={updateItemViewedStatus}
    />
  );
}
