import { Fragment } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { colors } from '@/constants/colors';
import { typography } from '@/constants/typography';
import { navigateTo } from '@/core/navigation/navigationService';
import { HelpAndSupportActionItem } from '../HelpAndSupportActionItem';
import type { QuickHelpQuestion } from '../types';
import type { SupportHome } from '../useCustomerSupportV2';
import { logQuestionTap, logViewAllTap } from './events';
import { HomeSection } from './HomeSection';

const source = A.HELP_AND_SUPPORT_SCREEN;

function viewAll() {
  logViewAllTap();
  navigateTo('QuickHelpScreen', { source });
}

function openQuestion(question: QuickHelpQuestion) {
  logQuestionTap(question);
  const { answer: description, ...rest } = question;
  navigateTo('QuickHelpOptionScreen', { ...rest, description, source });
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
      <View style={styles.box}>
        {issues.map((question, index) => (
          <Fragment key={`${question.issueId}-${index}`}>
            {index > 0 && <View style={styles.divider} />}
            <HelpAndSupportActionItem
              title={question.title}
              iconName="Question"
              iconColor={colors.whiteOpacity.white10}
              onPress={() => openQuestion(question)}
            />
          </Fragment>
        ))}
      </View>
    </HomeSection>
  );
}

const styles = StyleSheet.create({
  link: { ...typography.label3P, color: colors.base.white, textDecorationLine: 'underline' },
  box: { overflow: 'hidden', borderWidth: 1, borderColor: colors.whiteOpacity.white20, borderRadius: 16 },
  divider: { height: 1, marginHorizontal: 12, backgroundColor: colors.whiteOpacity.white10 },
});
