import { recorded } from '../recorded';
import type { CrashReports } from './contract';

export const crashReports = recorded<CrashReports>('crashReports', {
  setEnabled: async () => {},
  setUserId: async () => {},
  log() {},
  recordError() {},
});
