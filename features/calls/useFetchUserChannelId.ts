import { retryingApiClient } from '@/core/http/retryingApiClient';
import { useApi } from '@/core/http/useApi';

/** Asks for the chat channel with another person; the server makes one if there is none. */
export function useFetchUserChannelId() {
  const { API_REQUEST } = useApi<{ channel_id?: string }>();
  const fetchUserChannelId = (otherUserId: string | number) =>
    API_REQUEST({
      HttpInstance: retryingApiClient,
      method: 'POST',
      url: '/chats/chats/create/',
      requestConfig: { data: { other_user_id: otherUserId } },
    });
  return { fetchUserChannelId };
}
