import { useRef } from 'react';
import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { BOOKING_SOURCE } from '@/constants/enums';
import type { FeedCard } from '@/core/models/host';
import { navigateTo } from '@/core/navigation/navigationService';
import { useIsInFront } from '@/core/navigation/useIsInFront';
import { globalValues } from '@/core/state/globalValues';
import { makeBooking, type BookingType } from '../calls/makeBooking';
import { useOpenChat } from '../chat/useOpenChat';
import { usePermission } from '../session/usePermission';
import { logChatTap } from './events';

/** The two ways from a card to its host. */
export function useContactHost() {
  const openChat = useOpenChat();
  const { requestCameraPermission, requestMicrophonePermission, requestBluetoothPermission } =
    usePermission();
  const isInFront = useIsInFront();
  const isBooking = useRef(false);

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

  const chatIconClickHandler = (host: FeedCard, index: number) =>
    openChat(host.stream_id, () => logChatTap(host, index));

  return { handleMakeBooking, chatIconClickHandler };
}
