import { globalValues, setGlobalValues } from '@/core/state/globalValues';

interface Answer {
  balance?: number | null;
  recharge_count?: number | null;
}

/**
 * Call it before asking the server, and hand its answer to the function that it gives. That stores the balance and the
 * recharge count, unless a purchase that the answer doesn't know of has been credited meanwhile, or a call charged. A
 * host's balance is her earnings, of which no such answer tells.
 */
export function watchWallet() {
  const atStart = globalValues.getState();
  return ({ balance, recharge_count }: Answer = {}) => {
    const now = globalValues.getState();
    const isOvertaken =
      recharge_count == null
        ? now.walletBalance !== atStart.walletBalance
        : now.rechargeCount > Math.max(atStart.rechargeCount, recharge_count);
    if (now.isHost || isOvertaken) return;
    setGlobalValues({
      ...(balance != null && { walletBalance: balance }),
      ...(recharge_count != null && { rechargeCount: recharge_count }),
    });
  };
}
