import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import { logScreenEvent } from '@/analytics/events';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { Strings } from '@/constants/strings';
import type { TicketAnalyticsData } from '../types';
import { TavunFooter } from './TavunFooter';
import { ticketProperties } from './ticketProperties';

const reopenBar = {
  footerText: Strings.STILL_FACING_AN_ISSUE,
  buttonTitle: Strings.REOPEN_TICKET,
  viewedEvent: A.VIEWED_REOPEN_TICKET_BOTTOM_BAR,
};
const resolveBar = {
  footerText: Strings.IS_YOUR_ISSUE_RESOLVED,
  buttonTitle: Strings.MARK_AS_RESOLVED,
  viewedEvent: A.VIEWED_RESOLVE_TICKET_BOTTOM_BAR,
};

interface TicketFooterProps {
  /** Both as the ticket's timeline tells, and undefined until it has come. */
  isTicketReOpenEnabled: boolean | undefined;
  isTicketResolved: boolean | undefined;
  onPressAction: () => void;
  analyticsData: TicketAnalyticsData;
}

/** Offers to reopen the ticket, or else to mark it as resolved. A closed one gets neither. */
export function TicketFooter({
  isTicketReOpenEnabled,
  isTicketResolved,
  onPressAction,
  analyticsData,
}: TicketFooterProps) {
  const bar = isTicketReOpenEnabled ? reopenBar : isTicketResolved === false ? resolveBar : null;
  const { id, status, entityType, entityId } = analyticsData;

  const logViewed = useEffectEvent(() => {
    if (bar) logScreenEvent(bar.viewedEvent, ticketProperties(analyticsData));
  });
  useEffect(() => logViewed(), [bar, id, status, entityType, entityId]);

  if (!bar) return null;
  const { footerText, buttonTitle } = bar;
  return (
    <TavunFooter
      footerText={footerText}
      buttonTitle={buttonTitle}
      containerStyle={styles.bar}
      onPress={onPressAction}
    />
  );
}

const styles = StyleSheet.create({ bar: { marginBottom: 10 } });
