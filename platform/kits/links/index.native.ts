import { getCustomTabsSupportingBrowsersAsync, openBrowserAsync } from 'expo-web-browser';
import { Linking, Platform } from 'react-native';
import type { Links } from './contract';

export const links: Links = {
  open: (url) => Linking.openURL(url),
  canOpen: (url) => Linking.canOpenURL(url),
  hasInAppBrowser: async () =>
    Platform.OS === 'ios' || (await getCustomTabsSupportingBrowsersAsync()).browserPackages.length > 0,
  async openInApp(url) {
    await openBrowserAsync(url);
  },
  openAppSettings: () => Linking.openSettings(),
  launchUrl: async () => (await Linking.getInitialURL()) ?? null,
  onLink(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
};
