import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { getAttributionData } from '@/analytics/attribution/getAttributionData';
import { trackLogin } from '@/analytics/attribution/requests';
import { useSetGlobalUserProperties } from '@/analytics/userProperties';
import { attempt } from '@/core/errors';
import { handleInitialNavigation } from '@/core/navigation/navigationService';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { initializeApp } from '../session/initializeApp';
import { checkPermissions } from '../session/permissions';

/**
 * Returns the function to call once a login is stored. It loads the person into the global context, or throws. After
 * that the analytics services learn who it is, `onReady` runs, and the first route replaces the login stack.
 */
export function useEnterApp(screenName: string, onReady?: () => void): () => Promise<void> {
  const navigation = useNavigation();
  const { initialRouteName } = useGlobalContext('initialRouteName');
  const [isReady, setReady] = useState(false);
  const setGlobalUserProperties = useSetGlobalUserProperties();

  const leave = useEffectEvent(() => {
    setGlobalUserProperties();
    onReady?.();
    handleInitialNavigation(navigation, initialRouteName);
  });
  useEffect(() => {
    if (isReady) leave();
  }, [isReady]);

  return async () => {
    void attempt(`${screenName} | Error getting ad attribution data`, async () =>
      trackLogin(await getAttributionData()),
    );
    // The last person's logout has reset the flags, but the device's permissions are as they were.
    await checkPermissions();
    if (!(await initializeApp())) throw new Error('The stored login could not be loaded');
    setReady(true);
  };
}
