import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { CallSupportCard } from './CallSupportCard';
import { useCallSupport } from './requests';
import { SessionListScreen } from './SessionListScreen';

export const CallSupportScreen = () => (
  <SessionListScreen
    title="Recent Sessions"
    query={useCallSupport()}
    Card={CallSupportCard}
    emptyHeading="No sessions yet"
    emptySubheading="Your past sessions will be displayed here"
    viewEvent={A.VIEWED_CALL_SUPPORT_SCREEN}
  />
);
