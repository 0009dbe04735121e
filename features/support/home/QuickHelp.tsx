import { Pressable, StyleSheet, Text } from 'react-native';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { colors } from '@/constants/colors';
import { typography } from '@/constants/typography';
import { navigateTo } from '@/core/navigation/navigationService';
import { openAnswer } from '../openAnswer';
import { QuestionList } from '../QuestionList';
import type { QuickHelpQuestion } from '../questions';
import type { SupportHome } from '../useCustomerSupportV2';
import { logQuestionTap, logViewAllTap } from './events';
import { HomeSection } from './HomeSection';

function viewAll() {
  logViewAllTap();
  navigateTo('QuickHelpScreen');
}

function openQuestion(question: QuickHelpQuestion) {
  logQuestionTap(question);
  openAnswer(question, { source: A.HELP_AND_SUPPORT_SCREEN });
}

export function QuickHelp({ title, issues }: SupportHome['quickHelpSection']) {
  return (
    <HomeSection
      title={title}
      aside={
        <Pressable role="link" hitSlop={12} onPress={viewAll}>
          <Text style={styles.link}>View All</Text>
        </Pressable>
      }
    >
      <QuestionList questions={issues} onPress={openQuestion} />
    </HomeSection>
  );
}

const styles = StyleSheet.create({
  link: { ...typography.label3P, color: colors.base.white, textDecorationLine: 'underline' },
});
