import { QueryKeys } from '@/constants/queryKeys';
import { queryClient } from '@/core/query/queryClient';

const SHOW_TICKETS: readonly unknown[] = [
  QueryKeys.ActiveTickets,
  QueryKeys.CustomerSupportHome,
  QueryKeys.CallSupportList,
  QueryKeys.ChatSupportList,
  QueryKeys.PaymentConfigList,
  QueryKeys.PaymentSupportList,
  QueryKeys.TicketSupportList,
  QueryKeys.TicketTimelineDetail,
];

/**
 * For whoever has raised or changed a ticket. The form may have been left by then, so whatever shows tickets is outdated:
 * what is in view is loaded at once, the rest at its next visit.
 */
export const reloadTickets = () =>
  void queryClient.invalidateQueries({ predicate: ({ queryKey }) => SHOW_TICKETS.includes(queryKey[0]) });
