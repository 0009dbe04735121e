import { useQuery } from '@tanstack/react-query';
import { QueryKeys } from '@/constants/queryKeys';
import { cursorPagedList, type CursorPage } from '@/core/query/cursorPages';
import { listOf, numberOf, textOf } from '@/core/utils/values';
import { transformTicketDetail, type RawTicketDetail } from '../sessions/sessionRows';
import { tabsQuery } from '../tabs/tabsQuery';
import { useFreshPages } from '../tabs/useFreshPages';
import type { Id, Sparse, SupportPaymentItem } from '../types';

const getPaymentConfigList = tabsQuery('help-and-support/payments/tabs/');

export const usePaymentSupportConfig = () => useQuery(getPaymentConfigList);

type RawPayment = Sparse<{
  booked_at: string;
  booking_date: string;
  created_on: string;
  amount: number;
  coins: number;
  title: string;
  ticket_detail: RawTicketDetail;
}> & { id: Id };

const transformPaymentResponse = ({ results }: CursorPage<RawPayment>) => ({
  results: listOf(results).map((row): SupportPaymentItem => ({
    id: String(row.id),
    bookedAt: row.booked_at,
    bookingDate: textOf(row.booking_date),
    createdOn: row.created_on,
    amount: numberOf(row.amount),
    coins: numberOf(row.coins),
    title: textOf(row.title) ?? '',
    ticketDetail: transformTicketDetail(row.ticket_detail),
  })),
});

const getPaymentSupportList = (endpoint: string) =>
  cursorPagedList({
    queryKey: [QueryKeys.PaymentSupportList, { endpoint }],
    path: endpoint,
    transform: transformPaymentResponse,
  });

export const usePaymentSupport = (endpoint: string) => useFreshPages(getPaymentSupportList(endpoint));
