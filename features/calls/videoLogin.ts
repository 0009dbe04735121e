import { getEnvVars } from '@/core/env';
import { retryingApiClient } from '@/core/http/retryingApiClient';
import { getStreamUser } from '@/core/streamUser';
import type { VideoLogin } from '@/platform/kits/videoService/contract';

const fetchToken = async () =>
  (await retryingApiClient.post<{ token: string }>('users/stream-token/')).data.token;

/** Who the stored person is to the video service; null while nobody is stored. */
export async function storedVideoLogin(): Promise<VideoLogin | null> {
  const { id, name } = await getStreamUser();
  const { STREAM_API_KEY: apiKey, WSS_BASE_URL } = getEnvVars();
  return id ? { apiKey, hubUrl: `${WSS_BASE_URL}calls`, user: { id, name: name ?? '' }, fetchToken } : null;
}
