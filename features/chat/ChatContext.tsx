import { createContext, use, useEffect, useState, type ReactNode } from 'react';
import { STORAGE_KEYS } from '@/constants/storageKeys';
import { useStartupConfigurationQuery } from '@/core/query/startupConfiguration';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { fetchData, saveData } from '@/core/storage/storage';
import { SocketProvider } from '@/features/availability/SocketProvider';

interface ChatConfig {
  isChatEnabled: boolean;
  /** The server has answered, or what it said last time has been read. */
  isChatConfigLoaded: boolean;
}

const ChatContext = createContext<ChatConfig>({ isChatEnabled: false, isChatConfigLoaded: false });

export const useChatConfig = () => use(ChatContext);

/** The chat switch is a value, never a wrapper around the children: the navigator is among them. */
export function ChatContextProvider({ children }: { children?: ReactNode }) {
  const { isLoggedIn } = useGlobalContext();
  const fetched = useStartupConfigurationQuery(false).data?.transformed.isChatEnabled;
  const [stored, setStored] = useState<boolean>();

  useEffect(() => {
    if (!isLoggedIn) return undefined;
    void fetchData(STORAGE_KEYS.IS_CHAT_ENABLED).then((value) => setStored(value === true));
    return () => setStored(undefined);
  }, [isLoggedIn]);

  useEffect(() => {
    if (isLoggedIn) void saveData(STORAGE_KEYS.IS_CHAT_ENABLED, fetched);
  }, [isLoggedIn, fetched]);

  const known = isLoggedIn ? (fetched ?? stored) : undefined;
  return (
    <ChatContext value={{ isChatEnabled: known === true, isChatConfigLoaded: known !== undefined }}>
      <SocketProvider>{children}</SocketProvider>
    </ChatContext>
  );
}
