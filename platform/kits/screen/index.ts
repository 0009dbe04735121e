import { recorded } from '../recorded';
import type { Screen } from './contract';

export const screen = recorded<Screen>('screen', {
  holdLaunchScreen: async () => {},
  hideLaunchScreen() {},
  preventCapture: async () => {},
  allowCapture: async () => {},
  holdAwake: async () => {},
  releaseAwake: async () => {},
});
