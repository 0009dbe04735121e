import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { colors } from '@/constants/colors';
import { Redirect } from '@/constants/routes';
import { afterFirstScreen } from '@/core/firstScreen';
import { guardStackBy } from '@/core/navigation/fromOutside';
import { guardedRouter } from '@/core/navigation/guardedRouter';
import { allowLinksTo } from '@/core/navigation/linkTargets';
import { globalValues } from '@/core/state/globalValues';
import { useKeepScreenAwake } from '@/features/session/useKeepScreenAwake';
import { loadKeyboardKit } from '@/platform/views/KeyboardKit';
import { lazyScreen } from '@/ui/lazyScreen';
import { ScreenCapturePrevent } from '@/ui/ScreenCapturePrevent';
import { ScreenFrame } from '@/ui/ScreenFrame';
import { devOnly } from './devOnly';
import { guardOf, routes, type Route } from './routes';

const allRoutes = Object.entries<Route>({ ...routes, ...devOnly?.routes });

allowLinksTo(allRoutes.filter(([, route]) => route.byLink).map(([name]) => name));
guardStackBy(guardOf);

const privateRoutes = new Set(allRoutes.filter(([, route]) => route.isPrivate).map(([name]) => name));

const Stack = createNativeStackNavigator();

// Made once: a component made while drawing would be a new screen every time.
const components = new Map(allRoutes.map(([name, { load }]) => [name, lazyScreen(load)]));
const screens = allRoutes.map(([name, { options }]) => (
  <Stack.Screen key={name} name={name} component={components.get(name)!} options={options} />
));

globalValues.subscribe(({ initialRouteName }, before) => {
  if (!initialRouteName || before.initialRouteName) return;
  // The first screen's code comes while the splash still waits for the fonts.
  components.get(initialRouteName)?.preload();
  // Neither the home nor the intro has a field, and both lead to one at the first tap.
  if (initialRouteName === Redirect.HOME_SCREEN) afterFirstScreen(loadKeyboardKit);
  else if (initialRouteName === Redirect.INTRO_APP_SLIDER) setTimeout(loadKeyboardKit);
  else loadKeyboardKit();
});

const commonOptions: NativeStackNavigationOptions = {
  headerShown: false,
  animation: 'none',
  contentStyle: { backgroundColor: colors.base.black100 },
};

const guardedOptions = { ...commonOptions, gestureEnabled: false };

const router = guardedRouter(guardOf);

export function AppNavigator() {
  useKeepScreenAwake();

  return (
    <Stack.Navigator
      initialRouteName="SplashScreen"
      screenOptions={({ route }) => (guardOf(route) ? guardedOptions : commonOptions)}
      screenLayout={({ route, children }) => (
        <ScreenFrame>
          {privateRoutes.has(route.name) ? <ScreenCapturePrevent>{children}</ScreenCapturePrevent> : children}
        </ScreenFrame>
      )}
      UNSTABLE_router={router}
    >
      {screens}
    </Stack.Navigator>
  );
}
