import { BackHandler } from 'react-native';
import { SystemEvents } from '@/constants/appEvents';
import type { BackButton } from './contract';

export const backButton: BackButton = {
  onPress(handler) {
    const listener = BackHandler.addEventListener(SystemEvents.HARDWARE_BACK_PRESS, handler);
    return () => listener.remove();
  },
  exitApp: () => BackHandler.exitApp(),
};
