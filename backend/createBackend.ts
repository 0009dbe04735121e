import { once } from 'node:events';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { getRequestListener } from '@hono/node-server';
import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';
import { cors } from 'hono/cors';
import { HTTPException } from 'hono/http-exception';
import { createCallHub } from './calls/hub';
import { closeDesertedCalls } from './calls/runningBookings';
import { createChatHub } from './chat/hub';
import { createControls } from './controls/createControls';
import { controlsOverHttp } from './controls/overHttp';
import { createTraffic } from './controls/traffic';
import type { Env } from './http/context';
import { routeUpgrades } from './http/upgrades';
import { pictures } from './pictures';
import { routes } from './routes';
import { createSockets } from './sockets';
import { createWorld, type WorldOptions } from './world/createWorld';

interface BackendOptions extends WorldOptions {
  /** A free one by default. */
  port?: number;
  hostname?: string;
  /** The folder of an exported web app, to serve from the same address. */
  webDir?: string;
}

export type Backend = Awaited<ReturnType<typeof createBackend>>;

export async function createBackend(options: BackendOptions = {}) {
  const { port = 0, hostname = '127.0.0.1', webDir } = options;
  const world = createWorld(options);
  const sockets = createSockets(world);
  const chatHub = createChatHub(world);
  const callHub = createCallHub(world);
  closeDesertedCalls({ world, sockets, callHub });
  const traffic = createTraffic();
  const controls = createControls({ world, sockets, chatHub, callHub }, traffic, options);

  const app = new Hono<Env>();
  app.route('/__control', controlsOverHttp(controls)); // before `cors`: not for web pages
  app.use(cors({ maxAge: 600 }));
  app.route('/pictures', pictures);
  if (webDir) app.get('*', serveStatic({ root: webDir }));
  app.use(traffic.middleware);
  app.use(async (c, next) => {
    await next();
    if (!world.settings.tellsTime) c.header('Date', '');
  });
  app.use((c, next) => {
    c.set('world', world);
    c.set('sockets', sockets);
    c.set('chatHub', chatHub);
    c.set('callHub', callHub);
    return next();
  });
  for (const family of routes) app.route('/', family);
  app.notFound((c) => c.json({ message: `Nothing answers ${c.req.method} ${c.req.path}` }, 404));
  app.onError((error, c) => {
    if (error instanceof HTTPException) return c.json({ message: error.message }, error.status);
    console.error(error);
    return c.json({ message: 'The local back end has a bug' }, 500);
  });

  const server = createServer(getRequestListener(app.fetch, { overrideGlobalObjects: false }));
  server.on(
    'upgrade',
    routeUpgrades({
      '/ws/expert_availability': (upgrade) => sockets.admit(upgrade),
      '/ws/chat': (upgrade) => chatHub.admit(upgrade),
      '/ws/calls': (upgrade) => callHub.admit(upgrade),
    }),
  );
  await once(server.listen(port, hostname), 'listening');

  return {
    ...controls,
    world,
    /** Without a final slash. */
    url: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
    close: async () => {
      server.close();
      controls.dropSockets();
      callHub.reset();
      server.closeAllConnections();
      await once(server, 'close');
    },
  };
}
