import { useEffect, useRef, useState } from 'react';
import { AppEvents } from '@/analytics/AppEvents';
import { useSetGlobalUserProperties } from '@/analytics/userProperties';
import { EVENT_NAMES } from '@/constants/eventNames';
import { attempt } from '@/core/errors';
import { useStartupConfigurationQuery } from '@/core/query/startupConfiguration';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { AppSafeScreenView } from '@/ui/AppSafeScreenView';
import { Layout } from '@/ui/Layout';
import { lazyScreen } from '@/ui/lazyScreen';
import { ScreenCapturePrevent } from '@/ui/ScreenCapturePrevent';
import { StartUpConfigRenderer } from '../account/StartUpConfigRenderer';
import { SocketProvider } from '../availability/SocketProvider';
import { HomeFeed } from '../feed/HomeFeed';
import { areOffersPending } from '../feed/popups/popupRules';
import { HomeFeedTabNavigator } from '../therapy/HomeFeedTabNavigator';
import { markExchangeRateViewed, useExchangeRates } from '../wallet/exchangeRates';
import { useOfferContext } from '../wallet/offers/OfferProvider';
import { HomeHeader } from './HomeHeader';
import { useLaunchRouting } from './useLaunchRouting';
import { useOpenPendingLink } from './useOpenPendingLink';

// Customers never load it.
const HostFeed = lazyScreen(async () => ({ default: (await import('../host/HostFeed')).HostFeed }));

/** Chooses the home by role, and does the work that waits until the signed-in app is on screen. */
export default function HomeScreen() {
  const { isHost } = useGlobalContext('isHost');
  const config = useStartupConfigurationQuery(false).data?.transformed;
  const isTherapistEnabled = config?.isTherapistEnabled ?? false;
  const offersPending = areOffersPending(useOfferContext());
  const [isStartUpActionHandled, setStartUpActionHandled] = useState(false);
  const [areRemindersAhead, setRemindersAhead] = useState(isHost);
  const [activeTab, setActiveTab] = useState(0);

  useOpenPendingLink();
  useLaunchRouting();
  useMarkRateAsSeen();
  useTherapistFeatureEvent(isTherapistEnabled);

  const isTabbed = !isHost && isTherapistEnabled;
  return (
    <ScreenCapturePrevent>
      <AppSafeScreenView configuration={{ hideTopBar: true, hideBottomBar: true }}>
        <Layout tabPosition={isTabbed} activeTab={activeTab}>
          <HomeHeader
            isHost={isHost}
            showTopTabBar={isTherapistEnabled}
            arePopupsAhead={!isStartUpActionHandled || offersPending || areRemindersAhead}
          />
          <SocketProvider>
            {isHost ? (
              <HostFeed
                isStartUpActionHandled={isStartUpActionHandled}
                onRemindersDone={() => setRemindersAhead(false)}
              />
            ) : isTabbed ? (
              <HomeFeedTabNavigator
                isStartUpActionHandled={isStartUpActionHandled}
                feedTabs={config?.feedTabs ?? []}
                onTabPositionReady={() => setActiveTab(0)} // other tabs from the server start over
                onActiveTabChange={setActiveTab}
              />
            ) : (
              <HomeFeed isStartUpActionHandled={isStartUpActionHandled} />
            )}
          </SocketProvider>
        </Layout>
        <UserPropertiesPusher />
        <StartUpConfigRenderer handleStartUpActionCompletion={() => setStartUpActionHandled(true)} />
      </AppSafeScreenView>
    </ScreenCapturePrevent>
  );
}

function useMarkRateAsSeen() {
  const { isHost } = useGlobalContext('isHost');
  const rate = useExchangeRates().data?.transformed;
  const seen = !isHost && rate?.isVisible && rate.coins;
  useEffect(() => {
    if (seen) void attempt('Error marking the rate as seen:', () => markExchangeRateViewed(seen));
  }, [seen]);
}

/** A component of its own, so that a new balance doesn't draw the whole home again. */
function UserPropertiesPusher() {
  const { user, walletBalance, rechargeCount, isNotificationAccess, isMicrophoneAccess, isCameraAccess } =
    useGlobalContext(
      'user',
      'walletBalance',
      'rechargeCount',
      'isNotificationAccess',
      'isMicrophoneAccess',
      'isCameraAccess',
    );
  const push = useSetGlobalUserProperties();
  useEffect(() => {
    if (user) push();
  }, [push, user, walletBalance, rechargeCount, isNotificationAccess, isMicrophoneAccess, isCameraAccess]);
  return null;
}

function useTherapistFeatureEvent(isTherapistEnabled: boolean) {
  const isLogged = useRef(false);
  useEffect(() => {
    if (!isTherapistEnabled || isLogged.current) return;
    isLogged.current = true;
    AppEvents.track(
      EVENT_NAMES.VIEWED_THERAPIST_FEATURE,
      { category: 'screen_view', screen_name: 'home_screen' },
      'SCREEN_VIEW',
    );
  }, [isTherapistEnabled]);
}
