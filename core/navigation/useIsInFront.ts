import { useNavigation } from '@react-navigation/native';
import { callLayer } from './callLayer';

/**
 * Gives the question to ask after an `await`: an answer that arrives when its screen is covered or gone navigates
 * nowhere and opens no sheet. Asking draws nothing again.
 */
export function useIsInFront(): () => boolean {
  const navigation = useNavigation();
  return () => navigation.isFocused() && !callLayer.getState().isUp;
}
