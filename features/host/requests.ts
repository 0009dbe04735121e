import { queryOptions } from '@tanstack/react-query';
import { QueryKeys } from '@/constants/queryKeys';
import { apiClient } from '@/core/http/apiClient';
import { toHostRecord, type HostRecord } from '@/core/models/host';
import { transformAnnouncementBanner } from './announcements/announcement';

export const getTherapistMe = queryOptions({
  queryKey: [QueryKeys.TherapistMe],
  queryFn: async () =>
    toHostRecord((await apiClient.get<HostRecord>('/therapists/me/', { expectsRecord: true })).data),
  enabled: false,
  // An answer like the last one must still count as new: it puts a switch right whose request has failed.
  structuralSharing: false,
});

export const getAnnouncementBanner = (params: { preferred_languages?: number[] }) =>
  queryOptions({
    queryKey: [QueryKeys.AnnouncementBanner, params],
    async queryFn() {
      const { data: raw } = await apiClient.get<unknown>('/experts/announcements/v2/', { params });
      return { raw, transformed: transformAnnouncementBanner(raw) };
    },
    staleTime: 0,
    gcTime: 0,
  });
