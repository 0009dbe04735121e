import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import type { RouteName } from '@/constants/routes';

/** Links can open most routes, so a screen treats its parameters as a stranger's input. */
export type RouteParams = Record<string, unknown>;

export type RootStackParams = Record<RouteName, RouteParams | undefined>;

export type ScreenProps<Name extends RouteName = RouteName> = NativeStackScreenProps<RootStackParams, Name>;

declare global {
  namespace ReactNavigation {
    // Types `useNavigation()`.
    interface RootParamList extends RootStackParams {}
  }
}
