import { queryOptions, useQuery } from '@tanstack/react-query';
import { ApiEndpoints } from '@/constants/apiEndpoints';
import { BlockedStatus } from '@/constants/enums';
import { QueryKeys } from '@/constants/queryKeys';
import { apiClient } from '@/core/http/apiClient';
import { listOf, numberOf, textOf } from '@/core/utils/values';

/** Our server's record of a conversation. */
export interface ChatListEntry {
  /** What reports and blocks name. */
  id: number | string;
  channel_id: string;
  /** A `BlockedStatus`. */
  is_blocked: number;
}

const toEntries = (raw: ChatListEntry[]): ChatListEntry[] =>
  listOf(raw)
    .map((entry) => ({
      ...entry,
      channel_id: textOf(entry.channel_id) ?? '',
      is_blocked: numberOf(entry.is_blocked) ?? BlockedStatus.NOT_BLOCKED,
    }))
    .filter((entry) => entry.channel_id);

const getChatList = queryOptions({
  queryKey: [QueryKeys.ChatList],
  async queryFn() {
    const { data: raw } = await apiClient.get<ChatListEntry[]>(ApiEndpoints.CHAT_LIST);
    if (!Array.isArray(raw)) throw new Error('The chat list is no list');
    return { raw, transformed: toEntries(raw) };
  },
});

/** Reads what is cached, and fetches only through `refetch`. */
export const useChatList = () => useQuery({ ...getChatList, enabled: false });
