import { useNavigation } from '@react-navigation/native';
import { callLayer } from './callLayer';

/**
 * Returns a function that tells, after an `await`, whether the screen is still in front. If it isn't, a late answer
 * navigates nowhere and opens no sheet. A paid step, which a sheet may cover meanwhile, asks `isOnStack` instead.
 */
export function useIsInFront(): () => boolean {
  const navigation = useNavigation();
  return () => navigation.isFocused() && !callLayer.getState().isUp;
}
