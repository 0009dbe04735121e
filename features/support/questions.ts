import { listOf, textOf } from '@/core/utils/values';
import type { HelpMedia, QuickHelpQuestion, Sparse } from './types';

export type RawQuestion = Sparse<{
  issue_id: QuickHelpQuestion['issueId'];
  title: string;
  type: QuickHelpQuestion['type'];
  answer: string;
  media: (Sparse<{ title: string; media_url: string; thumb_url: string }> | null)[];
  feedback_type: QuickHelpQuestion['feedbackType'];
}>;

/** The help home, the categories, the catalogue and the answer itself all send questions in this form. */
export const transformQuestion = (raw: RawQuestion): QuickHelpQuestion => ({
  issueId: raw.issue_id ?? null,
  title: textOf(raw.title),
  type: raw.type ?? null,
  answer: textOf(raw.answer),
  media: listOf(raw.media).map(({ title, media_url, thumb_url }): HelpMedia => ({
    title: textOf(title),
    mediaUrl: textOf(media_url),
    thumbUrl: textOf(thumb_url),
  })),
  feedbackType: raw.feedback_type ?? null,
});
