import { randomUUID } from 'node:crypto';
import type { Person, SignIn, World } from './types';

const REFRESH_LIFE_MS = 30 * 24 * 3_600_000;

type Kind = 'access' | 'refresh';

export function signIn(world: World, person: Person) {
  const fresh: SignIn = { personId: person.id, access: new Map(), refresh: new Map() };
  world.signIns.push(fresh);
  return issueTokens(world, fresh);
}

/** Earlier access tokens live on until they expire. */
function issueTokens({ settings }: World, owner: SignIn) {
  const pair = { access: `access-${randomUUID()}`, refresh: `refresh-${randomUUID()}` };
  owner.access.set(pair.access, Date.now() + settings.accessLifeMs);
  owner.refresh.set(pair.refresh, Date.now() + REFRESH_LIFE_MS);
  return pair;
}

/** Takes each refresh token once, as strict servers do. Whoever comes with a used one gets nothing. */
export function renewTokens(world: World, refresh: string) {
  const owner = findSignIn(world, 'refresh', refresh);
  owner?.refresh.delete(refresh);
  return owner && issueTokens(world, owner);
}

export const findSignIn = (world: World, kind: Kind, token = '') =>
  world.signIns.find((candidate) => (candidate[kind].get(token) ?? 0) > Date.now());

export const bearerToken = (header: string | undefined) => header?.match(/^Bearer (\S+)$/)?.[1];
