import { QueryKeys } from '@/constants/queryKeys';
import { queryClient } from '@/core/query/queryClient';

const LISTS: readonly unknown[] = [QueryKeys.PastSessions, QueryKeys.CallLogSessions, QueryKeys.MissedCalls];

/** Marks all lists of past calls as outdated. What is in view is loaded at once, the rest at its next visit. */
export const reloadHistory = (refetchType: 'active' | 'none' = 'active') =>
  queryClient.invalidateQueries({ predicate: ({ queryKey }) => LISTS.includes(queryKey[0]), refetchType });
