import { AppState } from 'react-native';
import { EventEmitterEvents } from '@/constants/appEvents';
import { AppEventEmitter } from './AppEventEmitter';
import { navigationRef } from './navigation/navigationService';
import { onReconnect } from './onReconnect';

/** Loads again whatever has failed, or is outdated since something was missed. For each pull and each "Try Again". */
export const reloadOutdated = () => AppEventEmitter.emit(EventEmitterEvents.RELOAD_OUTDATED);

/** The other good moments come by themselves: the network's return, the app's, and every visit of a screen. */
export function reloadAtEachChance(): void {
  let shownRoute: string | undefined;
  onReconnect(reloadOutdated);
  AppState.addEventListener('change', (state) => state === 'active' && reloadOutdated());
  navigationRef.addListener('state', () => {
    const route = navigationRef.getCurrentRoute()?.key;
    if (route !== shownRoute) reloadOutdated();
    shownRoute = route;
  });
}
