import { recorded } from '../recorded';
import type { Device } from './contract';

const GIB = 2 ** 30;

export const device = recorded<Device>('device', {
  os: () => 'android',
  osVersion: () => '34',
  app: () => ({ id: 'com.example.mivo', versionName: '1.0.0', buildNumber: '1' }),
  hardware: () => ({
    manufacturer: 'Web',
    brand: 'web',
    model: 'Browser',
    osName: 'Android',
    osRelease: '14',
  }),
  locale() {
    const { locale, timeZone } = Intl.DateTimeFormat().resolvedOptions();
    return { languageTag: locale, region: new Intl.Locale(locale).region ?? null, timeZone };
  },
  disk: () => ({ total: 128 * GIB, free: 64 * GIB }),
  uniqueId: async () => 'browser-device',
  userAgent: async () => globalThis.navigator?.userAgent ?? null,
  vibrate() {},
});
