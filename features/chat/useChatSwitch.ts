import { useEffect, useState } from 'react';
import { STORAGE_KEYS } from '@/constants/storageKeys';
import { useStartupConfigurationQuery } from '@/core/query/startupConfiguration';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { fetchData, saveData } from '@/core/storage/storage';

/** Whether the server has switched chat on for this person: its answer, else its last one. Undefined until either is known. */
export function useChatSwitch(): boolean | undefined {
  const { isLoggedIn } = useGlobalContext('isLoggedIn');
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

  return isLoggedIn ? (fetched ?? stored) : undefined;
}
