import { useCallback } from 'react';
import { retryingApiClient } from '@/core/http/retryingApiClient';
import { isAnswer, useApi } from '@/core/http/useApi';
import { listOf, numberOf, textOf } from '@/core/utils/values';

export interface AccountDeletionInfo {
  reasons?: { id?: unknown; title?: unknown }[] | null;
  account_deletion_terms?: unknown[] | null;
}

export const reasonsOf = (info: AccountDeletionInfo | null) =>
  listOf(info?.reasons).flatMap((reason) => {
    const id = numberOf(reason.id);
    return id === undefined ? [] : [{ id, name: textOf(reason.title) ?? '' }];
  });

export const termsOf = (info: AccountDeletionInfo | null) =>
  listOf(listOf(info?.account_deletion_terms).map(textOf));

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

export function useDeleteAccountProfileById() {
  const { API_REQUEST, ...state } = useApi();

  async function deleteAccountById(reasons: number[], description = '') {
    const result = await API_REQUEST({
      HttpInstance: retryingApiClient,
      method: 'DELETE',
      url: '/users/account/delete/',
      requestConfig: { data: { reasons, description } },
    });
    if (!result) console.warn('Error deleting account');
    return result;
  }

  return { deleteAccountById, ...state };
}
