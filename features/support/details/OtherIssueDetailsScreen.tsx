import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import type { ScreenProps } from '@/core/navigation/routeTypes';
import { TicketView } from './TicketView';

const withoutReference = { [A.REFERENCE_TYPE]: undefined, [A.REFERENCE_ID]: undefined };

/** A ticket that is about no session and no payment. */
export function OtherIssueDetailsScreen({ route }: ScreenProps<'OtherIssueDetailsScreen'>) {
  const { item, updateItemViewedStatus } = route.params;
  return (
    <TicketView
      title="Ticket"
      ticket={item}
      eventProperties={withoutReference}
      updateItemViewedStatus={updateItemViewedStatus}
    />
  );
}
