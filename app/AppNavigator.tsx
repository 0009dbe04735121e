import type { NavigationAction, NavigationState, Router } from '@react-navigation/native';
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { colors } from '@/constants/colors';
import { allowLinksTo } from '@/core/navigation/linkTargets';
import { globalValues } from '@/core/state/globalValues';
import { useDoubleBackPressExit } from '@/features/session/useDoubleBackPressExit';
import { useKeepScreenAwake } from '@/features/session/useKeepScreenAwake';
import { lazyScreen } from '@/ui/lazyScreen';
import { ScreenErrorBoundary } from '@/ui/ScreenErrorBoundary';
import { devOnly } from './devOnly';
import { routes, type Route } from './routes';

const allRoutes = Object.entries<Route>({ ...routes, ...devOnly?.routes });

allowLinksTo(allRoutes.filter(([, route]) => route.byLink).map(([name]) => name));

const Stack = createNativeStackNavigator();

// Made once: a component made while drawing would be a new screen every time.
const components = new Map(allRoutes.map(([name, { load }]) => [name, lazyScreen(load)]));
const screens = allRoutes.map(([name, { options }]) => (
  <Stack.Screen key={name} name={name} component={components.get(name)!} options={options} />
));

// The first screen's code comes while the splash still waits for the fonts.
globalValues.subscribe(({ initialRouteName }, before) => {
  if (initialRouteName && !before.initialRouteName) components.get(initialRouteName)?.preload();
});

const commonOptions: NativeStackNavigationOptions = {
  headerShown: false,
  animation: 'none',
  contentStyle: { backgroundColor: colors.base.black100 },
};

/** Makes every `navigate` return to a route that is on the stack already; only `push` opens a second one. */
function returnToOpenRoutes<State extends NavigationState, Action extends NavigationAction>(
  router: Router<State, Action>,
): Partial<Router<State, Action>> {
  return {
    getStateForAction(state, action, options) {
      const popping =
        action.type === 'NAVIGATE' ? { ...action, payload: { ...action.payload, pop: true } } : action;
      return router.getStateForAction(state, popping, options);
    },
  };
}

export function AppNavigator() {
  useDoubleBackPressExit();
  useKeepScreenAwake();

  return (
    <Stack.Navigator
      initialRouteName="SplashScreen"
      screenOptions={commonOptions}
      screenLayout={({ children }) => <ScreenErrorBoundary>{children}</ScreenErrorBoundary>}
      UNSTABLE_router={returnToOpenRoutes}
    >
      {screens}
    </Stack.Navigator>
  );
}
