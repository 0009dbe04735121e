import { ScrollView, StyleSheet, Text, View } from 'react-native';
import {
  CallSupportCardType,
  CustomerSupportScreenConfigType as TicketType,
  PaymentSupportRenderType,
  TicketStatus,
} from '@/constants/enums';
import { Strings } from '@/constants/strings';
import { theme } from '@/constants/theme';
import { typography } from '@/constants/typography';
import type { ScreenProps } from '@/core/navigation/routeTypes';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { AppSafeScreenView } from '@/ui/AppSafeScreenView';
import { HeaderBackButton } from '@/ui/HeaderBackButton';
import { PaymentSupportCard } from '../payments/PaymentSupportCard';
import type { SupportTicket } from '../raisedTickets/ticketRows';
import { CallSupportCard } from '../sessions/CallSupportCard';
import { TicketInfoBlock } from './TicketInfoBlock';

/** A ticket as it stands, without its history. No screen leads here. */
export function TicketDetailsScreen({ navigation, route }: ScreenProps<'TicketDetailsScreen'>) {
  const ticket = route.params.item;
  return (
    <AppSafeScreenView>
      <View style={styles.screen}>
        <HeaderBackButton screenName="Ticket" onPress={() => navigation.goBack()} />
        <ScrollView contentContainerStyle={styles.content}>
          {ticket.type !== TicketType.OTHER && <Reference ticket={ticket} />}
          <Facts ticket={ticket} />
        </ScrollView>
      </View>
    </AppSafeScreenView>
  );
}

function Reference({ ticket }: { ticket: SupportTicket }) {
  const { isHost } = useGlobalContext('isHost');
  const { type, booking } = ticket;
  const kind = type === TicketType.PAYMENT ? 'Payment' : type === TicketType.CALL ? 'Call' : 'Unknown';
  const [renderType, payment] = paymentOf(ticket, isHost);
  return (
    <View style={styles.group}>
      <Text style={styles.label}>{kind} Details:</Text>
      {type === TicketType.CALL && booking && (
        <CallSupportCard cardType={CallSupportCardType.FIXED} itemData={booking} bottomRounded />
      )}
      {type === TicketType.PAYMENT && payment && (
        <PaymentSupportCard itemData={payment} renderType={renderType} isExpandable={false} bottomRounded />
      )}
    </View>
  );
}

const { TRANSACTIONS, CALLS, EARNING, WITHDRAWAL } = PaymentSupportRenderType;

function paymentOf({ order, booking, payout }: SupportTicket, isHost: boolean) {
  if (isHost) return booking ? ([EARNING, booking] as const) : ([WITHDRAWAL, payout] as const);
  return order ? ([TRANSACTIONS, order] as const) : ([CALLS, booking] as const);
}

const STATUS_SENTENCES = new Map<number | null | undefined, string>([
  [TicketStatus.OPEN, Strings.TICKET_OPEN],
  [TicketStatus.PENDING, Strings.TICKET_OPEN],
  [TicketStatus.RESOLVED, Strings.TICKET_RESOLVED],
  [TicketStatus.CLOSED, Strings.TICKET_CLOSED],
  [TicketStatus.WAITING_ON_THIRD_PARTY, Strings.TICKET_WAITING_ON_THIRD_PARTY],
  [TicketStatus.NOT_ABLE_TO_CONNECT, Strings.TICKET_NOT_ABLE_TO_CONNECT],
]);

function Facts({ ticket: { issues, description, status, status_info, remarks } }: { ticket: SupportTicket }) {
  return (
    <View style={styles.group}>
      <Fact label={Strings.ISSUE} text={issues[0]?.name} />
      <Fact label={Strings.DESCRIPTION} text={description} />
      <View style={styles.divider} />
      {status_info ? (
        <Fact label={Strings.STATUS} text={STATUS_SENTENCES.get(status) ?? 'Unknown status'} />
      ) : null}
      <Fact label={Strings.ACTION_TAKEN} text={remarks?.replace(/<br\s*\/?>/gi, '\n')} />
    </View>
  );
}

const Fact = ({ label, text }: { label: string; text: string | null | undefined }) =>
  text ? <TicketInfoBlock headingText={label} subHeadingText={text} /> : null;

const { base, whiteOpacity } = theme.colors;

const styles = StyleSheet.create({
  screen: { flex: 1, paddingTop: 16, backgroundColor: '#000' },
  content: { gap: 24, padding: 16 },
  group: { gap: 12 },
  label: { ...typography.label2, color: base.white },
  divider: { height: 1, backgroundColor: whiteOpacity.bordersAndButtons },
});
