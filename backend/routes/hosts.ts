import { answer, createRoutes, readBody, refuse, requireHost, requireOwn, signedIn } from '../http/context';
import { announcements } from '../world/notices';
import { todaysActivity } from '../world/passbook';
import { isTherapist } from '../world/person';
import type { HostPerson, World } from '../world/types';

export const hosts = createRoutes()
  .get('/mivo/experts/:id/', signedIn, (c) => {
    requireOwn(c.var.me, c.req.param('id'));
    return answer(c, hostRecord(c.var.world, requireHost(c.var.me)));
  })
  .get('/therapists/me/', signedIn, (c) => {
    if (!isTherapist(c.var.me)) refuse(403, 'Only for therapists');
    return answer(c, hostRecord(c.var.world, requireHost(c.var.me)));
  })
  .patch('/experts/sessions/:id/', signedIn, async (c) => {
    const { me, sockets } = c.var;
    const { is_available } = await readBody(c);
    const session = Object.values(requireHost(me).host.sessions).find(
      ({ id }) => String(id) === c.req.param('id'),
    );
    if (!session) refuse(404, 'You have no such session');
    if (typeof is_available !== 'boolean') refuse(400, 'is_available must be true or false');
    sockets.announcing(me, () => (session.is_available = is_available));
    return answer(c, session);
  })
  .get('/experts/announcements/v2/', signedIn, (c) => answer(c, c.var.me.host ? announcements : []));

function hostRecord(world: World, me: HostPerson) {
  const { id, name, profile_pic } = me;
  const { sessions, balance, ratings, tier, is_busy } = me.host;
  const past_activity = [todaysActivity(world, me)];
  return { id, name, profile_pic, sessions, balance, ratings, tier, past_activity, is_busy };
}
