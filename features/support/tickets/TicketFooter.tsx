import { StyleSheet } from 'react-native';
import type { EventPropertyMap } from '@/analytics/events';
import { useViewEvent } from '@/analytics/useViewEvent';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { Strings } from '@/constants/strings';
import { TavunFooter } from './TavunFooter';

const BARS = {
  reopen: {
    footerText: Strings.STILL_FACING_AN_ISSUE,
    buttonTitle: Strings.REOPEN_TICKET,
    viewedEvent: A.VIEWED_REOPEN_TICKET_BOTTOM_BAR,
  },
  resolve: {
    footerText: Strings.IS_YOUR_ISSUE_RESOLVED,
    buttonTitle: Strings.MARK_AS_RESOLVED,
    viewedEvent: A.VIEWED_RESOLVE_TICKET_BOTTOM_BAR,
  },
};

interface TicketFooterProps {
  step: keyof typeof BARS;
  onPressAction: () => void;
  commonAnalyticsData: EventPropertyMap;
}

/** Offers the ticket's next step. */
export function TicketFooter({ step, onPressAction, commonAnalyticsData }: TicketFooterProps) {
  const { viewedEvent, ...texts } = BARS[step];
  useViewEvent(viewedEvent, commonAnalyticsData, viewedEvent);
  return <TavunFooter {...texts} containerStyle={styles.bar} onPress={onPressAction} />;
}

const styles = StyleSheet.create({ bar: { marginBottom: 10 } });
