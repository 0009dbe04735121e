import { useState } from 'react';
import { logConversionEvent } from '@/analytics/events';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { globalValues } from '@/core/state/globalValues';
import { listOf, numberOf, textOf } from '@/core/utils/values';
import type { Booking } from '../booking';

export type Gift = NonNullable<ReturnType<typeof giftOf>>;

const idOf = (value: unknown) => (typeof value === 'number' ? value : textOf(value)) || null;

/** Reads an event's `gift`, which any member could have written. */
function giftOf(value: unknown) {
  if (typeof value !== 'object' || value === null) return null;
  const sent = value as Record<string, unknown>;
  return {
    id: idOf(sent.id),
    name: textOf(sent.name) || null,
    coins: numberOf(sent.coins) || null,
    tabId: idOf(listOf(sent.tab_ids)[0]),
    source: idOf(sent.selected_gift_source),
    animationUrl: textOf(sent.send_animation_url) ?? '',
    sendMessage: textOf(sent.send_message) ?? '',
    receiveMessage: textOf(sent.receive_message) ?? '',
  };
}

function logGiftSent(gift: Gift | null, giftsShown: number, booking: Booking | null): void {
  const { isHost, walletBalance } = globalValues.getState();
  logConversionEvent(A.GIFT_SENT, {
    [A.SOURCE_BOOKING_ID]: booking?.source_booking ?? null,
    [A.BOOKING_ID]: booking?.id,
    [A.COUNTRY]: booking?.country,
    [A.CALL_TYPE]: booking?.type,
    [A.IS_HOST]: isHost,
    [A.WALLET_BALANCE]: walletBalance,
    [A.SELECTED_GIFT_ID]: gift?.id ?? null,
    [A.GIFT_COUNT]: giftsShown,
    [A.TAB_ID]: gift?.tabId ?? null,
    [A.SELECTED_GIFT_NAME]: gift?.name ?? null,
    [A.SELECTED_GIFT_COST]: gift?.coins ?? null,
    [A.SELECTED_GIFT_SOURCE]: gift?.source ?? null,
  });
}

/** A gift that comes while another plays takes its place. */
export function useGifts(booking: Booking | null) {
  const [gifts, setGifts] = useState<{ current: Gift | null; shown: Gift[] }>({ current: null, shown: [] });

  return {
    ...gifts,
    showGift: (sent: unknown) => {
      const gift = giftOf(sent);
      if (gift) setGifts(({ shown }) => ({ current: gift, shown }));
      logGiftSent(gift, gifts.shown.length, booking);
    },
    handleAnimationFinish: () =>
      setGifts((held) => (held.current ? { current: null, shown: [...held.shown, held.current] } : held)),
  };
}
