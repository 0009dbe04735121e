import { queryOptions, useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { useCallback } from 'react';
import { EventEmitterEvents } from '@/constants/appEvents';
import { FundAccountTypes } from '@/constants/kyc';
import { QueryKeys } from '@/constants/queryKeys';
import { AppEventEmitter } from '@/core/AppEventEmitter';
import { logError } from '@/core/errors';
import { apiClient } from '@/core/http/apiClient';
import { retryingApiClient } from '@/core/http/retryingApiClient';
import { useApi } from '@/core/http/useApi';
import { useGlobalContext } from '@/core/state/GlobalContext';
import type { PayoutResult } from '../routes';
import { transformWithdrawalConfig, type FundAccount, type RawWithdrawalConfig } from './withdrawalConfig';

const getWithdrawalConfig = (version: string) =>
  queryOptions({
    queryKey: [QueryKeys.WithdrawalConfig, { version }],
    async queryFn() {
      try {
        const { data: raw } = await apiClient.get<RawWithdrawalConfig>('/payouts/withdraw-screen/', {
          params: { kyc_version: version },
          expectsRecord: true,
        });
        return { raw, transformed: transformWithdrawalConfig(raw) };
      } catch (error) {
        logError('Error in fetcher for fund accounts', error);
        throw error;
      }
    },
    refetchOnMount: 'always',
  });

/** What the withdrawal screen knows of the host's accounts and of the rules for an amount. */
export function useWithdrawalConfig(version: string) {
  const { isHost } = useGlobalContext('isHost');
  const client = useQueryClient();
  const { data, isLoading, error, refetch } = useQuery({ ...getWithdrawalConfig(version), enabled: isHost });
  return {
    data: data?.transformed,
    loading: isLoading,
    error,
    refetchWithdrawalConfig: useCallback(() => void refetch({ cancelRefetch: false }), [refetch]),
    /** After a change of accounts: the screens of both identity checks ask again. */
    fetchFundAccountData: () => void client.invalidateQueries({ queryKey: [QueryKeys.WithdrawalConfig] }),
  };
}

export function useVerifyFundAccountData() {
  const { API_REQUEST, ...state } = useApi<{ verified?: boolean; customer_name?: string | null } | null>();
  const verifyFundAccountData = (vpa: string) =>
    API_REQUEST({
      HttpInstance: retryingApiClient,
      method: 'POST',
      url: '/experts/fund-accounts/verify_vpa/',
      requestConfig: { data: { vpa } },
    });
  return { verifyFundAccountData, ...state };
}

export function useAddFundAccountData() {
  const { API_REQUEST, ...state } = useApi();
  const addFundAccountData = (vpa: string) =>
    API_REQUEST({
      HttpInstance: retryingApiClient,
      method: 'POST',
      url: '/experts/fund-accounts/',
      requestConfig: { data: { vpa, type: FundAccountTypes.vpa } },
    });
  return { addFundAccountData, ...state };
}

export function useDeleteFundAccountData() {
  const { API_REQUEST, ...state } = useApi();
  const deleteFundAccountData = (accountIds: number[]) =>
    API_REQUEST({
      HttpInstance: retryingApiClient,
      method: 'DELETE',
      url: '/experts/fund-accounts/delete/',
      requestConfig: { data: { account_ids: accountIds } },
    });
  return { deleteFundAccountData, ...state };
}

/**
 * Not through `useApi`, which would cancel a running payout with its screen. The callbacks are dropped then: whoever
 * has left is led nowhere.
 */
export function useWithdrawEarnings() {
  const { mutate, isPending } = useMutation({
    async mutationFn({ account, amount }: { account: FundAccount; amount: number }) {
      const { status, data } = await retryingApiClient.post<PayoutResult | null>(
        '/payments/payouts/',
        { fund_account: account.id, amount },
        { noRepeat: true },
      );
      if (status !== 200) throw new Error(`The payout was answered with ${status}`);
      return data ?? {};
    },
    // Whoever has gone back meanwhile still sees the balance from before.
    onSettled: () => AppEventEmitter.emit(EventEmitterEvents.PAYOUTS_CHANGED),
  });
  return { withdrawEarnings: mutate, withdrawingEarnings: isPending };
}
