import { useEffect } from 'react';
import { AppState } from 'react-native';
import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { logGenericEvent } from './events';

/** Logs how the app was opened, and each time it goes to the background. A return to the foreground logs nothing. */
export function useAppLifecycleEvents() {
  useEffect(() => {
    if (AppState.currentState === 'active') logGenericEvent(AnalyticsConstants.APP_OPEN_NORMAL);
    if (AppState.currentState === 'background') logGenericEvent(AnalyticsConstants.APP_OPEN_FROM_BACKGROUND);

    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'background') logGenericEvent(AnalyticsConstants.APP_PUT_IN_BACKGROUND);
    });
    return () => subscription.remove();
  }, []);
}
