import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { BOOKING_SOURCE } from '@/constants/enums';
import type { FeedCard } from '@/core/models/host';
import type { BookingType } from '../calls/booking';
import { useMakeBooking } from '../calls/makeBooking';
import { useOpenChat } from '../chat/useOpenChat';
import { logChatTap } from './events';

/** The two ways from a card to its host. */
export function useContactHost() {
  const openChat = useOpenChat();
  const makeBooking = useMakeBooking(AnalyticsConstants.RANDOM_BUTTON);

  async function handleMakeBooking(type: BookingType, expert: FeedCard, index: number) {
    await makeBooking({ type, expert, index, source: BOOKING_SOURCE.FEED });
  }

  const chatIconClickHandler = (host: FeedCard, index: number) =>
    openChat(host.stream_id, () => logChatTap(host, index));

  return { handleMakeBooking, chatIconClickHandler };
}
