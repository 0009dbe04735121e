import {
  getCrashlytics,
  log,
  recordError,
  setCrashlyticsCollectionEnabled,
  setUserId,
} from '@react-native-firebase/crashlytics';
import type { CrashReports } from './contract';

export const crashReports: CrashReports = {
  async setEnabled(enabled) {
    await setCrashlyticsCollectionEnabled(getCrashlytics(), enabled);
  },
  async setUserId(id) {
    await setUserId(getCrashlytics(), id);
  },
  log: (line) => log(getCrashlytics(), line),
  recordError: (error, context) => recordError(getCrashlytics(), error, context),
};
