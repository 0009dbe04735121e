import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { CallSupportCardType, CustomerSupportScreenConfigType } from '@/constants/enums';
import { QueryKeys } from '@/constants/queryKeys';
import type { ScreenProps } from '@/core/navigation/routeTypes';
import type { TicketDetail } from '../items';
import { paymentKindOf } from '../payments/paymentKinds';
import { PaymentSupportCard } from '../payments/PaymentSupportCard';
import { CallSupportCard } from '../sessions/CallSupportCard';
import { ChatSupportCard } from '../sessions/ChatSupportCard';
import { IssuePicker, type IssuePickerProps } from './IssuePicker';
import { TicketView, type TicketViewProps } from './TicketView';
import { useTicketOf } from './useTicketOf';

const { CALL, CHAT, PAYMENT } = CustomerSupportScreenConfigType;
const { FIXED } = CallSupportCardType;

type ItemDetailsProps = { ticket: TicketDetail | undefined } & IssuePickerProps &
  Omit<TicketViewProps, 'ticket'>;

/** A session or payment: with its ticket or, if there is none, with the issues that can be raised about it. */
const ItemDetails = ({ ticket, ...props }: ItemDetailsProps) =>
  ticket ? <TicketView {...props} ticket={ticket} /> : <IssuePicker {...props} />;

export function CallFormDetailsScreen({ route }: ScreenProps<'CallFormDetailsScreen'>) {
  const { item, updateItemViewedStatus } = route.params;
  const { id, duration, coins } = item;
  const ticket = useTicketOf(item, QueryKeys.CallSupportList, QueryKeys.CustomerSupportHome);
  return (
    <ItemDetails
      ticket={ticket}
      title={ticket ? 'Ticket' : 'Call Details'}
      card={<CallSupportCard cardType={FIXED} itemData={item} bottomRounded={!ticket} />}
      entity={{ entityId: id, entityType: 'booking', configType: CALL }}
      category="Recent Sessions"
      viewedEvent={A.VIEWED_SESSION_DETAILS_SCREEN}
      eventProperties={{ [A.DURATION]: duration, [A.COINS]: coins }}
      source={A.CALL_SUPPORT_SCREEN}
      updateItemViewedStatus={updateItemViewedStatus}
      spaceBelowTimeline={36}
    />
  );
}

export function ChatFormDetailsScreen({ route }: ScreenProps<'ChatFormDetailsScreen'>) {
  const { item, updateItemViewedStatus } = route.params;
  const ticket = useTicketOf(item, QueryKeys.ChatSupportList);
  return (
    <ItemDetails
      ticket={ticket}
      title="Chat Details"
      card={<ChatSupportCard cardType={FIXED} itemData={item} bottomRounded={!ticket} />}
      entity={{ entityId: item.id, entityType: 'chatsession', configType: CHAT }}
      category="Recent Chats"
      viewedEvent={A.VIEWED_SESSION_DETAILS_SCREEN}
      eventProperties={{ [A.ISSUE_ID]: undefined }}
      updateItemViewedStatus={updateItemViewedStatus}
      spaceBelowTimeline={36}
    />
  );
}

/** A paid call, an earning, a withdrawal or a recharge. */
export function PaymentDetailsScreen({ route }: ScreenProps<'PaymentDetailsScreen'>) {
  const { item, updateItemViewedStatus } = route.params;
  const { id, renderType, duration, coins, amount } = item;
  const ticket = useTicketOf(item, QueryKeys.PaymentSupportList);
  return (
    <ItemDetails
      ticket={ticket}
      title={ticket ? 'Ticket' : 'Payment Details'}
      card={
        <PaymentSupportCard
          itemData={item}
          renderType={renderType}
          isExpandable={false}
          bottomRounded={!ticket}
        />
      }
      // Also a call is a payment here: it has been opened for what it cost.
      entity={{ entityId: id, entityType: paymentKindOf(renderType).entityType, configType: PAYMENT }}
      category="Recent Payments"
      viewedEvent={A.VIEWED_PAYMENT_DETAIL_SCREEN}
      eventProperties={{ [A.DURATION]: duration, [A.COINS]: coins, [A.AMOUNT]: amount }}
      source={A.PAYMENT_SUPPORT_SCREEN}
      updateItemViewedStatus={updateItemViewedStatus}
      spaceBelowTimeline={20}
    />
  );
}

/** A ticket that is about no session and no payment. */
export function OtherIssueDetailsScreen({ route }: ScreenProps<'OtherIssueDetailsScreen'>) {
  const { item, updateItemViewedStatus } = route.params;
  return (
    <TicketView
      title="Ticket"
      ticket={item}
      eventProperties={{ [A.REFERENCE_TYPE]: undefined, [A.REFERENCE_ID]: undefined }}
      updateItemViewedStatus={updateItemViewedStatus}
    />
  );
}
