import { AnalyticsConstants } from '@/constants/analyticsConstants';
import type { FeedCard, HostSession } from '../models/host';
import { getExchangeRatesFromCache } from '../query/exchangeRatesCache';
import { getWaitTime } from './waitTime';

/** A feed card, a chat partner or a booking's host: not all of them are complete. */
export type HostLike = Partial<Omit<FeedCard, 'sessions'>> & {
  sessions?: { audio?: Partial<HostSession>; video?: Partial<HostSession> };
};

/** Goes by the sessions; the host's own `is_available` doesn't count. */
export function getHostAvailabilityStatus(host: HostLike | null | undefined): number {
  if (host?.is_busy) return AnalyticsConstants.HOST_BUSY;
  const audio = host?.sessions?.audio?.is_available;
  const video = host?.sessions?.video?.is_available;
  if (audio && video) return AnalyticsConstants.AV_ACTIVE;
  if (audio) return AnalyticsConstants.AUDIO_ACTIVE;
  return video ? AnalyticsConstants.VIDEO_ACTIVE : AnalyticsConstants.HOST_INACTIVE;
}

const names = (list?: { name: string }[]) => list?.map(({ name }) => name).join(', ') ?? '';

/** What every event about a host says of them. */
export function extractHostData(host: HostLike | null | undefined) {
  const rates = getExchangeRatesFromCache();
  const inDiamonds = rates?.enableDualCurrency === true;
  const { audio, video } = host?.sessions ?? {};
  const price = (session?: Partial<HostSession>) =>
    (inDiamonds ? session?.diamonds_per_minute : session?.coins_per_minute) ?? '';

  return {
    host_id: host?.id ?? '',
    host_user_name: host?.name ?? '',
    host_locale: names(host?.preferred_languages),
    interests: names(host?.interests),
    host_audio_price: price(audio),
    host_audio_available: Boolean(host?.is_available && audio?.is_available),
    host_video_available: Boolean(host?.is_available && video?.is_available),
    host_video_price: price(video),
    conversion_rate: inDiamonds ? rates.coins : null,
    currency: inDiamonds ? 'diamonds' : null,
    host_active_status: getHostAvailabilityStatus(host),
    wait_time: getWaitTime(host?.busy_till) ?? 'N/A',
  };
}
