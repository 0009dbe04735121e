import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { RouteName, TabName } from '@/constants/routes';

/**
 * Each route's parameters, or `undefined` for none. The feature that owns a route adds it here from its `routes.ts`,
 * so every sender is checked without importing that feature.
 */
export interface RouteParams {}

export type RootStackParams = { [Name in RouteName]: RouteParams[Name] };

/** A route or tab with the parameters that it takes, as the arguments of a function. */
export type Destination<Names extends RouteName | TabName = RouteName> = {
  [Name in Names]: undefined extends RouteParams[Name]
    ? [name: Name, params?: RouteParams[Name]]
    : [name: Name, params: RouteParams[Name]];
}[Names];

/** Its `replace` and `goBack` act on the screen's own route, wherever that lies (guardedRouter.ts). */
export type ScreenNavigation<Name extends RouteName = RouteName> = NativeStackNavigationProp<
  RootStackParams,
  Name
>;

export interface ScreenProps<Name extends RouteName> {
  navigation: ScreenNavigation<Name>;
  route: { key: string; params: RouteParams[Name] };
}

/** A link leaves out most parameters (linkTargets.ts), so the route table accepts no other props for what it can open. */
export interface LinkedScreenProps<Name extends RouteName> {
  navigation: ScreenNavigation<Name>;
  route: { key: string; params?: Partial<NonNullable<RouteParams[Name]>> };
}

declare global {
  namespace ReactNavigation {
    // Types `useNavigation()`.
    interface RootParamList extends RootStackParams {}
  }
}
