import { useRef } from 'react';
import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { BOOKING_SOURCE } from '@/constants/enums';
import { Redirect } from '@/constants/routes';
import { isAnswer } from '@/core/http/useApi';
import type { FeedCard } from '@/core/models/host';
import { navigateTo } from '@/core/navigation/navigationService';
import { useIsInFront } from '@/core/navigation/useIsInFront';
import { globalValues } from '@/core/state/globalValues';
import { makeBooking, type BookingType } from '../calls/makeBooking';
import { useFetchUserChannelId } from '../calls/useFetchUserChannelId';
import { useChatConfig } from '../chat/ChatContext';
import { usePermission } from '../session/usePermission';
import { logChatTap } from './events';

/** The two ways from a card to its host. */
export function useContactHost() {
  const { isChatEnabled } = useChatConfig();
  const { fetchUserChannelId } = useFetchUserChannelId();
  const { requestCameraPermission, requestMicrophonePermission, requestBluetoothPermission } =
    usePermission();
  const isInFront = useIsInFront();
  const isBooking = useRef(false);
  const isOpeningChat = useRef(false);

  async function handleMakeBooking(type: BookingType, expert: FeedCard, index: number) {
    // A second tap, during the questions or while the call's screen slides in, would be a second paid booking.
    if (isBooking.current || !isInFront()) return;
    isBooking.current = true;
    const screenName = AnalyticsConstants.RANDOM_BUTTON;
    const cameraGranted = await requestCameraPermission(screenName);
    const microphoneGranted = await requestMicrophonePermission(screenName);
    await requestBluetoothPermission();
    isBooking.current = false;
    if (!isInFront()) return;
    makeBooking(
      cameraGranted,
      microphoneGranted,
      { type, expert, index, source: BOOKING_SOURCE.FEED },
      globalValues.getState().user,
      { navigate: navigateTo },
      'ConnectingScreenTest',
      screenName,
    );
  }

  async function chatIconClickHandler(host: FeedCard, index: number) {
    if (!isChatEnabled || isOpeningChat.current || !isInFront()) return;
    isOpeningChat.current = true;
    logChatTap(host, index);
    const result = await fetchUserChannelId(host.stream_id);
    isOpeningChat.current = false;
    const channelId = isAnswer(result) && result.data?.channel_id;
    if (channelId && isInFront()) navigateTo(Redirect.CHAT, { channelType: 'messaging', channelId });
  }

  return { handleMakeBooking, chatIconClickHandler };
}
