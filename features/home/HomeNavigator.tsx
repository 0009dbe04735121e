import { Redirect } from '@/constants/routes';
import { OneScreenStack } from '@/ui/OneScreenStack';
import HomeScreen from './HomeScreen';

/** Its route shares the frame's name: by that name the back key knows that it is at home. */
export function HomeNavigator() {
  return <OneScreenStack name={Redirect.HOME_SCREEN} component={HomeScreen} />;
}
