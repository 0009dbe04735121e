import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { normalizePages } from '@/core/query/cursorPages';
import { ChatSupportCard } from './ChatSupportCard';
import { useChatSupport } from './requests';
import { SessionListScreen } from './SessionListScreen';

export function ChatSupportScreen() {
  const query = useChatSupport();
  const pages = query.data?.pages;
  return (
    <SessionListScreen
      title="Recent Chats"
      description={pages?.[0]?.transformed.description}
      sessions={normalizePages(pages)}
      query={query}
      Card={ChatSupportCard}
      emptyHeading="No chats yet"
      emptySubheading="Your past chats will be displayed here"
      viewEvent={A.VIEWED_RECENT_SESSIONS_SCREEN}
    />
  );
}
