export interface Conversation {
  channelType: string;
  channelId: string;
}

declare module '@/core/navigation/routeTypes' {
  interface RouteParams {
    /** With a channel, the tab opens that conversation. */
    Chat: Conversation | undefined;
    ChatScreen: Conversation;
  }
}
