import { useEffect, useEffectEvent } from 'react';
import { EventEmitterEvents } from '@/constants/appEvents';
import { STORAGE_KEYS } from '@/constants/storageKeys';
import { retryingApiClient } from '@/core/http/retryingApiClient';
import { isAnswer, useApi } from '@/core/http/useApi';
import { languageIdsOf } from '@/core/models/user';
import type { Wallet } from '@/core/models/wallet';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { globalValues, setGlobalValues } from '@/core/state/globalValues';
import { watchPerson } from '@/core/state/person';
import { fetchData } from '@/core/storage/storage';
import { useAppEvent } from '@/core/useAppEvent';
import { useRetryFailedLoad } from '@/core/useRetryFailedLoad';
import { numberOf } from '@/core/utils/values';
import { packageOf } from './rechargePackage';
import { watchWallet } from './watchWallet';

const toWallet = (sent: Wallet): Wallet => ({
  ...sent,
  balance: numberOf(sent.balance),
  recharge_count: numberOf(sent.recharge_count),
  minimum_balance_required: numberOf(sent.minimum_balance_required),
  minimum_balance_required_for_therapy: numberOf(sent.minimum_balance_required_for_therapy),
  bottom_sheet_configuration: { package: packageOf(sent.bottom_sheet_configuration?.package) },
});

/**
 * Keeps the customer's wallet in the global context: loads it at once, after every call and purchase, and again if it
 * failed.
 */
export function useGetWalletData() {
  const { isLoggedIn } = useGlobalContext('isLoggedIn');
  const { loading, error, data, API_REQUEST } = useApi<Wallet>();

  async function getWalletData() {
    const { isHost, user } = globalValues.getState();
    if (isHost) return undefined;
    const isSamePerson = watchPerson();
    const storeWallet = watchWallet();
    const id = await fetchData<number>(STORAGE_KEYS.ID);
    if (!isSamePerson()) return undefined;
    const result = await API_REQUEST({
      HttpInstance: retryingApiClient,
      method: 'GET',
      url: `/wallets/wallet/v3/${id}`,
      requestConfig: { params: { preferred_languages: languageIdsOf(user) }, expectsRecord: true },
    });
    // A cancelled request says nothing about the wallet.
    if (!result || !isSamePerson()) return undefined;
    const wallet = isAnswer(result) ? toWallet(result.data) : undefined;
    // The body only: the response also holds the request's token.
    setGlobalValues({ walletData: { data: wallet } });
    storeWallet(wallet);
    return result;
  }

  const load = useEffectEvent(getWalletData);
  useEffect(() => {
    if (isLoggedIn) void load();
  }, [isLoggedIn]);

  const refresh = () => {
    if (isLoggedIn) void getWalletData();
  };
  useAppEvent(EventEmitterEvents.CALL_SCREEN_UNMOUNTED, refresh);
  // The wallet also holds an offer, which the purchase may have used up.
  useAppEvent(EventEmitterEvents.PAYMENT_SUCCESS, refresh);
  const lacksBalance = data !== null && numberOf(data.balance) === undefined;
  useRetryFailedLoad(isLoggedIn && (error !== null || lacksBalance), getWalletData);

  return { loading, error, data, getWalletData };
}
