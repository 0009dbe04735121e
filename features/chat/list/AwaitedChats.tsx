import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { Strings } from '@/constants/strings';
import { chatClient } from '@/core/chatClient';
import { reloadOutdated } from '@/core/outdated';
import { useAppState } from '@/core/useAppState';
import { useTimeout } from '@/libs/ui-kit/useTimeout';
import { StatusMessage } from '@/ui/StatusMessage';
import { useChatConfig } from '../ChatContext';
import { CustomLoadingIndicator } from './CustomLoadingIndicator';

/** Longer than chat needs to start on a weak network. */
const OVERDUE_MS = 10_000;

/**
 * Stands in the list's place until the chats are there. They are tried for all the while, also after this has said that
 * they couldn't be loaded. `isOnHold`: a ban or a warning comes first, and nothing is tried.
 */
export function AwaitedChats({ isOnHold = false }) {
  const { initializeChatSdk } = useChatConfig();
  const isFocused = useIsFocused();
  const { isForeground } = useAppState();
  const isShown = isFocused && isForeground && !isOnHold;
  const [isOverdue, setOverdue] = useState(false);
  if (isOverdue && !isShown) setOverdue(false);
  useTimeout(() => setOverdue(true), isShown && !isOverdue && OVERDUE_MS);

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
