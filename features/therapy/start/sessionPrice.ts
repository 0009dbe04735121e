import type { ExchangeRates } from '@/core/models/wallet';
import {
  isTherapistCard,
  sessionPriceOf,
  type TherapistCardItem,
  type TherapistProfile,
} from '../therapistRecords';

/** In coins. The exchange rate's own switch decides here; the feed's only chooses what the cards show. */
export function pricePerSession(
  therapist: TherapistCardItem | TherapistProfile,
  rates: ExchangeRates | undefined,
): number {
  const { coinsRequired, diamondsRequired } = isTherapistCard(therapist)
    ? therapist
    : sessionPriceOf(therapist);
  return rates?.enableDualCurrency ? (rates.coins ?? 0) * diamondsRequired : coinsRequired;
}
