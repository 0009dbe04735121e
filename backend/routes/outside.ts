import { html } from 'hono/html';
import { answer, createRoutes } from '../http/context';

const ip = '203.0.113.7'; // from a range kept for examples

/** Stand-ins for other people's services, so that nothing leaves this machine. */
export const outside = createRoutes()
  .get('/outside/ip', (c) => answer(c, { ip }))
  .get('/outside/geo/json', (c) =>
    answer(c, { ip, city: 'Bengaluru', region: 'Karnataka', country: 'IN', timezone: 'Asia/Kolkata' }),
  )
  .get('/outside/page/:name', (c) =>
    c.html(html`<title>${c.req.param('name')}</title>This stands for the web page “${c.req.param('name')}”.`),
  );
