import type {
  CodeOf,
  CustomerSupportScreenConfigType,
  FeedbackChoiceType,
  IssueType,
} from '@/constants/enums';

/** As the server sends a record: it may leave out any field, or send null. */
export type Sparse<Fields> = { [Name in keyof Fields]?: Fields[Name] | null };

/** The lists turn the server's numbers into text. */
export type Id = string | number;

/** The ticket raised about a session or payment. */
export interface TicketDetail {
  id?: Id | null;
  /** See `ticketStatus.tsx`. */
  status?: number | null;
  /** False until the person has opened the ticket. */
  isViewed?: boolean | null;
}

export interface SessionPerson {
  id?: Id | null;
  name?: string | null;
  thumbUrl?: string | null;
}

interface SupportSession {
  id: Id | null;
  ticketDetail?: TicketDetail;
  /** The row has the one who isn't reading it. */
  expert?: SessionPerson;
  customer?: SessionPerson;
  coins?: number | null;
  /** ISO 8601 */
  bookedAt?: string | null;
  /** The server's text for the day. */
  bookingDate?: string | null;
}

export interface SupportCallItem extends SupportSession {
  /** "Video", "Audio_to_video", or an audio call. */
  type?: string | null;
  /** A display text. A call that was switched to video has one for each part. */
  duration?: string | number | { audio?: string | null; video?: string | null } | null;
  totalDuration?: string | number | null;
  sessionId?: Id | null;
  giftsCount?: number | null;
}

export interface SupportChatItem extends SupportSession {
  startedAt?: string | null;
  totalMessages?: number | null;
}

/** A paid call, a host's earning, a withdrawal or a recharge. */
export interface SupportPaymentItem {
  id: Id | null;
  bookedAt?: string | null;
  bookingDate?: string | null;
  createdOn?: string | null;
  /** In rupees. */
  amount?: number | null;
  coins?: number | null;
  title?: string | null;
  ticketDetail?: TicketDetail;
  /** The name of the tab it was opened from (`PaymentSupportRenderType`). */
  renderType?: string;
  /** Of a ticket's call. */
  duration?: SupportCallItem['duration'];
}

/** A ticket as the lists of raised tickets have it. What it is about is one of the last three, or nothing. */
export interface SupportTicket {
  id: Id;
  createdOn?: string | null;
  description?: string | null;
  status?: number | null;
  /** `CustomerSupportScreenConfigType` */
  type?: number | null;
  issues?: { id?: Id | null; name?: string | null }[] | null;
  title?: string | null;
  status_info?: unknown;
  /** From support, with HTML line breaks. */
  remarks?: string | null;
  isViewed?: boolean | null;
  order: SupportPaymentItem | null;
  payout: SupportPaymentItem | null;
  booking: (SupportCallItem & SupportPaymentItem) | null;
}

/** One of the lists that the server offers side by side. */
export interface SupportTabConfig {
  id: Id;
  name: string;
  icon?: string | null;
  /** Above all of the payment lists: the first one's. */
  label?: string | null;
  /** Of its first page. */
  endpoint: string;
  /** Of raised tickets. */
  numericBadge?: number | null;
}

/** The session or payment that a complaint is about. */
export interface SupportEntity {
  entityId: Id | null;
  entityType: 'booking' | 'chatsession' | 'order' | 'tavunexpertpayout' | 'unknown';
  configType: CodeOf<typeof CustomerSupportScreenConfigType>;
}

/** What the events of a ticket's parts tell of it. */
export type TicketAnalyticsData = TicketDetail & Partial<SupportEntity>;

export interface HelpMedia {
  title: string | null;
  mediaUrl: string | null;
  thumbUrl: string | null;
}

export interface QuickHelpQuestion {
  issueId: Id | null;
  title: string | null;
  type: CodeOf<typeof IssueType> | null;
  /** HTML */
  answer: string | null;
  media: HelpMedia[];
  feedbackType: CodeOf<typeof FeedbackChoiceType> | null;
}
