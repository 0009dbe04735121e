import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { logTapEvent, type EventPropertyMap } from '@/analytics/events';
import { useViewEvent } from '@/analytics/useViewEvent';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { theme } from '@/constants/theme';
import { typography } from '@/constants/typography';
import { TitledScreen } from '@/ui/TitledScreen';
import { openAnswer } from '../openAnswer';
import { QuestionList } from '../QuestionList';
import { ticketProperties } from '../tickets/ticketProperties';
import type { QuickHelpQuestion } from '../questions';
import type { SupportEntity } from '../types';
import { Unloaded } from '../Unloaded';
import { useHelpAndSupportCategoryDetails } from './categoryIssues';
import { GradientFooter } from './GradientFooter';

export interface IssuePickerProps {
  title: string;
  /** What the complaint will be about. */
  card: ReactNode;
  entity: SupportEntity;
  /** The title, on the help home, of the category whose issues are offered. */
  category: string;
  viewedEvent: string;
  eventProperties?: EventPropertyMap;
  /** Told to the answer's screen, for its events. */
  source?: string;
}

/** For a session or payment without a ticket: its issues, whose answers lead on to a complaint. */
export function IssuePicker({
  title,
  card,
  entity,
  category,
  viewedEvent,
  eventProperties,
  source,
}: IssuePickerProps) {
  const query = useHelpAndSupportCategoryDetails(category);

  const properties = { ...ticketProperties(undefined, entity), ...eventProperties };
  useViewEvent(viewedEvent, properties);

  function openIssue(issue: QuickHelpQuestion) {
    logTapEvent(A.TAP_ISSUE_CARD, { ...properties, [A.ISSUE_ID]: issue.issueId ?? '' });
    openAnswer(issue, { entity, source });
  }

  return (
    <TitledScreen title={title}>
      <ScrollView contentContainerStyle={styles.content}>
        {card}
        <Text role="heading" style={styles.heading}>
          Please select your issue
        </Text>
        {query.data ? (
          <QuestionList questions={query.data.transformed.issues} onPress={openIssue} />
        ) : (
          <Unloaded query={query} />
        )}
      </ScrollView>
      <GradientFooter />
    </TitledScreen>
  );
}

const styles = StyleSheet.create({
  content: { padding: 16 },
  heading: { ...typography.title2, marginTop: 24, marginBottom: 12, color: theme.colors.base.white },
});
