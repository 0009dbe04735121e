import { SupportFrame } from '../SupportFrame';
import { TabbedLists } from '../tabs/TabbedLists';
import { PaymentTabs } from './PaymentTabs';
import { usePaymentSupportConfig } from './requests';

/** What the person has paid or been paid, to get help about it. */
export function PaymentSupportScreen() {
  const query = usePaymentSupportConfig();
  return (
    <SupportFrame
      title="Recent payments"
      subtitle={query.data?.transformed[0]?.label ?? undefined}
      hasContactLine
    >
      <TabbedLists
        query={query}
        Navigator={PaymentTabs}
        emptyHeading="No payments yet"
        emptySubheading="Your payments will appear here"
      />
    </SupportFrame>
  );
}
