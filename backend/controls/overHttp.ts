import { Hono, type Context } from 'hono';
import { refuse } from '../http/context';
import type { Controls } from './createControls';
import type { NodeEnv } from './traffic';

/** POST /<name of a control>, with its arguments as a JSON list. */
export const controlsOverHttp = (controls: Controls) =>
  new Hono<NodeEnv>().all('/:name', async (c) => {
    if (!isFromThisMachine(c)) refuse(403, 'The controls answer only programs on this machine');
    if (c.req.method !== 'POST') refuse(405, 'The controls take POST');
    const name = c.req.param('name');
    if (!Object.hasOwn(controls, name)) refuse(404, `The controls are: ${Object.keys(controls).join(', ')}`);

    const control = controls[name as keyof Controls] as (...args: unknown[]) => unknown;
    try {
      const args: unknown = JSON.parse((await c.req.text()) || '[]');
      if (!Array.isArray(args)) throw new Error('The body must be a JSON list of arguments');
      return c.json(control(...args) ?? null);
    } catch (error) {
      return refuse(400, (error as Error).message);
    }
  });

/** A web page in a browser on this machine has a loopback address too, but its POSTs name their origin. */
function isFromThisMachine(c: Context<NodeEnv>) {
  const isLoopback = /^(::1$|(::ffff:)?127\.)/.test(c.env.incoming.socket.remoteAddress ?? '');
  return isLoopback && !['Origin', 'Forwarded', 'X-Forwarded-For'].some((name) => c.req.header(name));
}
