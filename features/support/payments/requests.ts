import { useQuery } from '@tanstack/react-query';
import { QueryKeys } from '@/constants/queryKeys';
import { cursorPagedList, type CursorPage } from '@/core/query/cursorPages';
import { rowsOf, transformPayment, type RawPayment } from '../items';
import { tabsQuery } from '../tabs/tabsQuery';
import { useFreshPages } from '../tabs/useFreshPages';

const getPaymentConfigList = tabsQuery('help-and-support/payments/tabs/');

export const usePaymentSupportConfig = () => useQuery(getPaymentConfigList);

const getPaymentSupportList = (endpoint: string) =>
  cursorPagedList({
    queryKey: [QueryKeys.PaymentSupportList, { endpoint }],
    path: endpoint,
    transform: ({ results }: CursorPage<RawPayment>) => ({ results: rowsOf(results, transformPayment) }),
  });

export const usePaymentSupport = (endpoint: string) => useFreshPages(getPaymentSupportList(endpoint));
