import { useQuery } from '@tanstack/react-query';
import { HOST_STATUS } from '@/constants/enums';
import { QueryKeys } from '@/constants/queryKeys';
import { pathSegment } from '@/core/http/pathSegment';
import { retryingApiClient } from '@/core/http/retryingApiClient';
import { toFeedCard, type FeedCard } from '@/core/models/host';
import { whileFailed } from '@/core/query/queryClient';
import { rewriteQuery } from '@/core/query/rewriteQuery';
import { parseAvailabilityMessage, type AvailabilityMessage } from '../../availability/messages';
import { useLive } from '../../availability/useLive';

/** Whether a host can be called right now. */
export interface Availability {
  audio: boolean;
  video: boolean;
  isBusy: boolean;
}

const UNKNOWN: Availability = { audio: false, video: false, isBusy: false };

function availabilityOf({ is_available, sessions }: FeedCard): Availability {
  const [audio, video] = [Boolean(sessions.audio.is_available), Boolean(sessions.video.is_available)];
  return { audio, video, isBusy: !is_available && (audio || video) };
}

const after = (held: Availability, message: AvailabilityMessage): Availability => ({
  audio: typeof message.audio_availability === 'boolean' ? message.audio_availability : held.audio,
  video: typeof message.video_availability === 'boolean' ? message.video_availability : held.video,
  isBusy: message.status ? message.status === HOST_STATUS.BUSY : held.isBusy,
});

async function fetchHost(profileId: number, signal: AbortSignal) {
  const url = `/experts/experts/${pathSegment(profileId)}`;
  const { data } = await retryingApiClient.get<FeedCard>(url, { expectsRecord: true, signal });
  // With another's record, the call buttons would ring them.
  if (String(data.id) !== String(profileId)) return { host: null, availability: UNKNOWN };
  const host = toFeedCard(data);
  return { host, availability: availabilityOf(host) };
}

/** A host's public record, and whether she can be called. It is loaded anew each time the screen is shown, and stays meanwhile. */
export function useGetHost(profileId: number | undefined, isShown: boolean) {
  const queryKey = [QueryKeys.PublicHost, profileId];
  const query = useQuery({
    queryKey,
    queryFn: ({ signal }) => fetchHost(profileId!, signal),
    enabled: isShown && profileId != null,
    staleTime: 0,
    retry: false, // the client does that itself
    refetchInterval: whileFailed,
    gcTime: 0,
  });
  useLive(query, (event) => {
    const message = parseAvailabilityMessage(event);
    if (!message || message.expert_id !== profileId) return;
    rewriteQuery<typeof query.data>(
      queryKey,
      (known) => known && { ...known, availability: after(known.availability, message) },
    );
  });

  const { host = null, availability = UNKNOWN } = query.data ?? {};
  return { host, availability, isLoading: query.isFetching };
}
