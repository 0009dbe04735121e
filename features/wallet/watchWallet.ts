import { globalValues, setGlobalValues } from '@/core/state/globalValues';

// Several requests answer with a balance, and the answers come in any order. An old one must not replace a newer balance.

interface Answer {
  balance?: number | null;
  recharge_count?: number | null;
}

function store({ balance, recharge_count }: Answer) {
  if (globalValues.getState().isHost) return; // a host's balance is her earnings, which these answers don't hold
  setGlobalValues({
    ...(balance != null && { walletBalance: balance }),
    ...(recharge_count != null && { rechargeCount: recharge_count }),
  });
}

/**
 * Call it before the request. It returns a function that stores the answer, unless a purchase that the answer doesn't know
 * of has been credited since, or a call charged.
 */
export function watchWallet() {
  const atStart = globalValues.getState();
  return (answer: Answer) => {
    const now = globalValues.getState();
    const isOvertaken =
      answer.recharge_count == null
        ? now.walletBalance !== atStart.walletBalance
        : now.rechargeCount > Math.max(atStart.rechargeCount, answer.recharge_count);
    if (!isOvertaken) store(answer);
  };
}

/** Stores a purchase's own answer, unless the wallet counts that purchase already: then its balance is the newer one. */
export function storePurchase(answer: Answer): void {
  if ((answer.recharge_count ?? Infinity) > globalValues.getState().rechargeCount) store(answer);
}
