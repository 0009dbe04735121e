import { queryOptions, useQuery, useQueryClient } from '@tanstack/react-query';
import { QueryKeys } from '@/constants/queryKeys';
import { apiClient } from '@/core/http/apiClient';
import type { ProfileConfig } from './profileConfig';

export const getProfileConfig = queryOptions({
  queryKey: [QueryKeys.ProfileConfig],
  queryFn: async () => (await apiClient.get<ProfileConfig>('/mivo/profile/config/')).data,
});

/** While not enabled it answers what is cached: `refetch` still fetches, `refetchProfileConfig` only marks it stale. */
export function useProfileConfig(enabled = false) {
  const client = useQueryClient();
  const query = useQuery({ ...getProfileConfig, enabled });
  const refetchProfileConfig = () =>
    client.invalidateQueries({ queryKey: getProfileConfig.queryKey, exact: true });
  return { ...query, refetchProfileConfig };
}
