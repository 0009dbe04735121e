import { useState } from 'react';
import type { Booking } from '../booking';
import { giftOf, logGiftSent, type Gift } from './gift';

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
