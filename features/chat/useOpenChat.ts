import { useRef } from 'react';
import { Redirect } from '@/constants/routes';
import { isAnswer } from '@/core/http/useApi';
import { navigateTo } from '@/core/navigation/navigationService';
import { useIsInFront } from '@/core/navigation/useIsInFront';
import { textOf } from '@/core/utils/values';
import { useFetchUserChannelId } from '../calls/useFetchUserChannelId';
import { useIsChatEnabled } from './ChatContext';

/** The way from any list of people to the conversation with one of them. If the server names none, nothing happens. */
export function useOpenChat() {
  const isChatEnabled = useIsChatEnabled();
  const { fetchUserChannelId } = useFetchUserChannelId();
  const isInFront = useIsInFront();
  const isOpening = useRef(false);

  /** `logTap` runs only for a tap that counts. */
  return async function openChat(otherUserId: string | number, logTap: () => void) {
    if (!isChatEnabled || isOpening.current || !isInFront()) return;
    isOpening.current = true;
    logTap();
    const result = await fetchUserChannelId(otherUserId);
    isOpening.current = false;
    const channelId = isAnswer(result) && textOf(result.data?.channel_id);
    if (channelId && isInFront()) navigateTo(Redirect.CHAT, { channelType: 'messaging', channelId });
  };
}
