import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { logImpressionEvent, logTapEvent } from '@/analytics/events';
import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { colors } from '@/constants/colors';
import type { TabName } from '@/constants/routes';
import { vibrate } from '@/core/utils/device';
import { useColumn } from '@/libs/ui-kit/column';
import { ProfileHint } from './ProfileHint';
import { TabItem } from './TabItem';
import { describeTab, type Badges } from './tabs';

interface Props extends Pick<BottomTabBarProps, 'state' | 'navigation'> {
  showBadge: Badges;
  isHost: boolean;
}

export function BottomTabBar({ state, navigation, showBadge, isHost }: Props) {
  const insets = useSafeAreaInsets();
  const column = useColumn();
  const names = state.routeNames as TabName[];
  const selected = names[state.index]!;
  // By name: positions shift when the Chat tab comes or goes.
  const lastPressed = useRef(selected);

  const eventAbout = (name: TabName, count: number) => ({
    screen_name: describeTab(lastPressed.current, isHost).screenName,
    unread_count: count,
    tab_title: describeTab(name, isHost).title,
    tab_id: names.indexOf(name),
  });

  const logNudge = (count: number) =>
    logImpressionEvent(AnalyticsConstants.BOTTOM_NAV_UNREAD_NUDGE, eventAbout(selected, count));
  useNewCount(showBadge.Chat, logNudge);
  useNewCount(showBadge.Recent, logNudge);

  const handleNavigation = (name: TabName) => {
    vibrate();
    logTapEvent(AnalyticsConstants.TAP_BOTTOM_NAVIGATION, eventAbout(name, showBadge[name] ?? 0));
    lastPressed.current = name;
    navigation.navigate(name);
  };

  return (
    <View style={[styles.bar, { paddingBottom: insets.bottom || 24 }]}>
      <View style={column}>
        <View role="tablist" style={styles.row}>
          {names.map((name) => (
            <TabItem
              key={name}
              tab={describeTab(name, isHost)}
              count={showBadge[name] ?? 0}
              isSelected={name === selected}
              onPress={() => handleNavigation(name)}
            />
          ))}
        </View>
        <ProfileHint tabCount={names.length} />
      </View>
    </View>
  );
}

/** Reports a count above zero that differs from the one reported last. The first count is no news. */
function useNewCount(count: number | undefined, onNewCount: (count: number) => void) {
  const reported = useRef(count);
  const report = useEffectEvent(onNewCount);
  useEffect(() => {
    if (!count || count === reported.current) return;
    reported.current = count;
    report(count);
  }, [count]);
}

const styles = StyleSheet.create({
  bar: { borderTopWidth: 1, borderColor: colors.whiteOpacity.white10, backgroundColor: colors.layout_color },
  row: { flexDirection: 'row' },
});
