import { logTapEvent } from '@/analytics/events';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { CallSupportCardType } from '@/constants/enums';
import { navigateTo } from '@/core/navigation/navigationService';
import { formatDayAndMonth } from '@/ui/dates';
import { inHelpFlow } from '../helpFlow';
import { getTicketStatusText } from '../ticketStatus';
import type { SupportCallItem } from '../items';
import { CallTimeLine, ShortCallTimeLine } from './CallTimeLine';
import { SessionCard, type SupportCardProps } from './SessionCard';

/** A call as support sees it: with whom, when, for what, and how its ticket stands. */
export function CallSupportCard(props: SupportCardProps<SupportCallItem>) {
  const { cardType, itemData: call, updateItemViewedStatus } = props;
  const isShort = cardType === CallSupportCardType.RECENTS;
  const day = formatDayAndMonth(call.bookedAt);
  const TimeLine = isShort ? ShortCallTimeLine : CallTimeLine;

  const openCall = () => {
    logSessionTap(call);
    navigateTo('CallFormDetailsScreen', { item: call, updateItemViewedStatus });
  };
  return (
    <SessionCard
      {...props}
      hostsDay={isShort ? undefined : day}
      coinsDay={cardType === CallSupportCardType.FIXED && call.bookingDate ? day : undefined}
      giftsCount={isShort ? 0 : call.giftsCount}
      timeLine={call.bookedAt ? <TimeLine call={call} /> : null}
      onPress={openCall}
    />
  );
}

const logSessionTap = (call: SupportCallItem) =>
  logTapEvent(A.TAP_SESSION_CARD, {
    ...inHelpFlow(),
    [A.SCREEN_NAME]: A.CALL_SUPPORT_SCREEN,
    [A.COINS]: call.coins,
    [A.CALL_TYPE]: String(call.type).toLowerCase(),
    [A.CALL_ID]: call.id,
    [A.CALL_DATE]: call.bookedAt,
    [A.IS_GIFT]: call.giftsCount > 0,
    [A.CALLED_PERSON_NAME]: call.name,
    [A.REFERENCE_TYPE]: 'booking',
    [A.REFERENCE_ID]: call.id,
    [A.TICKET_ID]: call.ticketDetail?.id,
    [A.TICKET_STATUS]: getTicketStatusText(call.ticketDetail?.status),
    [A.DURATION]: call.duration,
  });
