import { useEffect, useState } from 'react';
import { AppState } from 'react-native';
import { chatClient } from '@/core/chatClient';
import { attempt } from '@/core/errors';
import { fromFirstScreenOn } from '@/core/firstScreen';
import { useStartupConfigurationQuery } from '@/core/query/startupConfiguration';
import { getUserStreamId } from '@/core/streamUser';
import { network } from '@/platform/kits/network';
import { isChatActive } from './chatSession';
import { issueChatToken } from './chatToken';

/**
 * The unread messages of somebody who has never used chat on this install. Nothing else tells them of their first one:
 * the connection, and the pushes that come with it, begin with their first visit of the tab.
 */
export function useFirstUnread(isUnconnected: boolean): number {
  const { data } = useStartupConfigurationQuery(false);
  const isWaiting = isUnconnected && data?.transformed.initializeChatSdk === true;
  const [total, setTotal] = useState(0);

  useEffect(() => {
    if (!isWaiting) return undefined;
    let isOver = false;
    let token: string | null = null;

    async function ask() {
      if (await isChatActive()) return;
      token ||= await issueChatToken();
      const own = token;
      if (!own || isOver) return;
      const count = await attempt('Error reading the unread count:', async () =>
        chatClient.unreadCountOf(await getUserStreamId(), own),
      );
      if (count === undefined) token = null;
      else if (!isOver) setTotal(count);
    }

    const stop = fromFirstScreenOn(() => {
      const stopNetwork = network.onConnection((isConnected) => {
        if (isConnected) void ask();
      });
      const appState = AppState.addEventListener('change', (state) => {
        if (state === 'active') void ask();
      });
      return () => {
        stopNetwork();
        appState?.remove();
      };
    });
    return () => {
      isOver = true;
      stop();
      setTotal(0);
    };
  }, [isWaiting]);

  return total;
}
