import { RATING_STATUS, TRIGGER_SOURCE } from '@/libs/app-rating/enums';
import { bookingOf } from '../calls/runningBookings';
import { answer, createRoutes, readBody, refuse, signedIn } from '../http/context';
import { takesPartIn } from '../world/appointments';
import type { Person, World } from '../world/types';

const STATUSES: unknown[] = Object.values(RATING_STATUS);
const SOURCES: unknown[] = Object.values(TRIGGER_SOURCE);

function requireStatus(status: unknown) {
  if (!STATUSES.includes(status)) refuse(400, 'status must be 1 or 2');
}

/** A dismissal may leave out the stars and the chips. */
function checkRating(world: World, me: Person, body: Record<string, unknown>) {
  const { user, rating, status, feedback_message_ids: ids = [], trigger_source } = body;
  if (user !== me.user_id) refuse(403, 'user must be your own user_id');
  requireStatus(status);
  if (!SOURCES.includes(trigger_source)) refuse(400, 'trigger_source must be 1, 2 or 3');
  const isStars = typeof rating === 'number' && rating >= 1 && rating <= 5;
  if (!isStars && (rating !== undefined || status === RATING_STATUS.SUBMITTED))
    refuse(400, 'rating must be 1 to 5');
  const offered = world.feedback.chips.filter((chip) => chip.rating === rating).map(({ id }) => id);
  if (!Array.isArray(ids) || !ids.every((id) => offered.includes(id)))
    refuse(400, 'feedback_message_ids must belong to the rating');
}

export const feedbacks = createRoutes()
  .get('/feedbacks/', signedIn, (c) => {
    const { chips, app_store_rating_threshold } = c.var.world.feedback;
    const wanted = chips.filter(({ type }) => String(type) === c.req.query('type'));
    return answer(c, { data: wanted, config: { app_store_rating_threshold } });
  })
  .post('/feedbacks/app-rating/', signedIn, async (c) => {
    const { world, me } = c.var;
    checkRating(world, me, await readBody(c));
    return answer(c, { message: world.feedback.message });
  })
  .post('/feedbacks/app-store-rating/', signedIn, async (c) => {
    requireStatus((await readBody(c)).status);
    return answer(c, { message: c.var.world.feedback.message });
  })
  .post('/bookings/feedback/', signedIn, async (c) => {
    const { world, me } = c.var;
    const { message, show_app_rating_modal } = world.feedback;
    const body = await readBody(c);
    checkRating(world, me, body);
    const session = world.appointments.find(({ id }) => id === body.booking);
    if (!session || !takesPartIn(me, session)) bookingOf(world, me, body.booking);
    return answer(c, { message, show_app_rating_modal, favourite_listener: null });
  });
