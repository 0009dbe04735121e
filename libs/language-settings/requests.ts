// oxlint-disable-next-line no-restricted-imports -- a library can't import core/settle
import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { bodyOf, messageOf } from '../requests';
import type { LanguageApiConfig } from './apiConfig';
import {
  transformFetchLanguages,
  transformUpdateLanguage,
  type LanguagesAnswer,
  type UpdateAnswer,
} from './transforms';

export const QUERY_KEYS = { languages: ['languages'] } as const;

type QueryParams = Record<string, string | number | boolean | null | undefined>;

function withQuery(path: string, params: QueryParams = {}): string {
  const query = new URLSearchParams();
  for (const [name, value] of Object.entries(params)) {
    if (value != null) query.append(name, String(value));
  }
  const text = query.toString();
  return text ? `${path}${path.includes('?') ? '&' : '?'}${text}` : path;
}

export function useFetchLanguages({ client, paths }: LanguageApiConfig, params?: QueryParams) {
  const { refetch, isLoading, error, data, isRefetching, isFetching } = useQuery({
    queryKey: params ? [...QUERY_KEYS.languages, params] : QUERY_KEYS.languages,
    queryFn: async () => {
      const raw = bodyOf<LanguagesAnswer>(
        await client({ method: 'get', url: withQuery(paths.languages, params) }),
      );
      return { raw, transformed: transformFetchLanguages(raw) };
    },
  });

  return {
    fetchLanguages: refetch,
    loading: isLoading,
    error: messageOf(error, 'Something went wrong'),
    data,
    isRefetching,
    isFetching,
  };
}

export function useUpdateLanguage({ client, paths }: LanguageApiConfig) {
  const queryClient = useQueryClient();
  const { mutateAsync, isPending, error, data, isSuccess, reset } = useMutation({
    mutationFn: async ({ languageId, userId }: { languageId: string; userId: string }) => {
      const url = `${paths.updateLanguage}${userId}/`;
      const raw = bodyOf<UpdateAnswer>(
        await client({ method: 'patch', url, data: { preferred_languages: [languageId] } }),
      );
      return { raw, transformed: transformUpdateLanguage(raw) };
    },
    // Not returned: the save would wait for the list.
    onSuccess: () => void queryClient.invalidateQueries({ queryKey: QUERY_KEYS.languages }),
  });

  return {
    updateLanguage: mutateAsync,
    isUpdating: isPending,
    error: messageOf(error, 'Failed to update language'),
    data,
    isSuccess,
    reset,
  };
}
