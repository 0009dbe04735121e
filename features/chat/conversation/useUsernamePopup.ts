import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { Strings } from '@/constants/strings';
import { useStartupConfigurationQuery } from '@/core/query/startupConfiguration';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { useDailyShow } from '../../profile/useDailyShow';
import type { Notices } from './useNotices';

/** Asks a customer who has no username for one, so many times a day. While that is due, they can't write. */
export function useUsernamePopup(notices: Notices) {
  const { user, isHost } = useGlobalContext('user', 'isHost');
  const settings = useStartupConfigurationQuery(false).data?.transformed.userNamePopupConfig.chatScreen;
  const isFocused = useIsFocused();
  const { shouldShow, incrementAndHide } = useDailyShow(
    'chat_screen',
    settings?.daily_show_count || 1,
    isFocused,
    isFocused,
  );
  const isDue = shouldShow && settings?.enabled === true && !isHost;

  const [isRequested, setRequested] = useState(false);
  const [wasDue, setWasDue] = useState(false);
  if (isDue !== wasDue) {
    setWasDue(isDue);
    setRequested(isDue);
  }

  function onClose() {
    setRequested(false);
    void incrementAndHide();
  }

  function handleOnSuccess() {
    onClose();
    notices.showSuccess(Strings.PROFILE_UPDATED);
  }

  return {
    isDue,
    open: () => setRequested(true),
    sheet: isRequested &&
      isFocused && { initialUsername: String(user?.name ?? ''), handleOnSuccess, onClose },
  };
}
