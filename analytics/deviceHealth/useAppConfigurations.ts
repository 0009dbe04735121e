import { queryOptions, useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { QueryKeys } from '@/constants/queryKeys';
import { apiClient } from '@/core/http/apiClient';
import { languageIdsOf } from '@/core/models/user';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { transformUserConfigurations, type UserConfigurationsAnswer } from './configuration';
import { initDeviceMetrics } from './deviceMetrics';

const MINUTE = 60_000;

const getUserConfigurations = (variables: { preferred_languages: number[] }) =>
  queryOptions({
    queryKey: [QueryKeys.UserConfigurations, variables],
    async queryFn({ signal }) {
      const { data } = await apiClient.get<UserConfigurationsAnswer>('/users/configurations/', {
        params: { ...variables, event_type: 'app_open' },
        signal,
      });
      return { raw: data, transformed: transformUserConfigurations(data) };
    },
  });

export function useUserConfigurations() {
  const { user, isLoggedIn } = useGlobalContext('user', 'isLoggedIn');
  const languageIds = languageIdsOf(user) ?? [];
  return useQuery({
    ...getUserConfigurations({ preferred_languages: languageIds }),
    enabled: isLoggedIn && languageIds.length > 0,
    refetchOnMount: false,
    retry: 3,
    staleTime: 60 * MINUTE,
    gcTime: 80 * MINUTE,
  });
}

/** Starts device-health sampling once the server has switched it on for this user. */
export function useAppConfigurations() {
  const config = useUserConfigurations().data?.transformed.deviceDataSamplingConfig ?? null;
  useEffect(() => void initDeviceMetrics(config), [config]);
}
