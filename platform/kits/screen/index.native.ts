import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import {
  allowScreenCaptureAsync,
  disableAppSwitcherProtectionAsync,
  enableAppSwitcherProtectionAsync,
  preventScreenCaptureAsync,
} from 'expo-screen-capture';
import * as LaunchScreen from 'expo-splash-screen';
import { Platform } from 'react-native';
import type { Screen } from './contract';

const holds = new Set<string>();

/** Expo's module only acts on its first tag and on its last, while the video kit and each new window undo what it did. */
async function applyHolds() {
  await deactivateKeepAwake();
  if (holds.size > 0) await activateKeepAwakeAsync();
}

export const screen: Screen = {
  async holdLaunchScreen() {
    LaunchScreen.setOptions({ fade: true });
    await LaunchScreen.preventAutoHideAsync();
  },
  hideLaunchScreen: () => LaunchScreen.hide(),
  async preventCapture() {
    // Wholly blurred: at the usual half, large letters can be read. Android's switcher shows no guarded window anyway.
    if (Platform.OS === 'ios') await enableAppSwitcherProtectionAsync(1);
    await preventScreenCaptureAsync();
  },
  async allowCapture() {
    if (Platform.OS === 'ios') await disableAppSwitcherProtectionAsync();
    await allowScreenCaptureAsync();
  },
  async holdAwake(tag) {
    holds.add(tag);
    await applyHolds();
  },
  async releaseAwake(tag) {
    holds.delete(tag);
    await applyHolds();
  },
};
