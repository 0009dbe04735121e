import type { Conversation } from '@/platform/kits/chatService/contract';
import type { ChatListEntry } from './chatList';

declare module '@/core/navigation/routeTypes' {
  interface RouteParams {
    /** With a channel, the tab opens that conversation. */
    Chat: Conversation | undefined;
    ChatScreen: Conversation & { unreadMsgCount?: number; entityDetail?: Partial<ChatListEntry> };
  }
}
