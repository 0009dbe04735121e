import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { CallSupportCardType, CustomerSupportScreenConfigType } from '@/constants/enums';
import type { ScreenProps } from '@/core/navigation/routeTypes';
import { ChatSupportCard } from '../sessions/ChatSupportCard';
import { ItemDetails } from './ItemDetails';

const withoutIssues = { [A.ISSUE_ID]: undefined };

/** A chat, with its ticket if it has one. */
export function ChatFormDetailsScreen({ route }: ScreenProps<'ChatFormDetailsScreen'>) {
  const { item, updateItemViewedStatus } = route.params;
  const { id, ticketDetail } = item;
  return (
    <ItemDetails
      ticket={ticketDetail}
      title="Chat Details"
      card={
        <ChatSupportCard cardType={CallSupportCardType.FIXED} itemData={item} bottomRounded={!ticketDetail} />
      }
      entity={{ entityId: id, entityType: 'chatsession', configType: CustomerSupportScreenConfigType.CHAT }}
      category="Recent Chats"
      viewedEvent={A.VIEWED_SESSION_DETAILS_SCREEN}
      eventProperties={withoutIssues}
      updateItemViewedStatus={updateItemViewedStatus}
      spaceBelowTimeline={36}
    />
  );
}
