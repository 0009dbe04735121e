import { createContext, use, useEffect, useState, type ReactNode } from 'react';
import { STORAGE_KEYS } from '@/constants/storageKeys';
import { useStartupConfigurationQuery } from '@/core/query/startupConfiguration';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { fetchData, saveData } from '@/core/storage/storage';
import { SocketProvider } from '@/features/availability/SocketProvider';
import { emptyFunction } from '@/core/utils/values';
import { useUnreadCount } from './useUnreadCount';

type ExtraData = Record<string, unknown>;

interface ChatConfig {
  isChatEnabled: boolean;
  /** The server has answered, or what it said last time has been read. */
  isChatConfigLoaded: boolean;
  unreadCount: number;
  /** What messages carry beside their text: a host's own record, under `host`. */
  data: ExtraData;
  updateExtraData: (fields: ExtraData) => void;
}

const ChatContext = createContext<ChatConfig>({
  isChatEnabled: false,
  isChatConfigLoaded: false,
  unreadCount: 0,
  data: {},
  updateExtraData: emptyFunction,
});

export const useChatConfig = () => use(ChatContext);

/** The chat switch is a value, never a wrapper around the children: the navigator is among them. */
export function ChatContextProvider({ children }: { children?: ReactNode }) {
  const { isLoggedIn } = useGlobalContext('isLoggedIn');
  const fetched = useStartupConfigurationQuery(false).data?.transformed.isChatEnabled;
  const [stored, setStored] = useState<boolean>();
  const [data, setData] = useState<ExtraData>({});
  const unreadCount = useUnreadCount();

  useEffect(() => {
    if (!isLoggedIn) return undefined;
    void fetchData(STORAGE_KEYS.IS_CHAT_ENABLED).then((value) => setStored(value === true));
    return () => {
      setStored(undefined);
      setData({});
    };
  }, [isLoggedIn]);

  useEffect(() => {
    if (isLoggedIn) void saveData(STORAGE_KEYS.IS_CHAT_ENABLED, fetched);
  }, [isLoggedIn, fetched]);

  const updateExtraData = (fields: ExtraData) => setData((current) => ({ ...current, ...fields }));

  const known = isLoggedIn ? (fetched ?? stored) : undefined;
  return (
    <ChatContext
      value={{
        isChatEnabled: known === true,
        isChatConfigLoaded: known !== undefined,
        unreadCount,
        data,
        updateExtraData,
      }}
    >
      <SocketProvider>{children}</SocketProvider>
    </ChatContext>
  );
}
