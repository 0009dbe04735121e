import { logAppEvent } from '@/analytics/events';
import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { chatClient } from '@/core/chatClient';
import type { ChatOwner } from '@/platform/kits/chatService/contract';
import { initializeChat, setChatInitialized, watchChatSession } from './chatSession';

let last: { isCurrent: () => boolean; isOver: boolean; owner: Promise<ChatOwner | undefined> } | undefined;

/** The server's word decides; where it says nothing, the first recharge does. */
export const mayStartChat = (initializeChatSdk: boolean | null | undefined, rechargeCount: number) =>
  initializeChatSdk === undefined ? rechargeCount > 0 : initializeChatSdk === true;

/** Connects the signed-in person unless they are connected. Starts that overlap share one attempt. */
export function startChat(): Promise<ChatOwner | undefined> {
  if (last?.isCurrent() && (!last.isOver || chatClient.userID())) return last.owner;

  const isRepeated = last?.isCurrent() === true;
  const isCurrent = watchChatSession();
  const owner = (async () => {
    await setChatInitialized();
    const connected = isCurrent() ? await initializeChat() : undefined;
    if (isCurrent() && !isRepeated) logAppEvent(AnalyticsConstants.CHAT_SDK_INITIALIZED);
    return connected;
  })().finally(() => (own.isOver = true));
  const own = (last = { isCurrent, isOver: false as boolean, owner });
  return owner;
}
