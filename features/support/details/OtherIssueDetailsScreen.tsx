import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import type { LinkedScreenProps } from '@/core/navigation/routeTypes';
import { recordOf } from '@/core/utils/values';
import { SupportFrame } from '../SupportFrame';
import { TicketView } from './TicketView';

const title = 'Ticket';
const withoutReference = { [A.REFERENCE_TYPE]: undefined, [A.REFERENCE_ID]: undefined };

/** A ticket that is about no session and no payment. */
export function OtherIssueDetailsScreen({ navigation, route }: LinkedScreenProps<'OtherIssueDetailsScreen'>) {
  const item = recordOf(route.params?.item);
  if (!item?.ticketDetail) return <SupportFrame title={title} />;

  return (
    <TicketView
      navigation={navigation}
      title={title}
      ticket={item.ticketDetail}
      eventProperties={withoutReference}
      updateItemViewedStatus={route.params?.updateItemViewedStatus}
    />
  );
}
