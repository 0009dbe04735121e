import { useEffect } from 'react';
import { useStore } from 'zustand';
import { EventEmitterEvents } from '@/constants/appEvents';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { useAppEvent } from '@/core/useAppEvent';
import { useChatList, type ChatListEntry } from '../chatList';
import { blockStatusOf, footerTextOf } from './blockState';
import type { LiveConversation } from './conversation';

/** Who has blocked whom. The route's `entityDetail` serves until the chat list holds the conversation. */
export function useBlockState(
  { store, channelId }: LiveConversation,
  fromRoute: Partial<ChatListEntry> | undefined,
) {
  const { user, isHost } = useGlobalContext('user', 'isHost');
  const { data: list, refetch } = useChatList();
  const frozen = useStore(store, ({ data }) => data.frozen);
  const blocked_status = useStore(store, ({ data }) => data.blocked_status);
  const isPeerBanned = useStore(store, (state) => state.isPeerBanned);
  const entityDetail = list?.transformed.find(({ channel_id }) => channel_id === channelId) ?? fromRoute;

  useAppEvent(EventEmitterEvents.BLOCK_CHANGED, () => void refetch());

  // Nothing else tells the list when the other side unblocks, and its old word would keep the input away.
  useEffect(
    () =>
      store.subscribe(({ data }, before) => {
        if (Boolean(data.frozen) !== Boolean(before.data.frozen)) void refetch();
      }),
    [store, refetch],
  );

  const signs = { frozen, blocked_status, is_blocked: entityDetail?.is_blocked, ownUserId: user?.user_id };
  return {
    blockStatus: blockStatusOf(signs),
    footerText: footerTextOf({ ...signs, isPeerBanned, isHost }),
    entityId: entityDetail?.id,
  };
}
