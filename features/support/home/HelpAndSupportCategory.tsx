import { useEffect, useEffectEvent, type PropsWithChildren, type ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { CallSupportCardType } from '@/constants/enums';
import { Strings } from '@/constants/strings';
import { theme } from '@/constants/theme';
import { typography } from '@/constants/typography';
import { navigateTo } from '@/core/navigation/navigationService';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { TitledScreen } from '@/ui/TitledScreen';
import { openAnswer } from '../openAnswer';
import { QuestionList } from '../QuestionList';
import { CallSupportCard } from '../sessions/CallSupportCard';
import { isOpening, Unloaded } from '../Unloaded';
import { useCustomerSupportV2, type SupportHome } from '../useCustomerSupportV2';
import { logHomeViewed, logQuestionTap, logTicketsTap, logViewAllTap } from './events';
import { handleCategoryPress } from './handleCategoryPress';
import { HelpAndSupportMenuItem } from './HelpAndSupportMenuItem';

/** The way into help and support. */
export function HelpAndSupportCategory() {
  const { isHost, user } = useGlobalContext('isHost', 'user');
  const query = useCustomerSupportV2();
  const home = query.data?.transformed;

  const recentCalls = home?.recentCallsSection;
  const logViewed = useEffectEvent(() => home && logHomeViewed(home));
  useEffect(() => {
    if (recentCalls) logViewed();
  }, [recentCalls, isHost, user]);

  return (
    <TitledScreen title="Help & Support">
      {home && !isOpening(query) ? (
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
          {home.recentCallsSection.length > 0 && <RecentCalls {...home} />}
          {home.raisedTicketSection.isVisible && <RaisedTickets home={home} />}
          <Categories home={home} />
          {home.quickHelpSection.issues.length > 0 && <QuickHelp {...home.quickHelpSection} />}
        </ScrollView>
      ) : (
        <Unloaded query={query} />
      )}
    </TitledScreen>
  );
}

interface SectionProps extends PropsWithChildren {
  title: string | null;
  /** Beside the title. */
  aside?: ReactNode;
}

const Section = ({ title, aside, children }: SectionProps) => (
  <View style={styles.section}>
    <View style={styles.heading}>
      {title ? (
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
      ) : null}
      {aside}
    </View>
    {children}
  </View>
);

const RecentCalls = ({ recentCallsSection: calls }: SupportHome) => (
  <Section title={Strings.RECENT_SESSIONS}>
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.cards}
    >
      {calls.map((call) => (
        <CallSupportCard key={call.id} cardType={CallSupportCardType.RECENTS} itemData={call} />
      ))}
    </ScrollView>
  </Section>
);

/** All of the home's rows take the first category's colour. */
const iconColorOf = ({ categoriesSection }: SupportHome) =>
  categoriesSection.data[0]?.icon.color ?? undefined;

function RaisedTickets({ home }: { home: SupportHome }) {
  const { title, activeTicket, actionPendingTicket } = home.raisedTicketSection;
  const openTickets = () => {
    logTicketsTap(home);
    navigateTo('TicketListingPage');
  };
  return (
    <Section
      title={title}
      aside={activeTicket.isVisible && <Text style={styles.badge}>{`${activeTicket.count} Active`}</Text>}
    >
      <HelpAndSupportMenuItem
        label="Raised Ticket"
        description={`${actionPendingTicket.count} Actions Pending`}
        descriptionColor={actionPendingTicket.count > 0 ? error.light400 : undefined}
        iconName="Receipt"
        iconColor={iconColorOf(home)}
        onPress={openTickets}
      />
    </Section>
  );
}

function Categories({ home }: { home: SupportHome }) {
  const { title, data } = home.categoriesSection;
  return (
    <Section title={title}>
      {data.map((category, index) => (
        <HelpAndSupportMenuItem
          key={`${category.id}-${index}`}
          label={category.title}
          description={category.subtitle}
          iconName={category.icon.name}
          iconColor={iconColorOf(home)}
          onPress={() => handleCategoryPress(category.title, home)}
        />
      ))}
    </Section>
  );
}

function QuickHelp({ title, issues }: SupportHome['quickHelpSection']) {
  const viewAll = () => {
    logViewAllTap();
    navigateTo('QuickHelpScreen');
  };
  return (
    <Section
      title={title}
      aside={
        <Pressable role="link" hitSlop={12} onPress={viewAll}>
          <Text style={styles.link}>View All</Text>
        </Pressable>
      }
    >
      <QuestionList
        questions={issues}
        onPress={(question) => {
          logQuestionTap(question);
          openAnswer(question, { source: A.HELP_AND_SUPPORT_SCREEN });
        }}
      />
    </Section>
  );
}

const { base, error, success } = theme.colors;

const styles = StyleSheet.create({
  content: { gap: 28, paddingTop: 8, paddingBottom: 24 },
  section: { gap: 12, paddingHorizontal: 16 },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  title: { ...typography.title3, flexShrink: 1, color: base.white },
  // To both edges of the screen.
  strip: { marginHorizontal: -16 },
  // Each card brings the gap behind it.
  cards: { paddingLeft: 16, paddingRight: 4 },
  badge: {
    ...typography.label4P,
    flexShrink: 0,
    overflow: 'hidden',
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 10,
    color: success.light400,
    backgroundColor: success.light300Bg15,
  },
  link: { ...typography.label3P, color: base.white, textDecorationLine: 'underline' },
});
