import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { CallSupportCardType } from '@/constants/enums';
import { normalizePages } from '@/core/query/cursorPages';
import { formatDateWithSuffix } from '@/ui/dates';
import { ChatSupportCard } from './ChatSupportCard';
import { useChatSupport } from './requests';
import { SessionListScreen } from './SessionListScreen';

export function ChatSupportScreen() {
  const query = useChatSupport();
  const pages = query.data?.pages;
  const chats = normalizePages(pages).map((chat) => ({
    ...chat,
    bookedAt: chat.startedAt,
    bookingDate: formatDateWithSuffix(chat.startedAt),
  }));
  return (
    <SessionListScreen
      title="Recent Chats"
      description={pages?.[0]?.transformed.description}
      sessions={chats}
      query={query}
      renderCard={(chat, updateItemViewedStatus) => (
        <ChatSupportCard
          cardType={CallSupportCardType.EXPANDABLE}
          itemData={chat}
          updateItemViewedStatus={updateItemViewedStatus}
        />
      )}
      emptyHeading="No chats yet"
      emptySubheading="Your past chats will be displayed here"
      viewEvent={A.VIEWED_RECENT_SESSIONS_SCREEN}
    />
  );
}
