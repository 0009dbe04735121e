import { useStore } from 'zustand';
import { globalValues, type GlobalValues } from '@/core/state/globalValues';

/** Before the wallet has loaded, nobody counts as new: call buttons would appear and go again under a finger. */
const hasNeverRecharged = ({ rechargeCount, walletBalance }: GlobalValues) =>
  rechargeCount === 0 && walletBalance != null;

export const isNewCustomer = () => hasNeverRecharged(globalValues.getState());

export const useIsNewCustomer = () => useStore(globalValues, hasNeverRecharged);
