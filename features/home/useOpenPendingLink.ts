import { useEffect } from 'react';
import { Redirect } from '@/constants/routes';
import { linkTargetOf, openLinkTarget } from '@/core/navigation/linkTargets';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { useChatConfig } from '../chat/ChatContext';

/** Opens the link that waits in the global context, once, also when it leads nowhere. */
export function useOpenPendingLink(): void {
  const { triggeredDeeplink, setTriggeredDeeplink } = useGlobalContext('triggeredDeeplink');
  const { isChatEnabled, isChatConfigLoaded } = useChatConfig();

  useEffect(() => {
    if (!triggeredDeeplink) return;
    const isForChat = linkTargetOf(triggeredDeeplink) === Redirect.CHAT;
    if (isForChat && !isChatConfigLoaded) return;
    setTriggeredDeeplink(null);
    if (!isForChat || isChatEnabled) openLinkTarget(triggeredDeeplink);
  }, [triggeredDeeplink, setTriggeredDeeplink, isChatEnabled, isChatConfigLoaded]);
}
