import { StackActions, useNavigation } from '@react-navigation/native';
import { STORAGE_KEYS } from '@/constants/storageKeys';
import type { Destination } from '@/core/navigation/routeTypes';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { saveData } from '@/core/storage/storage';

/** Replaces this step of the onboarding with another, which is also where the next start goes on. */
export function useGoToStep() {
  const navigation = useNavigation();
  const { setInitialRouteName } = useGlobalContext();

  return async function goToStep(...[route, params]: Destination) {
    await saveData(STORAGE_KEYS.INITIAL_ROUTE_NAME, route);
    setInitialRouteName(route);
    navigation.dispatch(StackActions.replace(route, params));
  };
}
