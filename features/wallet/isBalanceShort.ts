import type { WalletData } from '@/core/models/wallet';

/** A wallet that hasn't loaded is never short: the server decides then. */
export const isBalanceShort = (
  price: number,
  balance: number | null | undefined,
  wallet: WalletData | null | undefined,
) => balance != null && balance < Math.max(wallet?.data?.minimum_balance_required ?? 0, price);
