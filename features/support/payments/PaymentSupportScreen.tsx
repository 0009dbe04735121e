import { useState } from 'react';
import { EmptyList } from '../EmptyList';
import { Spinner } from '../Spinner';
import { SupportFrame } from '../SupportFrame';
import { PaymentTabs } from './PaymentTabs';
import { usePaymentSupportConfig } from './requests';

/** What the person has paid or been paid, to get help about it. */
export function PaymentSupportScreen() {
  const { data, isFetching } = usePaymentSupportConfig();
  const [activeIndex, setActiveIndex] = useState(0);
  const tabs = data?.transformed;
  const activeTab = tabs?.[activeIndex] ?? tabs?.[0];

  return (
    <SupportFrame title="Recent payments" subtitle={tabs?.[0]?.label ?? undefined} hasContactLine>
      {isFetching || !tabs ? (
        <Spinner />
      ) : activeTab ? (
        <PaymentTabs tabs={tabs} activeTab={activeTab} onTabChange={setActiveIndex} />
      ) : (
        <EmptyList heading="No payments yet" subheading="Your payments will appear here" />
      )}
    </SupportFrame>
  );
}
