import { createContext, use, type ReactNode } from 'react';
import { SocketProvider } from '../availability/SocketProvider';
import type { ChatConfig } from './chatConfig';
import { startState, useChatState, type ChatState } from './useChatState';
import { useChatSwitch } from './useChatSwitch';
import { useUnreadCount } from './useUnreadCount';

interface ChatContextValue extends ChatState {
  isChatEnabled: boolean;
  /** The server has answered, or what it said last time has been read. */
  isChatConfigLoaded: boolean;
  unreadCount: number;
  /** Starts chat, if the server allows it. */
  initializeChatSdk: () => Promise<void>;
  /** Gives the answer, or nothing after a failure. */
  refetchConfig: () => Promise<ChatConfig | undefined>;
  updateExtraData: (fields: Partial<ChatState['data']>) => void;
}

const ChatContext = createContext<ChatContextValue>({
  ...startState,
  isChatEnabled: true,
  isChatConfigLoaded: false,
  unreadCount: 0,
  initializeChatSdk: async () => {},
  refetchConfig: async () => undefined,
  updateExtraData: () => {},
});
const ChatSwitchContext = createContext(false);

export const useChatConfig = () => use(ChatContext); // all of it; the configuration is one field

/** For the rows of a list, which needn't be drawn again with every message and every balance. */
export const useIsChatEnabled = () => use(ChatSwitchContext);

/** The chat switch is a value, never a wrapper around the children: the navigator is among them. */
export function ChatContextProvider({ children }: { children?: ReactNode }) {
  const chatSwitch = useChatSwitch();
  const isChatEnabled = chatSwitch === true;
  const chat = useChatState(isChatEnabled);
  const unreadCount = useUnreadCount(isChatEnabled, chat.props.owner);

  return (
    <ChatContext
      value={{ ...chat, isChatEnabled, isChatConfigLoaded: chatSwitch !== undefined, unreadCount }}
    >
      <ChatSwitchContext value={isChatEnabled}>
        <SocketProvider>{children}</SocketProvider>
      </ChatSwitchContext>
    </ChatContext>
  );
}
