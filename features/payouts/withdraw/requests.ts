import { queryOptions, useQuery } from '@tanstack/react-query';
import { useCallback } from 'react';
import { FundAccountTypes } from '@/constants/kyc';
import { QueryKeys } from '@/constants/queryKeys';
import { isRefusal, logError } from '@/core/errors';
import { apiClient } from '@/core/http/apiClient';
import { retryingApiClient } from '@/core/http/retryingApiClient';
import { useApi } from '@/core/http/useApi';
import { queryClient } from '@/core/query/queryClient';
import { orLook } from '@/core/settle';
import { useGlobalContext } from '@/core/state/GlobalContext';
import type { PayoutResult } from '../routes';
import {
  transformWithdrawalConfig,
  type FundAccount,
  type RawWithdrawalConfig,
  type WithdrawScreenConfig,
} from './withdrawalConfig';

async function fetchWithdrawalConfig(version: string) {
  const { data: raw } = await apiClient.get<RawWithdrawalConfig>('/payouts/withdraw-screen/', {
    params: { kyc_version: version },
    expectsRecord: true,
  });
  return { raw, transformed: transformWithdrawalConfig(raw) };
}

const getWithdrawalConfig = (version: string) =>
  queryOptions({
    queryKey: [QueryKeys.WithdrawalConfig, { version }],
    async queryFn() {
      try {
        return await fetchWithdrawalConfig(version);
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
  const { data, isLoading, error, refetch } = useQuery({ ...getWithdrawalConfig(version), enabled: isHost });
  return {
    data: data?.transformed,
    loading: isLoading,
    error,
    refetchWithdrawalConfig: useCallback(() => void refetch({ cancelRefetch: false }), [refetch]),
  };
}

/**
 * For a change of the accounts that money may go to; `look` finds a lost answer in the new list. The old list is forgotten
 * with it, so that no payout goes by it.
 */
export async function changeAccounts<Answer>(
  version: string,
  change: Promise<Answer>,
  look: (config: WithdrawScreenConfig) => Answer | undefined,
): Promise<Answer> {
  const forgetOldList = () => void queryClient.resetQueries({ queryKey: [QueryKeys.WithdrawalConfig] });
  try {
    const answer = await orLook(change, async () => look((await fetchWithdrawalConfig(version)).transformed));
    forgetOldList();
    return answer;
  } catch (error) {
    if (!isRefusal(error)) forgetOldList();
    throw error;
  }
}

export const addFundAccount = (version: string, vpa: string) =>
  changeAccounts<unknown>(
    version,
    retryingApiClient.post('/experts/fund-accounts/', { vpa, type: FundAccountTypes.vpa }),
    ({ fundAccounts }) => fundAccounts.data.find((account) => account.vpa === vpa),
  );

export const deleteFundAccounts = (version: string, account_ids: number[]) =>
  changeAccounts<unknown>(
    version,
    retryingApiClient.delete('/experts/fund-accounts/delete/', { data: { account_ids } }),
    ({ fundAccounts }) => !fundAccounts.data.some(({ id }) => account_ids.includes(id)) || undefined,
  );

export function useVerifyFundAccountData() {
  const { API_REQUEST, ...state } = useApi<{ verified?: boolean; customer_name?: string | null } | null>();
  const verifyFundAccountData = (vpa: string) =>
    API_REQUEST({
      method: 'POST',
      url: '/experts/fund-accounts/verify_vpa/',
      requestConfig: { data: { vpa }, isRepeatable: true },
    });
  return { verifyFundAccountData, ...state };
}

export async function withdrawEarnings(account: FundAccount, amount: number): Promise<PayoutResult> {
  const { status, data } = await retryingApiClient.post<PayoutResult>(
    '/payments/payouts/',
    { fund_account: account.id, amount },
    { noRepeat: true, expectsRecord: true },
  );
  if (status !== 200) throw new Error(`The payout was answered with ${status}`);
  return data;
}
