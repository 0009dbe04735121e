import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { ChatSupportCard } from './ChatSupportCard';
import { useChatSupport } from './requests';
import { SessionListScreen } from './SessionListScreen';

export const ChatSupportScreen = () => (
  <SessionListScreen
    title="Recent Chats"
    query={useChatSupport()}
    Card={ChatSupportCard}
    emptyHeading="No chats yet"
    emptySubheading="Your past chats will be displayed here"
    viewEvent={A.VIEWED_RECENT_SESSIONS_SCREEN}
  />
);
