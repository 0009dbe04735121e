import type { Context } from 'hono';
import {
  answer,
  createRoutes,
  readBody,
  refuse,
  requireOther,
  signedIn,
  type SignedInEnv,
} from '../http/context';
import { pageOf } from '../http/pages';
import { setBlocked } from '../world/blocks';
import type { Person } from '../world/types';

const OTHER_REASON = 1;

const reasons = [
  { id: OTHER_REASON, title: 'Something else' },
  { id: 2, title: 'Abusive language' },
  { id: 3, title: 'Sexual or indecent behaviour' },
  { id: 4, title: 'Asked for money or personal details' },
  { id: 5, title: 'Stayed silent' },
];

const headings = {
  report: { title: 'What went wrong?', icon_name: 'Warning' },
  block: { title: 'Why block them?', icon_name: 'Prohibit' },
};

/** Checks a report or a block, and says whom it is about. */
async function readComplaint(c: Context<SignedInEnv>): Promise<Person> {
  const { accused_user, entity_type, entity_id, reason, other_reason } = await readBody(c);
  if (entity_type !== 'booking' && entity_type !== 'chat') refuse(400, 'Unknown entity type');
  if (entity_id == null) refuse(400, `Which ${entity_type} is this about?`);
  if (!reasons.some(({ id }) => id === reason)) refuse(400, 'Please choose a reason');
  if (reason === OTHER_REASON && !(typeof other_reason === 'string' && other_reason.trim()))
    refuse(400, 'Please describe the issue');
  return requireOther(c.var, accused_user);
}

export const blocks = createRoutes()
  .get('/reporting/reports/reasons/', signedIn, (c) => {
    const heading = c.req.query('action_type') === 'block' ? headings.block : headings.report;
    return answer(c, { ...heading, other_id: OTHER_REASON, reasons });
  })
  .post('/reporting/reports/', signedIn, async (c) => {
    await readComplaint(c);
    return answer(c, { message: 'Thank you. We will look into it.' });
  })
  .post('/reporting/blocked-users/', signedIn, async (c) => {
    const { world, me } = c.var;
    const other = await readComplaint(c);
    setBlocked(world, me, other, true);
    return answer(c, { message: `${other.name} has been blocked` });
  })
  .post('/reporting/blocked-users/unblock/', signedIn, async (c) => {
    const { world, me } = c.var;
    const other = requireOther(c.var, (await readBody(c)).accused_user_id);
    setBlocked(world, me, other, false);
    return answer(c, { message: `${other.name} has been unblocked` });
  })
  .get('/reporting/blocked-users/', signedIn, (c) => {
    const { world, me } = c.var;
    const rows = world.blocks
      .flatMap(({ by, of }) => (by === me.id ? world.people.filter(({ id }) => id === of) : []))
      .map(({ user_id, name, profile_pic }) => ({ id: user_id, name, thumb_url: profile_pic }));
    return answer(c, pageOf(c, rows));
  });
