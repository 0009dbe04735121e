import { useQuery } from '@tanstack/react-query';
import { QueryKeys } from '@/constants/queryKeys';
import { retryingApiClient } from '@/core/http/retryingApiClient';
import { listOf, numberOf, textOf, textsOf } from '@/core/utils/values';
import { needsDescription, type DeletionForm } from './deletionForm';

interface AccountDeletionInfo {
  reasons?: { id?: unknown; title?: unknown }[] | null;
  account_deletion_terms?: unknown[] | null;
}

const toForm = ({ reasons, account_deletion_terms }: AccountDeletionInfo) => ({
  terms: textsOf(account_deletion_terms),
  reasons: listOf(reasons).flatMap((reason) => {
    const id = numberOf(reason.id);
    return id === undefined ? [] : [{ id, name: textOf(reason.title) ?? '' }];
  }),
});

export type DeletionInfo = ReturnType<typeof toForm>;

export const useFetchAccountDeletionInfo = () =>
  useQuery({
    queryKey: [QueryKeys.AccountDeletionInfo],
    async queryFn() {
      const path = '/users/account/delete-info/';
      return toForm((await retryingApiClient.get<AccountDeletionInfo>(path, { expectsRecord: true })).data);
    },
  });

/** If its answer is lost, the account's next request meets a login that can't be renewed, which signs the person out. */
export const deleteAccountById = (form: DeletionForm): Promise<unknown> =>
  retryingApiClient.delete('/users/account/delete/', {
    data: { reasons: form.reasons, description: needsDescription(form) ? form.description : '' },
    noRepeat: true,
  });
