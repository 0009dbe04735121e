import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { normalizePages } from '@/core/query/cursorPages';
import { CallSupportCard } from './CallSupportCard';
import { useCallSupport } from './requests';
import { SessionListScreen } from './SessionListScreen';

export function CallSupportScreen() {
  const query = useCallSupport();
  const pages = query.data?.pages;
  return (
    <SessionListScreen
      title="Recent Sessions"
      description={pages?.[0]?.transformed.description}
      sessions={normalizePages(pages)}
      query={query}
      Card={CallSupportCard}
      emptyHeading="No sessions yet"
      emptySubheading="Your past sessions will be displayed here"
      viewEvent={A.VIEWED_CALL_SUPPORT_SCREEN}
    />
  );
}
