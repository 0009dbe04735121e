import type { EventPropertyMap } from '@/analytics/events';
import type { SupportCallItem, SupportChatItem, SupportPaymentItem, TicketDetail } from './items';
import type { QuickHelpQuestion } from './questions';
import type { SupportTicket } from './raisedTickets/ticketRows';
import type { Id, SupportEntity } from './types';

interface FromList<Item> {
  item: Item;
  /** The list's: told that the person has seen the row's ticket. */
  updateItemViewedStatus?: (id: Id) => void;
}

interface AnswerParams extends Partial<Omit<QuickHelpQuestion, 'answer'>> {
  /** The question's answer. */
  description?: string | null;
  entity?: SupportEntity;
  source?: string;
}

interface ComplaintParams {
  /** Where the person came from, for the events. */
  source?: string;
  entity?: SupportEntity;
  titleData?: string | null;
  issueId?: Id | null;
  /** What the person thought of the answer: 0 helpful, 1 not. */
  userFeedback?: 0 | 1 | null;
  /** Afterwards it goes back one screen, and not to the help home. For links. */
  isNavigatedFromOutsideHelpAndSupport?: boolean;
}

declare module '@/core/navigation/routeTypes' {
  interface RouteParams {
    HelpAndSupportCategoryScreen: { source?: string } | undefined;
    OtherIssueScreen: ComplaintParams | undefined;
    ImagePreviewScreen: { uris: string[]; initialIndex?: number; commonAnalyticsData?: EventPropertyMap };
    QuickHelpOptionScreen: AnswerParams | undefined;
    CallFormDetailsScreen: FromList<SupportCallItem>;
    ChatFormDetailsScreen: FromList<SupportChatItem>;
    PaymentDetailsScreen: FromList<
      SupportPaymentItem & {
        /** The name of the tab that lists it (`PaymentSupportRenderType`). */
        renderType: string;
        /** Of a ticket's call. */
        duration?: SupportCallItem['duration'];
      }
    >;
    TicketDetailsScreen: { item: SupportTicket };
    VideoPlayerScreen: { videoData: string };
    ReOpenTicketScreen: { ticketId: Id; commonAnalyticsData: EventPropertyMap };
    OtherIssueDetailsScreen: FromList<TicketDetail>;
  }
}
