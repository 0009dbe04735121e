import { attempt } from '../errors';
import { watchPerson } from '../state/person';
import { callLayer } from './callLayer';
import type { Guard, GuardOf } from './guardedRouter';
import { isInsideLogin, navigationRef, rootRoutes } from './navigationService';

let guardOf: GuardOf = () => undefined;
let waitingOrder: (() => void) | undefined;
let waitingLink: (() => void) | undefined;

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
  waitingLink = () => isSamePerson() && go();
  review();
}

/**
 * For what the server orders: a ban, a notice or a logout. It waits likewise: beneath a ban, a paid call could not be
 * hung up, and after a logout no payment could be checked. It goes in place of a waiting link. Returns the function that
 * calls it off.
 */
export function routeByOrder(go: () => void): () => void {
  waitingOrder = go;
  review();
  return () => {
    if (waitingOrder === go) waitingOrder = undefined;
  };
}

const has = (guard: Guard) => rootRoutes().some((route) => guardOf(route) === guard);

function review() {
  if (!waitingOrder && !waitingLink) return;
  if (isInsideLogin()) waitingOrder = waitingLink = undefined;
  if (has('ban')) waitingLink = undefined;
  if (has('busy') || callLayer.getState().isUp) return;

  // A link that went too would close a notice unread, or lie in wait beneath a ban.
  const go = waitingOrder ?? waitingLink;
  waitingOrder = waitingLink = undefined;
  if (go) void attempt('Error in the deferred routing:', go);
}

navigationRef.addListener('state', review);
callLayer.subscribe(review);
