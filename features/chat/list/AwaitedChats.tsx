import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Strings } from '@/constants/strings';
import { chatClient } from '@/core/chatClient';
import { reloadOutdated } from '@/core/outdated';
import { useAppState } from '@/core/useAppState';
import { StatusMessage } from '@/ui/StatusMessage';
import { useChatConfig } from '../ChatContext';
import { CustomLoadingIndicator } from './CustomLoadingIndicator';

/** Longer than chat needs to start on a weak network. */
const OVERDUE_MS = 10_000;

/**
 * Stands in the list's place until the chats are there. They go on being tried for, also once this says that they can't be
 * had. `isOnHold`: something must be read first, and nothing is tried.
 */
export function AwaitedChats({ isOnHold = false }) {
  const { initializeChatSdk } = useChatConfig();
  const isFocused = useIsFocused();
  const { isForeground } = useAppState();
  const isShown = isFocused && isForeground && !isOnHold;
  const [isOverdue, setOverdue] = useState(false);
  if (isOverdue && !isShown) setOverdue(false);

  useEffect(() => {
    if (!isShown || isOverdue) return undefined;
    const timer = setTimeout(() => setOverdue(true), OVERDUE_MS);
    return () => clearTimeout(timer);
  }, [isShown, isOverdue]);

  function tryAgain() {
    setOverdue(false);
    reloadOutdated();
    chatClient.resume();
    void initializeChatSdk();
  }

  if (!isOverdue) return <CustomLoadingIndicator />;
  return (
    <StatusMessage
      icon="WarningCircle"
      title="Couldn’t load your chats"
      detail={Strings.SOMETHING_WENT_WRONG}
      action={{ title: Strings.TRY_AGAIN, onPress: tryAgain }}
    />
  );
}
