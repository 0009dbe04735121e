import { Hono, type Context } from 'hono';
import { createMiddleware } from 'hono/factory';
import { HTTPException } from 'hono/http-exception';
import type { ContentfulStatusCode } from 'hono/utils/http-status';
import type { CallHub } from '../calls/hub';
import type { ChatHub } from '../chat/hub';
import type { Sockets } from '../sockets';
import { isHost, personWith, personWithStreamId } from '../world/person';
import { bearerToken, findSignIn } from '../world/tokens';
import type { HostPerson, Person, SignIn, World } from '../world/types';
import { withAddresses } from './addresses';

export interface Env {
  Variables: { world: World; sockets: Sockets; chatHub: ChatHub; callHub: CallHub };
}

export const createRoutes = () => new Hono<Env>();

/** Ends the request with this status and `{ message }`. */
export function refuse(status: ContentfulStatusCode, message: string): never {
  throw new HTTPException(status, { message });
}

/** What a route behind `signedIn` is given. */
export type SignedInEnv = Env & { Variables: { me: Person; signIn: SignIn } };

/** Lets only a living access token through, and sets `c.var.me`. */
export const signedIn = createMiddleware<SignedInEnv>((c, next) => {
  const { world } = c.var;
  const signIn = findSignIn(world, 'access', bearerToken(c.req.header('JWT-AUTHORIZATION')));
  const me = personWith(world, signIn?.personId);
  if (!signIn || !me) refuse(401, 'Token is invalid or expired');
  c.set('signIn', signIn);
  c.set('me', me);
  return next();
});

export function requireOwn(me: Person, id: unknown) {
  if (String(id) !== String(me.id)) refuse(403, 'This belongs to somebody else');
}

/** Whom a request is about, by their account. */
export function requireOther({ world, me }: SignedInEnv['Variables'], userId: unknown): Person {
  const other = personWithStreamId(world, userId);
  return !other || other === me ? refuse(404, 'No such person') : other;
}

export const requireHost = (me: Person): HostPerson => (isHost(me) ? me : refuse(403, 'Only for hosts'));

export async function readBody(c: Context): Promise<Record<string, unknown>> {
  const body: unknown = await c.req.json().catch(() => null);
  if (typeof body !== 'object' || body === null) refuse(400, 'The body must be a JSON object');
  return body as Record<string, unknown>;
}

export const numbersIn = (list: unknown) => (Array.isArray(list) ? list.map(Number) : []);

export const queryNumbers = (c: Context, name: string) => (c.req.queries(name) ?? []).map(Number);

/** Answers with JSON, in which our own paths have become addresses on the host that was asked. */
export const answer = (c: Context, body: object) => c.json(withAddresses(body, new URL(c.req.url).origin));
