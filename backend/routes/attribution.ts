import { answer, createRoutes, readBody, refuse } from '../http/context';

// Open to all: an install is reported before anybody has signed in.
export const attribution = createRoutes().post(
  '/ads-attribution/v2/:report{track-(?:install|login)}/',
  async (c) => {
    const expected = c.req.param('report') === 'track-install' ? 'INSTALL' : 'LOGIN';
    if ((await readBody(c)).event_name !== expected) refuse(400, `event_name must be ${expected}`);
    return answer(c, { message: 'Tracked' });
  },
);
