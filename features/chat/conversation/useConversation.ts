import { useEffect, useState } from 'react';
import { chatClient } from '@/core/chatClient';
import { GlobalStateConstants, GlobalStateSingleton } from '@/core/state/GlobalStateSingleton';
import type { Conversation } from '@/platform/kits/chatService/contract';
import { clearNotifications } from '../pushes/clearNotifications';
import { createConversation } from './conversation';

/** Follows the conversation while the screen is mounted. While it is shown, its pushes raise no notification. */
export function useConversation(channel: Conversation, isShown: boolean) {
  const [conversation] = useState(() => createConversation(chatClient, channel));

  useEffect(() => conversation.listen(), [conversation]);

  useEffect(() => {
    if (!isShown) return undefined;
    const { channelId } = conversation;
    void conversation.refresh();
    void clearNotifications({ type: 'chat', channelId });
    GlobalStateSingleton.setValue(GlobalStateConstants.ACTIVE_CHAT_CHANNEL_ID, channelId);
    return () => GlobalStateSingleton.resetValue(GlobalStateConstants.ACTIVE_CHAT_CHANNEL_ID);
  }, [conversation, isShown]);

  return conversation;
}
