import { activateKeepAwakeAsync } from 'expo-keep-awake';
import { allowScreenCaptureAsync, preventScreenCaptureAsync } from 'expo-screen-capture';
import * as LaunchScreen from 'expo-splash-screen';
import type { Screen } from './contract';

// Must be said before the first frame, or the launch screen goes by itself.
void LaunchScreen.preventAutoHideAsync();
LaunchScreen.setOptions({ fade: true });

export const screen: Screen = {
  hideLaunchScreen: () => LaunchScreen.hide(),
  preventCapture: () => preventScreenCaptureAsync(),
  allowCapture: () => allowScreenCaptureAsync(),
  keepAwake: () => activateKeepAwakeAsync(),
};
