export interface RechargePackage {
  id: number;
  coins: number;
  amount: number;
  currency: string;
  offer?: {
    original_amount?: number;
    final_amount?: number;
    additional_coins?: number;
    banner?: { title?: string; subtitle?: string; image?: string };
  } | null;
}

export interface Wallet {
  /** In coins, like the two minimums. */
  balance: number;
  recharge_count: number;
  minimum_balance_required?: number;
  minimum_balance_required_for_therapy?: number;
  bottom_sheet_configuration?: { package?: RechargePackage | null };
}

/** The whole answer of the wallet request. After a failed one there is no `data`. */
export interface WalletData {
  data?: Wallet;
}

export interface ExchangeRates {
  isVisible: boolean;
  /** Coins per diamond. */
  coins: number;
  diamonds: number;
  enableDualCurrency: boolean;
}
