/** A package's discount. */
export interface PackageOffer {
  id?: number;
  code?: string;
  original_amount?: number;
  final_amount?: number;
  additional_coins?: number;
  /** A code of `OfferCurrencyType`. */
  currency_type?: number;
  discount_string?: string;
  expiration?: string;
  banner?: { title?: string; subtitle?: string; animation?: string; image?: string; description?: string };
}

export interface RechargePackage {
  id: number;
  /** Without the offer's bonus. */
  coins: number;
  amount?: number;
  currency: string;
  image?: string;
  tag?: { title?: string } | null;
  offer?: PackageOffer | null;
}

export interface Wallet {
  /** In coins, like the two minimums. */
  balance?: number;
  recharge_count?: number;
  minimum_balance_required?: number;
  minimum_balance_required_for_therapy?: number;
  bottom_sheet_configuration?: { package?: RechargePackage };
}

/** The whole answer of the wallet request. After a failed one there is no `data`. */
export interface WalletData {
  data?: Wallet;
}

export interface ExchangeRates {
  isVisible: boolean;
  /** Coins per diamond. */
  coins?: number;
  diamonds?: number;
  enableDualCurrency: boolean;
}

/** What something costs that has a price in both currencies. The rate's own switch decides, whatever a feed shows. */
export const priceInCoins = (
  rates: ExchangeRates | undefined,
  coins?: number | null,
  diamonds?: number | null,
) => (rates?.enableDualCurrency ? (rates.coins ?? 0) * (diamonds ?? 0) : (coins ?? 0));
