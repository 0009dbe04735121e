import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { CallSupportCardType, CustomerSupportScreenConfigType } from '@/constants/enums';
import type { LinkedScreenProps } from '@/core/navigation/routeTypes';
import { recordOf } from '@/core/utils/values';
import { ChatSupportCard } from '../sessions/ChatSupportCard';
import { SupportFrame } from '../SupportFrame';
import { ItemDetails } from './ItemDetails';

const title = 'Chat Details';
const withoutIssues = { [A.ISSUE_ID]: undefined };

/** A chat, with its ticket if it has one. */
export function ChatFormDetailsScreen({ navigation, route }: LinkedScreenProps<'ChatFormDetailsScreen'>) {
  const item = recordOf(route.params?.item);
  if (!item) return <SupportFrame title={title} />;

  const { id, ticketDetail } = item;
  return (
    <ItemDetails
      navigation={navigation}
      ticket={ticketDetail}
      title={title}
      card={
        <ChatSupportCard cardType={CallSupportCardType.FIXED} itemData={item} bottomRounded={!ticketDetail} />
      }
      entity={{ entityId: id, entityType: 'chatsession', configType: CustomerSupportScreenConfigType.CHAT }}
      category="Recent Chats"
      viewedEvent={A.VIEWED_SESSION_DETAILS_SCREEN}
      eventProperties={withoutIssues}
      updateItemViewedStatus={route.params?.updateItemViewedStatus}
      spaceBelowTimeline={36}
    />
  );
}
