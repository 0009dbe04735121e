import { queryOptions, useQuery } from '@tanstack/react-query';
import { QueryKeys } from '@/constants/queryKeys';
import { apiClient } from '@/core/http/apiClient';
import { listOf, numberOf, textOf } from '@/core/utils/values';
import type { BlockReportPayload } from './complaint';

type RawReasons = Partial<Record<'title' | 'icon_name' | 'other_id' | 'reasons', unknown>>;

const transformBlockReportReasons = (raw: RawReasons) => ({
  title: textOf(raw.title) ?? '',
  iconName: textOf(raw.icon_name) ?? '',
  /** The catch-all reason, which needs a text. */
  otherId: numberOf(raw.other_id) ?? 0,
  reasons: listOf<{ id?: unknown; title?: unknown }>(raw.reasons).map(({ id, title }) => ({
    id: numberOf(id) ?? 0,
    title: textOf(title) ?? '',
  })),
});

const getBlockReportReasons = (action_type: 'block' | 'report') =>
  queryOptions({
    queryKey: [QueryKeys.BlockReportReason, { action_type }],
    async queryFn() {
      const { data: raw } = await apiClient.get<RawReasons>('/reporting/reports/reasons/', {
        params: { action_type },
        expectsRecord: true,
      });
      return { raw, transformed: transformBlockReportReasons(raw) };
    },
    refetchOnMount: 'always',
  });

export const useBlockReportReasons = (actionType: 'block' | 'report') =>
  useQuery(getBlockReportReasons(actionType));

/** Gives the server's thanks. Each report counts, so one whose answer is lost isn't sent again by itself. */
export async function reportUser(complaint: BlockReportPayload): Promise<string | null> {
  const { data } = await apiClient.post<{ message?: unknown } | null>('/reporting/reports/', complaint);
  return textOf(data?.message);
}
