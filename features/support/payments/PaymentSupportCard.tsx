import { StyleSheet, Text } from 'react-native';
import { colors } from '@/constants/colors';
import { PaymentSupportRenderType } from '@/constants/enums';
import { typography } from '@/constants/typography';
import { navigateTo } from '@/core/navigation/navigationService';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { formatDateWithFullMonthAndTime } from '@/ui/dates';
import { CardFrame, IconPicture } from '../CardFrame';
import { Bullet, Coins, InfoLine, InfoText, TicketNote } from '../InfoLine';
import type { SupportPaymentItem } from '../items';
import type { Id } from '../types';
import { logPaymentTap } from './events';
import { paymentKindOf } from './paymentKinds';

interface PaymentSupportCardProps {
  itemData: SupportPaymentItem;
  /** The name of the tab that lists it. */
  renderType: string;
  /** False on the payment's own screen, where the card is a panel that can't be pressed. */
  isExpandable?: boolean;
  /** The list's. */
  updateItemViewedStatus?: (id: Id) => void;
  bottomRounded?: boolean;
}

function headlineOf({ amount, title }: SupportPaymentItem, renderType: string) {
  if (renderType === PaymentSupportRenderType.CALLS) return title;
  const name = renderType === PaymentSupportRenderType.WITHDRAWAL ? 'Withdrawal' : title;
  return amount ? `₹${amount} • ${name}` : name;
}

export function PaymentSupportCard({
  itemData: payment,
  renderType,
  isExpandable = true,
  updateItemViewedStatus,
  bottomRounded,
}: PaymentSupportCardProps) {
  const openPayment = () => {
    logPaymentTap(payment, renderType);
    navigateTo('PaymentDetailsScreen', { item: { ...payment, renderType }, updateItemViewedStatus });
  };
  return (
    <CardFrame
      look={isExpandable ? 'row' : 'panel'}
      bottomRounded={bottomRounded}
      picture={<IconPicture name="Coins" />}
      isUnread={isExpandable && payment.ticketDetail?.isViewed === false}
      onPress={openPayment}
    >
      <Text numberOfLines={1} style={styles.headline}>
        {headlineOf(payment, renderType)}
      </Text>
      <PaymentInfo payment={payment} isExpandable={isExpandable} />
      <InfoText>{`${paymentKindOf(renderType).isCall ? 'Call' : 'Transaction'} ID: ${payment.id}`}</InfoText>
    </CardFrame>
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
            <InfoText>{`${date}  • `}</InfoText>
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
      {coins && isHost ? <Bullet /> : null}
      {isHost && <InfoText>{date}</InfoText>}
      {ticketDetail && <TicketNote {...ticketDetail} />}
    </InfoLine>
  );
}

const styles = StyleSheet.create({ headline: { ...typography.title4, color: colors.base.white } });
