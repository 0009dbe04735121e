import { useState } from 'react';
import { Strings } from '@/constants/strings';
import { EmptyList } from '../EmptyList';
import { Spinner } from '../Spinner';
import { SupportFrame } from '../SupportFrame';
import { useTicketSupportConfig } from './requests';
import { TicketTabNavigator } from './TicketTabNavigator';

/** The person's tickets, in the server's tabs. These are loaded anew, with their badges, whenever it opens. */
export function TicketListingPage() {
  const { data, isFetching } = useTicketSupportConfig();
  // Outlives the tabs, which a reload replaces.
  const [activeTabIndex, setActiveTabIndex] = useState(0);
  const tabs = data?.transformed;

  return (
    <SupportFrame title={Strings.RAISED_TICKETS}>
      {isFetching || !tabs ? (
        <Spinner />
      ) : tabs.length > 0 ? (
        <TicketTabNavigator
          tabData={tabs}
          activeTabIndex={Math.min(activeTabIndex, tabs.length - 1)}
          setActiveTabIndex={setActiveTabIndex}
        />
      ) : (
        <EmptyList
          heading={Strings.NO_TICKETS_YET}
          subheading={Strings.YOUR_TICKETS_WILL_BE_DISPLAYED_HERE}
        />
      )}
    </SupportFrame>
  );
}
