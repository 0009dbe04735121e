import type { ReactNode } from 'react';
import { Layout } from '@/ui/Layout';
import { ScreenCapturePrevent } from '@/ui/ScreenCapturePrevent';
import { ScreenHeader } from '@/ui/ScreenHeader';
import { PromptedRatingSheet } from '../rating/PromptedRatingSheet';

interface HistoryFrameProps {
  title: string;
  headerRight?: ReactNode;
  ratingScreenName: string;
  children: ReactNode;
}

/** Around both kinds of history. Who has talked to whom is private, so it can't be captured. */
export function HistoryFrame({ title, headerRight, ratingScreenName, children }: HistoryFrameProps) {
  return (
    <ScreenCapturePrevent>
      <Layout>
        <ScreenHeader title={title}>{headerRight}</ScreenHeader>
        {children}
        <PromptedRatingSheet screenName={ratingScreenName} />
      </Layout>
    </ScreenCapturePrevent>
  );
}
