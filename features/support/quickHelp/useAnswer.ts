import { IssueType } from '@/constants/enums';
import type { LinkedScreenProps } from '@/core/navigation/routeTypes';
import { useQuickHelpDetail } from './requests';
import { videoOf } from './VideoCard';

export type AnswerParams = NonNullable<LinkedScreenProps<'QuickHelpOptionScreen'>['route']['params']>;

/** Whoever opens a static question has brought its answer. That of any other, also a link's, is loaded. */
export function useAnswer({ issueId, type, title = null, description, media, feedbackType }: AnswerParams) {
  const isStatic = type === IssueType.STATIC;
  const isLoadable = !isStatic && issueId != null;
  const { data, isFetching, isError } = useQuickHelpDetail(issueId ?? '', isLoadable);
  const detail = data?.transformed;

  if (isStatic)
    return { title, answer: description ?? '', video: videoOf(media), feedbackType, hasFailed: false };
  return {
    title: title ?? detail?.title ?? null,
    /** Null while it is on its way. */
    answer: detail?.answer || null,
    video: videoOf(detail?.media),
    feedbackType: detail?.feedbackType || feedbackType,
    hasFailed: !isFetching && (isError || !detail?.answer),
  };
}
