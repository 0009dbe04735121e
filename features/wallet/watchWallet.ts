import { globalValues, setGlobalValues } from '@/core/state/globalValues';

const heldCount = () => globalValues.getState().rechargeCount ?? 0;

/**
 * Call it before asking the server, and hand its answer to the function that it gives. That stores the balance and the
 * recharge count, unless a purchase that the answer doesn't know of has been credited meanwhile.
 */
export function watchWallet() {
  const countAtStart = heldCount();
  return ({ balance, recharge_count }: { balance?: number | null; recharge_count?: number | null } = {}) => {
    if (heldCount() > Math.max(countAtStart, recharge_count ?? Infinity)) return;
    setGlobalValues({
      ...(balance != null && { walletBalance: balance }),
      ...(recharge_count != null && { rechargeCount: recharge_count }),
    });
  };
}
