import type { FromLink } from '@/core/navigation/routeTypes';
import { recordOf } from '@/core/utils/values';
import type { WalletParams } from '../routes';

/** A link brings only texts, so it can tell of no order and name no booking. */
export function readWalletParams(params: FromLink<WalletParams> = {}) {
  const { source, bookingData, orderStatus, orderDisplayMessage, coinsCredited } = params;
  return {
    source: source || null,
    bookingData: recordOf(bookingData) ?? null,
    order:
      typeof orderStatus === 'number'
        ? { orderStatus, orderDisplayMessage, coinsCredited: Number(coinsCredited) || 0 }
        : null,
  };
}
