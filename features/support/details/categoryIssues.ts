import { queryOptions, useQuery } from '@tanstack/react-query';
import { QueryKeys } from '@/constants/queryKeys';
import { apiClient } from '@/core/http/apiClient';
import { pathSegment } from '@/core/http/pathSegment';
import { listOf } from '@/core/utils/values';
import { transformQuestion, type RawQuestion } from '../questions';
import type { Id, Sparse } from '../types';

type RawCategoryDetails = Sparse<{ issues: (RawQuestion | null)[] }>;

const getCategoryDetails = (categoryId: Id) =>
  queryOptions({
    queryKey: [QueryKeys.CategoryDetails, { categoryId }],
    async queryFn() {
      const { data: raw } = await apiClient.get<RawCategoryDetails>(
        `/help-and-support/categories/${pathSegment(categoryId)}/issues/`,
        { expectsRecord: true },
      );
      return { raw, transformed: { issues: listOf(raw.issues).map(transformQuestion) } };
    },
  });

export const useHelpAndSupportCategoryDetails = (categoryId: Id | null | undefined) =>
  useQuery({ ...getCategoryDetails(categoryId ?? ''), enabled: Boolean(categoryId) });
