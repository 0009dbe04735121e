import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { colors } from '@/constants/colors';
import { typography } from '@/constants/typography';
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
        <ScreenHeader containerStyle={styles.header}>
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
          {headerRight}
        </ScreenHeader>
        {children}
        <PromptedRatingSheet screenName={ratingScreenName} />
      </Layout>
    </ScreenCapturePrevent>
  );
}

const styles = StyleSheet.create({
  header: { height: 58, paddingVertical: 0 },
  title: { ...typography.title2, color: colors.base.white },
});
