import { apiClient } from '@/core/http/apiClient';
import type { AttributionPayload } from './getAttributionData';

// One whose answer was lost is not sent again: it could credit a campaign twice.

export const trackInstall = (payload: AttributionPayload) =>
  apiClient.post('/ads-attribution/v2/track-install/', { ...payload, event_name: 'INSTALL' });

export const trackLogin = (payload: AttributionPayload) =>
  apiClient.post('/ads-attribution/v2/track-login/', { ...payload, event_name: 'LOGIN' });
