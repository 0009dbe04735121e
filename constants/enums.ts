// Most of these codes travel to and from the server: values and gaps are part of the protocol. They are plain objects
// because some screens read a member's name back from its code.

/** The codes of a table, as a type: `CodeOf<typeof BOOKING_TYPE>`. */
export type CodeOf<Table> = Table[keyof Table];

export const USER_TYPE = { CUSTOMER: 0, EXPERT: 1, THERAPIST: 2 } as const;

export const VERIFICATION_STATUS = { WAITING: 0, VERIFIED: 1, IN_PROGRESS: 2, REJECTED: 3 } as const;

export const Status = { IDLE: 0, SUCCESS: 1, ERROR: 2 } as const;

export const BOOKING_SOURCE = { RANDOM: 0, FEED: 1, PAST_SESSION_SCREEN: 2, CHAT: 3 } as const;

export const BOOKING_STATUS = {
  SCHEDULED: 0,
  ONGOING: 1,
  FINISHED: 2,
  DID_NOT_PICK: 3,
  CANCELLED: 4,
  ERROR_IN_CALL_CREATION: 5,
  REJECTED: 6,
} as const;

export const BOOKING_TYPE = { AUDIO: 1, VIDEO: 2, AUDIO_TO_VIDEO: 3 } as const;

export const HOST_STATUS = { AVAILABLE: 'AVAILABLE', BUSY: 'BUSY' } as const;

export const BOOKING_ENDED_BY = { UNKNOWN: 0, CUSTOMER: 1, HOST: 2, SYSTEM: 3 } as const;

/** In the order in which a purchase names them to the server. */
export const PaymentGateway = { RAZORPAY: 2, CASHFREE: 1, JUSPAY: 3 } as const;

export const PaymentStatus = { PENDING: 0, PAID: 1, EXPIRED: 2, TERMINATED: 3, FAILED: 4 } as const;

export const OrderStatus = { Failed: 0, PAID: 1 } as const;

export const TransactionType = { CREDIT: 0, DEBIT: 1 } as const;

export const TransactionMainType = {
  BOOKING: 'booking',
  PAYMENT: 'payment',
  CHAT: 'chat',
  PAYOUT: 'payout',
  REFUND: 'refund',
  REWARD: 'reward',
  FINE: 'fine',
  UNKNOWN: 'unknown',
} as const;

export const WithdrawalStatus = {
  PENDING: 0,
  PROCESSING: 1,
  SUCCESSFUL: 2,
  FAILED: 3,
  REJECTED: 4,
  REVERSED: 5,
  ERROR_IN_PAYOUT_CREATION: 6,
  OTP_VERIFICATION_PENDING: 7,
  OTP_VERIFICATION_FAILED: 8,
  EXPIRED: 9,
  FAILED_DUE_TO_INSUFFICIENT_BALANCE: 10,
} as const;

export const OfferCurrencyType = { AMOUNT: 0, MINUTES: 1 } as const;

export const SwitchBookingRequestStatus = {
  REQUESTED: 0,
  ACCEPTED: 1,
  DID_NOT_PICK: 3,
  CANCELLED: 4,
  FAILED_DUE_TO_BOOKING_ERROR: 5,
  REJECTED: 6,
  FAILED_DUE_TO_LOW_BALANCE: 7,
  REQUESTER_TIMEOUT: 8,
  BACKEND_TIMEOUT: 9,
} as const;

export const MODAL_RENDER_TYPES = { POSITIVE: 1, NEGATIVE: 2, WARNING: 3, BLOCKED: 4 } as const;

export const StartUpModalRenderType = { POSITIVE_FLOW: 1, NEGATIVE_FLOW: 2 } as const;

export const BlockedStatus = { NOT_BLOCKED: -1, BLOCKED_BY_SELF: 0, BLOCKED_BY_OTHERS: 1 } as const;

export const CustomerSupportScreenConfigType = { OTHER: 0, CALL: 1, PAYMENT: 2, CHAT: 4 } as const;

export const CustomerSupportFieldType = { CHIP: 0, TEXT: 1, TEXTAREA: 2, FILE: 3, CHECKBOX: 4 } as const;

export const CallSupportCardType = { RECENTS: 0, EXPANDABLE: 1, FIXED: 2 } as const;

export const TicketStatus = {
  OPEN: 0,
  PENDING: 1,
  RESOLVED: 2,
  CLOSED: 3,
  ACTION_PENDING: 4,
  WAITING_ON_THIRD_PARTY: 5,
  NOT_ABLE_TO_CONNECT: 6,
  REOPENED: 7,
} as const;

/** Two more states of a ticket: support waits for a file, or for words. `ACTION_PENDING` waits for both. */
export const TicketRequestStatus = { ATTACHMENT_REQUESTED: 8, WRITE_UP_REQUESTED: 9 } as const;

export const FormSourceType = { CREATE: 1, REPLY: 2, REOPEN: 3 } as const;

export const FeedbackIntent = { LIKE: 1, DISLIKE: 2 } as const;

export const FeedbackChoiceType = { FEEDBACK_ONLY: 1, RAISE_COMPLAINT_ONLY: 2, BOTH: 3 } as const;

export const IssueType = { STATIC: 1, DYNAMIC: 2 } as const;

export const PaymentSupportRenderType = {
  CALLS: 'Calls',
  EARNING: 'Earning',
  WITHDRAWAL: 'Withdrawal',
  TRANSACTIONS: 'Transactions',
} as const;

export const AnnounceBannerActionTypes = {
  ExternalLink: 0,
  InternalDeeplink: 1,
  OpenAppSettings: 2,
  DisableBatterySaver: 3,
} as const;

export const GENDER = [
  { id: 0, name: 'Male' },
  { id: 1, name: 'Female' },
] as const;
