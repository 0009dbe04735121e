import { useGlobalContext } from '@/core/state/GlobalContext';

/** The discounted package that comes with the wallet's data. */
export const useWalletOffer = () =>
  useGlobalContext('walletData').walletData?.data?.bottom_sheet_configuration?.package;
