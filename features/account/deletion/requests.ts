import { useMutation } from '@tanstack/react-query';
import type { AxiosError } from 'axios';
import { useCallback } from 'react';
import { isCancellation, logError } from '@/core/errors';
import { retryingApiClient } from '@/core/http/retryingApiClient';
import { isAnswer, useApi, type ApiResult } from '@/core/http/useApi';
import { listOf, numberOf, textOf, textsOf } from '@/core/utils/values';

export interface AccountDeletionInfo {
  reasons?: { id?: unknown; title?: unknown }[] | null;
  account_deletion_terms?: unknown[] | null;
}

export const reasonsOf = (info: AccountDeletionInfo | null) =>
  listOf(info?.reasons).flatMap((reason) => {
    const id = numberOf(reason.id);
    return id === undefined ? [] : [{ id, name: textOf(reason.title) ?? '' }];
  });

export const termsOf = (info: AccountDeletionInfo | null) => textsOf(info?.account_deletion_terms);

export function useFetchAccountDeletionInfo() {
  const { API_REQUEST, ...state } = useApi<AccountDeletionInfo>();

  /** Rejects when the request fails. */
  const fetchDeletionInfo = useCallback(async () => {
    const result = await API_REQUEST({
      HttpInstance: retryingApiClient,
      method: 'GET',
      url: '/users/account/delete-info/',
      requestConfig: { expectsRecord: true },
    });
    if (result instanceof Error) throw result;
    return isAnswer(result) ? result.data : undefined;
  }, [API_REQUEST]);

  return { fetchDeletionInfo, ...state };
}

/** Not through `useApi`, which cancels with its screen: the server would delete the account and nobody sign out. */
export function useDeleteAccountProfileById() {
  const { mutateAsync } = useMutation({
    mutationFn: (data: { reasons: number[]; description: string }) =>
      retryingApiClient.delete('/users/account/delete/', { data }),
    retry: false,
  });

  const deleteAccountById = (reasons: number[], description = ''): Promise<ApiResult<unknown>> =>
    mutateAsync({ reasons, description }).catch((error: AxiosError) => {
      logError('Error deleting account', error);
      return isCancellation(error) ? undefined : error;
    });

  return { deleteAccountById };
}
