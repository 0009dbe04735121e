import type { NavigationAction, NavigationState, PartialState, Router } from '@react-navigation/native';
import { Redirect, type RouteName } from '@/constants/routes';

/**
 * What a route does to the stack while it is on it. The route table says which has which.
 * - "busy", a call, a checkout or the last steps of a payout: nobody else takes it off, and whatever comes from outside
 *   waits until it has gone.
 * - "ban": it also stays in front, and whatever comes from outside is dropped.
 */
export type Guard = 'busy' | 'ban';

export type GuardOf = (route: { name: string; params?: object }) => Guard | undefined;

type State = NavigationState;
type Route = State['routes'][number];
type Next = State | PartialState<State>;

const REMOVE = 'REMOVE';

/** Takes every route of that name off the stack. The others keep their keys, so no screen mounts anew. */
export const removeAction = (name: RouteName): NavigationAction => ({ type: REMOVE, payload: { name } });

const RENEW = 'RENEW';

/**
 * Leads back to that route, opened anew: it takes the place of the old one, of the sender and of all between them.
 * What covers the sender stays.
 */
export const renewAction = (name: RouteName): NavigationAction => ({ type: RENEW, payload: { name } });

/** By itself the stack would apply these to the route in front, whoever sends them. */
const ON_OWN_ROUTE = ['REPLACE', 'GO_BACK', 'POP', RENEW];

const targetOf = ({ payload }: NavigationAction) => (payload as { name?: string } | undefined)?.name;

const isAtSignIn = ({ routes }: Next) => routes.length === 1 && routes[0]?.name === Redirect.LOGIN_SCREEN;

const isSignOut = ({ type }: NavigationAction, next: Next) => type === 'RESET' && isAtSignIn(next);

/** An empty stack goes home. */
function keeping(state: State, isKept: (route: Route, index: number) => boolean): Next {
  const routes = state.routes.filter(isKept);
  return routes.length > 0
    ? { ...state, routes, index: routes.length - 1 }
    : { routes: [{ name: Redirect.HOME_SCREEN }] };
}

/**
 * The root stack's rules, for every way of navigating:
 * - `navigate` returns to a route that is on the stack, and so does `replace` by the home. Only `push` opens a second.
 * - A screen's `replace`, `goBack` and `renewAction` act on its own route, wherever that lies, and on nothing once it has
 *   gone.
 * - A screen that a sign-out has swept away changes nothing, whatever its late answer makes it send.
 * - An action that would break a guard changes nothing, unless it signs the person out.
 */
export function guardedRouter(guardOf: GuardOf) {
  // An unknown sender lies in a nested navigator; a known one that the stack lacks has gone.
  const knownKeys = new Set<string>();

  return <S extends State, A extends NavigationAction>(stack: Router<S, A>): Partial<Router<S, A>> => ({
    getStateForAction(state, action, options) {
      for (const { key } of state.routes) knownKeys.add(key);
      const own = state.routes.find(({ key }) => key === action.source);
      const hasGone = !own && knownKeys.has(action.source ?? '');
      if (hasGone && (ON_OWN_ROUTE.includes(action.type) || isAtSignIn(state))) return state;

      const next = intended(state, action, own, (changed) =>
        stack.getStateForAction(state, changed as A, options),
      );
      if (!next || isSignOut(action, next) || keepsGuards(state, next, action, guardOf))
        return next as S | null;

      // A screen that wanted to leave still may, even where it can't take the others along.
      const leaves =
        own &&
        ['REPLACE', 'RESET', RENEW].includes(action.type) &&
        !next.routes.some(({ key }) => key === own.key);
      return (leaves ? keeping(state, (route) => route !== own) : state) as S;
    },

    // Asked when a covered screen's own tabs change, and would drop all that lies above it.
    getStateForRouteFocus(state, key) {
      const next = stack.getStateForRouteFocus(state, key);
      return keepsGuards(state, next, { type: 'FOCUS' }, guardOf) ? next : state;
    },
  });
}

function renewed({ routes }: State, own: Route, name: string): Next {
  const end = routes.indexOf(own);
  const old = routes.findLastIndex((route, index) => route.name === name && index <= end);
  const next = [...routes.slice(0, old < 0 ? end : old), { name }, ...routes.slice(end + 1)];
  return { routes: next as PartialState<State>['routes'] };
}

function intended(
  state: State,
  action: NavigationAction,
  own: Route | undefined,
  apply: (action: NavigationAction) => Next | null,
): Next | null {
  if (action.type === 'NAVIGATE') return apply({ ...action, payload: { ...action.payload, pop: true } });
  if (action.type === REMOVE) return keeping(state, ({ name }) => name !== targetOf(action));
  if (action.type === RENEW) return own ? renewed(state, own, targetOf(action)!) : state;

  const home = state.routes.findIndex(({ name }) => name === Redirect.HOME_SCREEN);
  if (action.type === 'REPLACE' && targetOf(action) === Redirect.HOME_SCREEN && home >= 0) {
    const isCovered = own && own !== state.routes.at(-1);
    return keeping(state, (route, index) => index === home || (isCovered ? route !== own : index < home));
  }
  return apply(own && ON_OWN_ROUTE.includes(action.type) ? { ...action, target: state.key } : action);
}

function keepsGuards(state: State, next: Next, action: NavigationAction, guardOf: GuardOf): boolean {
  // The screen's own listener has let the press through.
  const isBackKey = action.type === 'GO_BACK' && !action.source;
  return state.routes.every((route) => {
    const guard = guardOf(route);
    if (!guard || route.key === action.source) return true;
    if (guard === 'ban') return next.routes.at(-1)?.key === route.key;
    // The very record: new parameters would be another booking or order.
    return next.routes.some((kept) => kept === route) || isBackKey || action.type === REMOVE;
  });
}
