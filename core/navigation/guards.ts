/**
 * What a route does to the stack while it is on it. The route table says which has which.
 * - "busy", a call, a checkout or the last steps of a payout: nobody else takes it off, and whatever comes from outside
 *   waits until it has gone.
 * - "ban": it also stays in front, and whatever comes from outside is dropped.
 */
export type Guard = 'busy' | 'ban';

export interface GuardedRoute {
  name: string;
  params?: object;
}

export type GuardOf = (route: GuardedRoute) => Guard | undefined;
