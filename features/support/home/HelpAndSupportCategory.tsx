import { useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { TitledScreen } from '@/ui/TitledScreen';
import { isOpening, Unloaded } from '../Unloaded';
import { useCustomerSupportV2 } from '../useCustomerSupportV2';
import { Categories } from './Categories';
import { logHomeViewed } from './events';
import { QuickHelp } from './QuickHelp';
import { RaisedTickets } from './RaisedTickets';
import { RecentCalls } from './RecentCalls';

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
          {home.recentCallsSection.length > 0 && <RecentCalls calls={home.recentCallsSection} />}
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

const styles = StyleSheet.create({ content: { gap: 28, paddingTop: 8, paddingBottom: 24 } });
