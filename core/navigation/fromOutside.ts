import { attempt } from '../errors';
import { watchPerson } from '../state/person';
import { callLayer } from './callLayer';
import type { GuardOf } from './guards';
import { isInsideLogin, navigationRef, rootRoutes } from './navigationService';

let guardOf: GuardOf = () => undefined;
let waiting: (() => void) | undefined;

/** The route table lives in app/ and hands its guards down at the start. */
export function guardStackBy(guards: GuardOf): void {
  guardOf = guards;
}

/**
 * The one way in for links, tapped notifications and deferred routing. While a call or a checkout runs, the latest of
 * them waits until it has gone; a ban or a sign-out drops it.
 */
export function routeFromOutside(go: () => void): void {
  const isSamePerson = watchPerson();
  waiting = () => isSamePerson() && go();
  review();
}

function review() {
  const go = waiting;
  if (!go) return;
  const guards = rootRoutes().map((route) => guardOf(route));
  const isShutOut = guards.includes('ban') || isInsideLogin();
  if (!isShutOut && (guards.includes('busy') || callLayer.getState().isUp)) return;
  waiting = undefined;
  if (!isShutOut) void attempt('Error in the deferred routing:', go);
}

navigationRef.addListener('state', review);
callLayer.subscribe(review);
