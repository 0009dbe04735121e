import type {
  HelpMedia,
  Id,
  QuickHelpQuestion,
  SupportCallItem,
  SupportChatItem,
  SupportEntity,
  SupportPaymentItem,
  SupportTicket,
  TicketAnalyticsData,
  TicketDetail,
} from './types';

interface FromList<Item> {
  item: Item;
  /** The list's: told that the person has seen the row's ticket. */
  updateItemViewedStatus?: (id: Id) => void;
}

type SessionParams<Item> = FromList<Item> & { source?: string };

interface AnswerParams extends Partial<Omit<QuickHelpQuestion, 'answer' | 'media'>> {
  /** The question's answer. */
  description?: string | null;
  media?: HelpMedia[];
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
  /** Afterwards it goes back one screen, and not to the help home. */
  isNavigatedFromOutsideHelpAndSupport?: boolean;
}

declare module '@/core/navigation/routeTypes' {
  interface RouteParams {
    HelpAndSupportCategoryScreen: { source?: string } | undefined;
    OtherIssueScreen: ComplaintParams | undefined;
    ImagePreviewScreen: {
      uris: readonly (string | null | undefined)[];
      initialIndex?: number;
      commonAnalyticsData?: object;
    };
    QuickHelpScreen: { source?: string } | undefined;
    QuickHelpOptionScreen: AnswerParams | undefined;
    // A raised ticket's payout or order comes here too, if the ticket is about a call.
    CallFormDetailsScreen: SessionParams<SupportCallItem & { renderType?: string }>;
    ChatFormDetailsScreen: SessionParams<SupportChatItem>;
    PaymentDetailsScreen: FromList<SupportPaymentItem>;
    TicketDetailsScreen: { item: SupportTicket };
    VideoPlayerScreen: { videoData: string };
    ReOpenTicketScreen: { ticketId: Id; analyticsData?: TicketAnalyticsData };
    OtherIssueDetailsScreen: FromList<TicketDetail & { ticketDetail: TicketDetail }>;
  }
}
