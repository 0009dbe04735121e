import * as Application from 'expo-application';
import Constants from 'expo-constants';
import * as Hardware from 'expo-device';
import { Paths } from 'expo-file-system';
import { getCalendars, getLocales } from 'expo-localization';
import { Platform, Vibration } from 'react-native';
import type { Device } from './contract';

const isIos = Platform.OS === 'ios';

export const device: Device = {
  os: () => (isIos ? 'ios' : 'android'),
  osVersion: () => String(Platform.Version),
  app: () => ({
    id: Application.applicationId ?? '',
    versionName: Application.nativeApplicationVersion ?? '',
    buildNumber: Application.nativeBuildVersion ?? '',
  }),
  hardware: () => ({
    manufacturer: Hardware.manufacturer ?? '',
    brand: Hardware.brand ?? '',
    model: Hardware.modelName ?? '',
    osName: isIos ? 'iOS' : 'Android', // some Androids answer osName with their build fingerprint
    osRelease: Hardware.osVersion ?? '',
  }),
  locale() {
    const [{ languageTag, regionCode }] = getLocales();
    return { languageTag, region: regionCode, timeZone: getCalendars()[0].timeZone };
  },
  disk: () => ({ total: Paths.totalDiskSpace, free: Paths.availableDiskSpace }),
  uniqueId: async () =>
    (isIos ? await Application.getIosIdForVendorAsync() : Application.getAndroidId()) ?? 'unknown',
  userAgent: () => Constants.getWebViewUserAgentAsync(),
  vibrate: (ms) => Vibration.vibrate(ms),
};
