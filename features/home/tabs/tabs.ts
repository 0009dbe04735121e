import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import type { TabName } from '@/constants/routes';

export type Badges = Partial<Record<TabName, number>>;

/** `screenName` and `title` are what events call a tab. */
const TABS = {
  Home: { icon: 'House', screenName: A.HOME_SCREEN, title: A.HOME },
  Recent: { icon: 'ClockCounterClockwise', screenName: A.PAST_SESSION_SCREEN, title: A.PAST_SESSION },
  Chat: { icon: 'ChatText', screenName: A.CHAT_LOG_SCREEN, title: A.CHAT },
  Profile: { icon: 'User', screenName: A.PROFILE_SCREEN, title: A.PROFILE },
} as const;

export function describeTab(name: TabName, isHost: boolean) {
  const tab = TABS[name];
  return {
    ...tab,
    label: isHost && name === 'Recent' ? 'Call Logs' : name,
    screenName: isHost && name === 'Home' ? A.HOST_HOME_SCREEN : tab.screenName,
  };
}
