import {
  CustomerSupportFieldType,
  FormSourceType,
  PaymentSupportRenderType,
  TicketRequestStatus,
  TicketStatus,
} from '@/constants/enums';

export interface TicketUpdate {
  title: string;
  action_taken_by: 'user' | 'support';
  /** The ticket's, after this update. */
  status: number;
  created_at: string;
  description: string | null;
  /** Paths of uploads. */
  attachments: string[];
}

export interface Ticket {
  id: number;
  personId: number;
  /** `CustomerSupportScreenConfigType`. */
  type: number;
  /** What it is about, by the id under which the app knows it. */
  reference: { type: string; id: string } | null;
  issueIds: number[];
  title: string;
  description: string;
  status: number;
  created_on: string;
  /** False while support has said something that the person hasn't seen. */
  is_viewed: boolean;
  resolved_on: string | null;
  remarks: string | null;
  status_info: unknown;
  /** Newest first. */
  updates: TicketUpdate[];
}

const { TRANSACTIONS, CALLS, EARNING, WITHDRAWAL } = PaymentSupportRenderType;

export type Support = ReturnType<typeof createSupport>;
export const createSupport = () => ({
  /** Oldest first. */
  tickets: [] as Ticket[],
  /** In the forms. Megabytes, as the app counts them. */
  limits: { character_limit: 500, file_limit: 3, file_size_limit: 5 },
  /** Customers see the first one only. */
  paymentTabs: { customer: [TRANSACTIONS, CALLS], host: [EARNING, WITHDRAWAL] },
  pageSize: 20,
});

/** What is asked for, by the purpose of the form. A reply asks for what support waits for. */
export function formFor({ limits }: Support, source: number, ticket?: Ticket) {
  const { character_limit, file_limit, file_size_limit } = limits;
  const isReply = source === FormSourceType.REPLY;
  const waitsFor = (status: number) =>
    ticket?.status === status || ticket?.status === TicketStatus.ACTION_PENDING;
  const usual = {
    field_type: CustomerSupportFieldType.TEXTAREA as number,
    config: {},
    is_visible: true,
    is_required: false,
    data: [],
    value: null as boolean | null,
  };

  const description = {
    ...usual,
    order_id: 1,
    name: 'description',
    label: 'Describe your issue',
    config: { character_limit },
    is_required: !isReply || waitsFor(TicketRequestStatus.WRITE_UP_REQUESTED),
  };
  const images = {
    ...usual,
    order_id: 2,
    name: 'files',
    label: 'Attach images',
    field_type: CustomerSupportFieldType.FILE,
    config: { file_limit, file_size_limit },
    is_required: isReply && waitsFor(TicketRequestStatus.ATTACHMENT_REQUESTED),
  };
  const callBack = {
    ...usual,
    order_id: 3,
    name: 'is_call_opted_in',
    label: 'Call me back about this',
    field_type: CustomerSupportFieldType.CHECKBOX,
    value: false,
  };
  return source === FormSourceType.CREATE ? [description, images, callBack] : [description, images];
}
