import { useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Strings } from '@/constants/strings';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { clearNotifications } from '../../chat/pushes/clearNotifications';
import { reloadHistory } from '../../moderation/reloadHistory';
import { HostWalletBalance } from '../../wallet/HostWalletBalance';
import { HistoryFrame } from '../HistoryFrame';
import type { PastSessionsParams } from '../routes';
import { ConnectedCalls } from './ConnectedCalls';
import { logTabChosen, logTabViewed } from './events';
import { GenericTabs, type TabRoute } from './GenericTabs';
import { MissedCalls } from './MissedCalls';

const MISSED_TAB = 1;

/** A host's call logs. Therapists miss no calls, so they have one page. */
export function CallTabs() {
  const { walletBalance, missedCallBadgeCount, isTherapist } = useGlobalContext(
    'walletBalance',
    'missedCallBadgeCount',
    'isTherapist',
  );
  const isFocused = useIsFocused();
  const tabs: TabRoute<'connected' | 'missed'>[] = [
    { key: 'connected', title: 'Connected Calls', icon: 'Phone', badgeCount: 0 },
    { key: 'missed', title: 'Missed Calls', icon: 'PhoneX', badgeCount: missedCallBadgeCount },
  ];
  const routes = isTherapist ? tabs.slice(0, 1) : tabs;
  const [tabIndex, setTabIndex] = useTabIndex(routes.length);
  const isMissedTab = tabIndex === MISSED_TAB;

  // As drawn: by the time this runs, the missed tab has cleared the count in the store.
  const logChosen = useEffectEvent(() => logTabChosen(isMissedTab, missedCallBadgeCount));
  useEffect(() => logChosen(), [isMissedTab]);

  useEffect(() => {
    if (!isFocused) return;
    logTabViewed(isMissedTab);
    if (isMissedTab) void clearNotifications({ type: 'missedCalls' });
  }, [isFocused, isMissedTab]);

  return (
    <HistoryFrame
      title="Call Logs"
      headerRight={<HostWalletBalance walletBalance={walletBalance} />}
      ratingScreenName={Strings.SCREEN_CALL_TABS}
    >
      <GenericTabs
        tabIndex={tabIndex}
        routes={routes}
        renderSceneMap={{
          connected: () => <ConnectedCalls isActiveTab={!isMissedTab} />,
          missed: () => <MissedCalls isActiveTab={isMissedTab} />,
        }}
        tabBarStyle={styles.tabBar}
        onTabChange={setTabIndex}
      />
    </HistoryFrame>
  );
}

/** Follows the route's `defaultTabIndex` once and clears it, so that the next notification with the same one works too. */
function useTabIndex(count: number) {
  const navigation = useNavigation();
  const { defaultTabIndex } = (useRoute().params ?? {}) as PastSessionsParams;
  const asked = Number.isInteger(defaultTabIndex) ? defaultTabIndex : undefined;
  const [chosen, setChosen] = useState(asked ?? 0);
  if (asked !== undefined && asked !== chosen) setChosen(asked);

  useEffect(() => {
    if (asked === undefined) return undefined;
    // A stack that mounts with this screen writes its first state after this effect, and would bring the parameter back.
    const timer = setTimeout(() => navigation.setParams({ defaultTabIndex: undefined } as never));
    return () => clearTimeout(timer);
  }, [asked, navigation]);

  // A notification may tell of a call that never rang here.
  useEffect(() => {
    if (asked === MISSED_TAB) void reloadHistory();
  }, [asked]);

  return [Math.max(0, Math.min(chosen, count - 1)), setChosen] as const;
}

const styles = StyleSheet.create({ tabBar: { justifyContent: 'space-evenly' } });
