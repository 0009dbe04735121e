import { queryOptions, useQuery } from '@tanstack/react-query';
import { QueryKeys } from '@/constants/queryKeys';
import { apiClient } from '@/core/http/apiClient';
import { queryClient } from '@/core/query/queryClient';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { globalValues } from '@/core/state/globalValues';

/** What the menu reads of a person's profile. */
export interface MenuProfile {
  help_and_support?: { active_ticket_count?: number | null } | null;
  enable_language_change?: boolean | null;
  certification_tab?: { is_visible?: boolean; badge?: { is_visible?: boolean; text?: string } | null } | null;
}

const getActiveTickets = (userId: number | null | undefined) =>
  queryOptions({
    queryKey: [QueryKeys.ActiveTickets, { userId }],
    queryFn: async () =>
      (await apiClient.get<MenuProfile>(`mivo/profile/${userId}/`, { expectsRecord: true })).data,
    refetchOnMount: 'always',
    gcTime: Infinity,
  });

/** So that the menu opens with all its rows: one that came late would move the others under the finger. */
export function prefetchProfileMenu(): void {
  const userId = globalValues.getState().user?.id;
  if (userId) void queryClient.prefetchQuery(getActiveTickets(userId));
}

export function useActiveTickets() {
  const { user } = useGlobalContext('user');
  // Also without a token: the 401 is what leads to the sign-in.
  return useQuery({ ...getActiveTickets(user?.id), enabled: Boolean(user?.id) });
}
