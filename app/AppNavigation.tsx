import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { useEffect } from 'react';
import { AppsFlyerHelper } from '@/analytics/attribution/AppsFlyerHelper';
import { colors } from '@/constants/colors';
import { navigationRef } from '@/core/navigation/navigationService';
import { VideoClientProvider } from '@/features/calls/VideoClientProvider';
import { initializeApp } from '@/features/session/initializeApp';
import { useDoubleBackPressExit } from '@/features/session/useDoubleBackPressExit';
import { OfferProvider } from '@/features/wallet/offers/OfferProvider';
import { BeneathCallLayer } from '@/ui/CallLayer';
import { AppNavigator } from './AppNavigator';
import { IncomingCallTest } from './IncomingCallTest';
import { SheetHost } from './SheetHost';

const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: colors.base.black100 } };

/** The container gets no `linking`: an address must not become a route unchecked (core/navigation/linkTargets.ts). */
export default function AppNavigation() {
  useEffect(() => void initializeApp(), []);
  // Above the container, whose own listener would take every press: Android asks the latest listener first.
  useDoubleBackPressExit();

  return (
    <NavigationContainer ref={navigationRef} theme={theme} documentTitle={{ enabled: false }}>
      <OfferProvider>
        <VideoClientProvider>
          <BeneathCallLayer>
            <SheetHost>
              <AppNavigator />
            </SheetHost>
          </BeneathCallLayer>
          <IncomingCallTest />
        </VideoClientProvider>
        <AppsFlyerHelper />
      </OfferProvider>
    </NavigationContainer>
  );
}
