import { StyleSheet, Text } from 'react-native';
import { theme } from '@/constants/theme';
import { typography } from '@/constants/typography';
import { navigateTo } from '@/core/navigation/navigationService';
import type { SupportHome } from '../useCustomerSupportV2';
import { iconColorOf } from './Categories';
import { logTicketsTap } from './events';
import { HelpAndSupportMenuItem } from './HelpAndSupportMenuItem';
import { HomeSection } from './HomeSection';

export function RaisedTickets({ home }: { home: SupportHome }) {
  const { title, activeTicket, actionPendingTicket } = home.raisedTicketSection;
  const openTickets = () => {
    logTicketsTap(home);
    navigateTo('TicketListingPage');
  };
  return (
    <HomeSection
      title={title}
      aside={activeTicket.isVisible && <Text style={styles.badge}>{`${activeTicket.count} Active`}</Text>}
    >
      <HelpAndSupportMenuItem
        label="Raised Ticket"
        description={`${actionPendingTicket.count} Actions Pending`}
        descriptionColor={actionPendingTicket.count > 0 ? theme.colors.error.light400 : undefined}
        iconName="Receipt"
        iconColor={iconColorOf(home)}
        onPress={openTickets}
      />
    </HomeSection>
  );
}

const styles = StyleSheet.create({
  badge: {
    ...typography.label4P,
    flexShrink: 0,
    overflow: 'hidden',
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 10,
    color: theme.colors.success.light400,
    backgroundColor: theme.colors.success.light300Bg15,
  },
});
