import { STORAGE_KEYS } from '@/constants/storageKeys';
import { getEnvVars } from '@/core/env';
import { retryingApiClient } from '@/core/http/retryingApiClient';
import { fetchDataWithoutParse } from '@/core/storage/storage';
import type { VideoLogin } from '@/platform/kits/videoService/contract';

const fetchToken = async () =>
  (await retryingApiClient.post<{ token: string }>('users/stream-token/')).data.token;

/** Who the stored person is to the video service; null while nobody is stored. */
export async function storedVideoLogin(): Promise<VideoLogin | null> {
  const id = await fetchDataWithoutParse(STORAGE_KEYS.STREAM_ID);
  const name = (await fetchDataWithoutParse(STORAGE_KEYS.NAME)) ?? '';
  const { STREAM_API_KEY: apiKey, WSS_BASE_URL } = getEnvVars();
  return id ? { apiKey, hubUrl: `${WSS_BASE_URL}calls`, user: { id, name }, fetchToken } : null;
}
