import { Redirect } from '@/constants/routes';
import { OneScreenStack } from '@/ui/OneScreenStack';
import HomeScreen from './HomeScreen';

/** Its route has the same name as the tabs' own: by that name the back key knows that the home is in front. */
export function HomeNavigator() {
  return <OneScreenStack name={Redirect.HOME_SCREEN} component={HomeScreen} />;
}
