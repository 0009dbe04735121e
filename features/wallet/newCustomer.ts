import { useStore } from 'zustand';
import { globalValues, type GlobalValues } from '@/core/state/globalValues';

/** Nobody counts as new until the wallet is there: calls that can't be had would come and go under the finger. */
const hasNeverRecharged = ({ rechargeCount, walletBalance }: GlobalValues) =>
  rechargeCount === 0 && walletBalance != null;

export const isNewCustomer = () => hasNeverRecharged(globalValues.getState());

export const useIsNewCustomer = () => useStore(globalValues, hasNeverRecharged);
