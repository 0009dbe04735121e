import type { EventPropertyMap } from '@/analytics/events';
import type { FeedCard, Medium } from '@/core/models/host';
import type { CertificateInfo } from '@/libs/experts-certificates/certificateInfo';
import type { BookingType } from '../../calls/booking';

export interface OpenCertificate {
  info: CertificateInfo;
  hostData: EventPropertyMap;
  index: number;
}

/** What a card may ask of its feed. */
export interface CardActions {
  /** Asked at a tap. As an input it would draw every card again whenever one of them moves. */
  positionOf: (hostId: number) => number;
  /** Whom a tap on this host's card is meant for, as cards can change places under a finger. */
  aimedAt: (host: FeedCard) => FeedCard | undefined;
  handleMakeBooking: (type: BookingType, expert: FeedCard, index: number) => Promise<void>;
  lowBalanceBottomSheetHandler: (medium: Medium, rate: number) => void;
  onChatClick: (host: FeedCard, index: number) => Promise<void>;
  onOpenCertificateModal: (certificate: OpenCertificate) => void;
}
