import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useViewEvent } from '@/analytics/useViewEvent';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { Strings } from '@/constants/strings';
import { TitledScreen } from '@/ui/TitledScreen';
import { openAnswer } from '../openAnswer';
import { Unloaded } from '../Unloaded';
import { ExpandableAccordionCard } from './ExpandableAccordionCard';
import { useQuickHelp } from './requests';

/** Every question, in sections of which at most one is open. */
export function QuickHelpScreen() {
  const query = useQuickHelp();
  const [openSection, setOpenSection] = useState<number | null>(0);

  useViewEvent(A.VIEWED_QUICK_HELP_SCREEN, {
    [A.LABEL]: A.HELP_AND_SUPPORT_FLOW,
    [A.SCREEN_NAME]: A.QUICK_HELP_SCREEN,
  });

  return (
    <TitledScreen title={Strings.QUICK_HELP}>
      {!query.data ? (
        <Unloaded query={query} />
      ) : (
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.sections}>
          {query.data.transformed.map(({ title, questions }, position) => (
            <ExpandableAccordionCard
              key={position}
              title={title}
              subItems={questions}
              expanded={position === openSection}
              onToggle={() => setOpenSection(position === openSection ? null : position)}
              onPressItem={(question) => openAnswer(question, { source: A.HELP_AND_SUPPORT_SCREEN })}
            />
          ))}
        </ScrollView>
      )}
    </TitledScreen>
  );
}

const styles = StyleSheet.create({
  sections: { gap: 12, paddingHorizontal: 16, paddingTop: 8, paddingBottom: 80 },
});
