import { useInfiniteQuery } from '@tanstack/react-query';
import { QueryKeys } from '@/constants/queryKeys';
import { cursorPagedList, type CursorPage } from '@/core/query/cursorPages';
import { listOf, numberOf, textOf } from '@/core/utils/values';

type Fields<Name extends string> = Partial<Record<Name, unknown>>;

interface RawPage extends CursorPage<
  Fields<'id' | 'icon' | 'title' | 'reason' | 'created_at' | 'expired_at'>
> {
  metadata?: Fields<'image' | 'title' | 'description' | 'warning_count'> | null;
}

const transformReportOverview = ({ metadata, results }: RawPage) => ({
  metaData: {
    image: textOf(metadata?.image) ?? '',
    title: textOf(metadata?.title) ?? '',
    description: textOf(metadata?.description) ?? '',
    warningCount: numberOf(metadata?.warning_count) ?? 0,
  },
  results: listOf(results).map((action) => ({
    id: numberOf(action.id) ?? 0,
    icon: textOf(action.icon) ?? '',
    title: textOf(action.title) ?? '',
    reason: textOf(action.reason) ?? '',
    createdAt: textOf(action.created_at) ?? '',
    expiredAt: textOf(action.expired_at),
  })),
});

type Page = ReturnType<typeof transformReportOverview>;
export type ReportOverviewMetaData = Page['metaData'];
export type ReportOverviewDataItem = Page['results'][number];

const getDisciplinaryActions = cursorPagedList({
  queryKey: [QueryKeys.ReportOverview],
  path: '/reporting/disciplinary-action/',
  transform: transformReportOverview,
});

export const useDisciplinaryActions = () =>
  useInfiniteQuery({ ...getDisciplinaryActions, refetchOnMount: 'always' });
