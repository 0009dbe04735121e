import { QueryKeys } from '@/constants/queryKeys';
import { queryClient } from '@/core/query/queryClient';

/** After a block or an unblock on another screen: the history's tab stays mounted, and its rows say who is blocked. */
export function reloadHistory(): void {
  for (const list of [QueryKeys.PastSessions, QueryKeys.CallLogSessions, QueryKeys.MissedCalls])
    void queryClient.invalidateQueries({ queryKey: [list] });
}
