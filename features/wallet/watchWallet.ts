import { globalValues, setGlobalValues } from '@/core/state/globalValues';

// Answers that tell a balance come in any order. Here stands which of them may be stored, so that none takes coins back.

interface Answer {
  balance?: number | null;
  recharge_count?: number | null;
}

function store({ balance, recharge_count }: Answer) {
  if (globalValues.getState().isHost) return; // her balance is her earnings, of which no such answer tells
  setGlobalValues({
    ...(balance != null && { walletBalance: balance }),
    ...(recharge_count != null && { rechargeCount: recharge_count }),
  });
}

/**
 * Call it before asking the server, and hand its answer to the function that it gives. That stores the answer, unless
 * a purchase that it doesn't know of has been credited meanwhile, or a call charged.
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

/**
 * For a purchase's own answer. Its balance is that of the moment when the coins were credited: once the wallet counts
 * that purchase, it has heard newer things.
 */
export function storePurchase(answer: Answer): void {
  if ((answer.recharge_count ?? Infinity) > globalValues.getState().rechargeCount) store(answer);
}
