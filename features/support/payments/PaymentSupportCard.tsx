import { StyleSheet, Text, View } from 'react-native';
import { PaymentSupportRenderType } from '@/constants/enums';
import { theme } from '@/constants/theme';
import { typography } from '@/constants/typography';
import { navigateTo } from '@/core/navigation/navigationService';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { formatDateWithFullMonthAndTime } from '@/ui/dates';
import { Icon } from '@/ui/Icon';
import { Ripple } from '@/ui/Ripple';
import { Coins, InfoLine, InfoText, TicketNote } from '../InfoLine';
import type { Id, SupportPaymentItem } from '../types';
import { UnreadDot } from '../UnreadDot';
import { logPaymentTap } from './events';
import { paymentKindOf } from './paymentKinds';

interface PaymentSupportCardProps {
  itemData: SupportPaymentItem | undefined;
  /** The name of the tab that lists it. */
  renderType: string | undefined;
  /** False on the payment's own screen, where the card is a panel that can't be pressed. */
  isExpandable?: boolean;
  /** The list's. */
  updateItemViewedStatus?: (id: Id) => void;
  bottomRounded?: boolean;
}

function headlineOf({ amount, title }: SupportPaymentItem, renderType: string | undefined) {
  if (renderType === PaymentSupportRenderType.CALLS) return title;
  const name = renderType === PaymentSupportRenderType.WITHDRAWAL ? 'Withdrawal' : (title ?? '');
  return amount ? `₹${amount} • ${name}` : name;
}

export function PaymentSupportCard({
  itemData: payment,
  renderType,
  isExpandable = true,
  updateItemViewedStatus,
  bottomRounded = false,
}: PaymentSupportCardProps) {
  if (!payment) return null;
  const content = (
    <>
      <View style={styles.holder}>
        <Icon name="Coins" />
        {isExpandable && payment.ticketDetail?.isViewed === false && <UnreadDot />}
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.headline}>
          {headlineOf(payment, renderType)}
        </Text>
        <PaymentInfo payment={payment} isExpandable={isExpandable} />
        <InfoText>{`${paymentKindOf(renderType).isCall ? 'Call' : 'Transaction'} ID: ${payment.id}`}</InfoText>
      </View>
    </>
  );
  if (!isExpandable)
    return <View style={[styles.fixed, bottomRounded && styles.bottomRounded]}>{content}</View>;

  const openPayment = () => {
    logPaymentTap(payment, renderType);
    navigateTo('PaymentDetailsScreen', { item: { ...payment, renderType }, updateItemViewedStatus });
  };
  return (
    <Ripple style={styles.row} onPress={openPayment}>
      {content}
      <Icon name="CaretRight" weight="bold" size={16} />
    </Ripple>
  );
}

function PaymentInfo({ payment, isExpandable }: { payment: SupportPaymentItem; isExpandable: boolean }) {
  const { isHost } = useGlobalContext('isHost');
  const { coins, ticketDetail } = payment;
  const date =
    formatDateWithFullMonthAndTime(payment.bookedAt, false) ||
    formatDateWithFullMonthAndTime(payment.createdOn, false);

  if (!isExpandable)
    return (
      <InfoLine>
        {coins ? (
          <>
            <InfoText>{`${date}  •`}</InfoText>
            <Coins count={coins} />
          </>
        ) : (
          isHost && <InfoText>{date}</InfoText>
        )}
      </InfoLine>
    );
  // Customers read the day in the title of the section.
  return (
    <InfoLine>
      {coins ? <Coins count={coins} /> : null}
      {coins && isHost ? <InfoText>•</InfoText> : null}
      {isHost && <InfoText>{date}</InfoText>}
      {ticketDetail && <TicketNote {...ticketDetail} />}
    </InfoLine>
  );
}

const inLine = { flexDirection: 'row', alignItems: 'center', gap: 12 } as const;

const styles = StyleSheet.create({
  row: { ...inLine, paddingVertical: 12 },
  fixed: {
    ...inLine,
    padding: 16,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: theme.colors.whiteOpacity.cards,
  },
  bottomRounded: { borderBottomLeftRadius: 16, borderBottomRightRadius: 16 },
  holder: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 48,
    height: 48,
    borderRadius: 24,
    backgroundColor: theme.colors.whiteOpacity.inputField,
  },
  texts: { flex: 1, gap: 2 },
  headline: { ...typography.title4, color: theme.colors.base.white },
});
