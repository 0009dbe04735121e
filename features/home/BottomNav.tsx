import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useEffect } from 'react';
import { Redirect } from '@/constants/routes';
import { afterFirstScreen } from '@/core/firstScreen';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { lazyScreen } from '@/ui/lazyScreen';
import { ScreenFrame } from '@/ui/ScreenFrame';
import { useChatConfig } from '../chat/ChatContext';
import { useReloadAfterCalls } from '../history/useReloadAfterCalls';
import { prefetchProfileMenu } from '../profile/menu/requests';
import { HomeNavigator } from './HomeNavigator';
import { BottomTabBar } from './tabs/BottomTabBar';
import type { Badges } from './tabs/tabs';

const Tab = createBottomTabNavigator();

// The first tab's code comes with the frame; the others' when they are first shown.
const RecentNavigator = lazyScreen(() => import('../history/RecentNavigator'));
const ChatStackNavigator = lazyScreen(() => import('../chat/ChatStackNavigator'));
const ProfileScreen = lazyScreen(() => import('../profile/menu/ProfileScreen'));

/** The frame in which a signed-in person lives. The back key leads from any other tab to the first. */
export default function BottomNav() {
  const { isHost, isTherapist, missedCallBadgeCount } = useGlobalContext(
    'isHost',
    'isTherapist',
    'missedCallBadgeCount',
  );
  const { unreadCount, isChatEnabled, isChatConfigLoaded } = useChatConfig();
  const isChatShown = isChatConfigLoaded && isChatEnabled;
  const showBadge: Badges = {
    Recent: isHost && !isTherapist ? missedCallBadgeCount : 0,
    ...(isChatShown && { Chat: unreadCount }),
  };

  useEffect(() => afterFirstScreen(prefetchProfileMenu), []);
  // Here, as a list that was first opened just after a call would miss its end otherwise.
  useReloadAfterCalls();

  return (
    <Tab.Navigator
      screenOptions={{ headerShown: false }}
      screenLayout={({ children }) => <ScreenFrame>{children}</ScreenFrame>}
      tabBar={({ state, navigation }) => (
        <BottomTabBar state={state} navigation={navigation} showBadge={showBadge} isHost={isHost} />
      )}
    >
      <Tab.Screen name={Redirect.HOME} component={HomeNavigator} />
      <Tab.Screen name={Redirect.RECENT} component={RecentNavigator} />
      {isChatShown && <Tab.Screen name={Redirect.CHAT} component={ChatStackNavigator} />}
      <Tab.Screen name={Redirect.PROFILE} component={ProfileScreen} />
    </Tab.Navigator>
  );
}
