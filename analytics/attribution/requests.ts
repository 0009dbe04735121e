import { useMutation } from '@tanstack/react-query';
import { apiClient } from '@/core/http/apiClient';
import type { AttributionPayload } from './getAttributionData';

function useAttributionPost(path: string, eventName: 'INSTALL' | 'LOGIN') {
  return useMutation({
    mutationFn: (payload: AttributionPayload) => apiClient.post(path, { ...payload, event_name: eventName }),
    // The HTTP client has retried already; one more round could credit a campaign twice.
    retry: false,
  });
}

export const useInstallAttribution = () =>
  useAttributionPost('/ads-attribution/v2/track-install/', 'INSTALL');
export const useLoginAttribution = () => useAttributionPost('/ads-attribution/v2/track-login/', 'LOGIN');
