import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { useStore } from 'zustand';
import { BlockedStatus } from '@/constants/enums';
import { chatClient } from '@/core/chatClient';
import { useKeepTrying } from '@/core/useKeepTrying';
import { useRetryFailedLoad } from '@/core/useRetryFailedLoad';
import type { ChatEvent } from '@/platform/kits/chatService/contract';
import { useChatConnection } from '../chatConnection';
import { useChatList } from '../chatList';
import { createChannelFeed } from './channelFeed';

/** Our server says which conversations the person has; the chat service, what was said in them. */
export function useChannelFeed() {
  const [feed] = useState(() => createChannelFeed(chatClient));
  const { channels, error: feedError } = useStore(feed.store);
  const { data, error: listError, refetch } = useChatList();
  const { isOnline, connectionCount } = useChatConnection();
  const isFocused = useIsFocused();
  const entries = data?.transformed;

  const handle = useEffectEvent((event: ChatEvent) => {
    feed.handle(event);
    const entry =
      'channelId' in event ? entries?.find(({ channel_id }) => channel_id === event.channelId) : undefined;
    const isListOutdated =
      (event.type === 'connection' && event.isOnline) ||
      (event.type === 'message' && !entry) ||
      (event.type === 'channelData' &&
        !!event.data.frozen !== (entry?.is_blocked !== BlockedStatus.NOT_BLOCKED));
    if (isListOutdated) void refetch();
  });
  useEffect(() => chatClient.onEvent((event) => handle(event)), []);

  useEffect(() => {
    if (entries?.length) void feed.reload(entries.map(({ channel_id }) => channel_id));
  }, [feed, entries, connectionCount]);

  useKeepTrying(feedError !== undefined && isOnline && isFocused, () => feed.reload());
  useRetryFailedLoad(listError !== null, refetch);

  return {
    entries,
    channels,
    // Without a connection the chats are still to come: it is tried again by itself.
    error: listError ?? (isOnline ? feedError : undefined),
    refetchList: refetch,
    loadMore: () => feed.loadMore(),
    refresh: () => Promise.all([refetch(), feed.reload()]),
  };
}
