import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import { allowScreenCaptureAsync, preventScreenCaptureAsync } from 'expo-screen-capture';
import * as LaunchScreen from 'expo-splash-screen';
import type { Screen } from './contract';

export const screen: Screen = {
  async holdLaunchScreen() {
    LaunchScreen.setOptions({ fade: true });
    await LaunchScreen.preventAutoHideAsync();
  },
  hideLaunchScreen: () => LaunchScreen.hide(),
  preventCapture: () => preventScreenCaptureAsync(),
  allowCapture: () => allowScreenCaptureAsync(),
  keepAwake: () => activateKeepAwakeAsync(),
  holdAwake: (tag) => activateKeepAwakeAsync(tag),
  releaseAwake: (tag) => deactivateKeepAwake(tag),
};
