import { answer, createRoutes, readBody, refuse, signedIn } from '../http/context';
import { pageOf } from '../http/pages';
import { acknowledgeWarning } from '../world/discipline';

const DESCRIBED_REASON = 1;

const deletionInfo = {
  reasons: [
    { id: 2, title: 'Too expensive' },
    { id: 3, title: 'Privacy concerns' },
    { id: 4, title: 'A bad experience' },
    { id: 5, title: 'I no longer need it' },
    { id: DESCRIBED_REASON, title: 'Something else' },
  ],
  account_deletion_terms: [
    'Your profile, your sessions and your chats will be deleted for good.',
    'Whatever is left in your wallet will be lost.',
    'You will be signed out on all your devices.',
    'Records of payments are kept for as long as the law requires.',
  ],
};

export const account = createRoutes()
  .get('/reporting/disciplinary-action/', signedIn, (c) => {
    const actions = c.var.me.disciplinaryActions;
    const metadata = {
      image: '/pictures/warning.svg',
      title: `You have ${actions.length} ${actions.length === 1 ? 'warning' : 'warnings'}`,
      description: 'Please keep to our community guidelines. Repeated violations lead to a ban.',
      warning_count: actions.length,
    };
    return answer(c, { ...pageOf(c, actions), metadata });
  })
  .patch('/reporting/disciplinary-action/:id/', signedIn, async (c) => {
    const { me } = c.var;
    const { is_viewed } = await readBody(c);
    if (!me.disciplinaryActions.some(({ id }) => id === Number(c.req.param('id'))))
      refuse(404, 'No such warning');
    if (typeof is_viewed !== 'string' || Number.isNaN(Date.parse(is_viewed)))
      refuse(400, 'When was it viewed?');
    acknowledgeWarning(me);
    return answer(c, { is_viewed });
  })
  .get('/users/account/delete-info/', signedIn, (c) => answer(c, deletionInfo))
  .delete('/users/account/delete/', signedIn, async (c) => {
    const { world, me } = c.var;
    const { reasons, description } = await readBody(c);
    const isKnown = (reason: unknown) => deletionInfo.reasons.some(({ id }) => id === reason);
    if (!Array.isArray(reasons) || reasons.length === 0 || !reasons.every(isKnown))
      refuse(400, 'Please choose a reason');
    if (reasons.includes(DESCRIBED_REASON) && !description) refuse(400, 'Please give a description');
    // It is a request, which nobody here carries out: the person can sign in again.
    world.signIns = world.signIns.filter(({ personId }) => personId !== me.id);
    return answer(c, { message: 'Your account will be deleted' });
  });
