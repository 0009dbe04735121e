import { BOOKING_STATUS, BOOKING_TYPE } from '@/constants/enums';
import { answer, createRoutes, refuse, requireHost, signedIn } from '../http/context';
import { pageOf } from '../http/pages';
import { earningsOf, finishedSessionsOf, lengthOf, peopleInSession } from '../world/appointments';
import { blockedStatus } from '../world/blocks';
import { durationOf, peopleOf } from '../world/bookings';
import type { BookingRecord } from '../world/calls';
import { interests, pick } from '../world/catalogue';
import { isTherapist, languagesOf } from '../world/person';
import { therapistProfile } from '../world/therapists';
import type { Appointment } from '../world/therapy';
import { newestFirst } from '../world/times';
import type { Person, World } from '../world/types';
import { feedCard } from './feed';

const { FINISHED, DID_NOT_PICK } = BOOKING_STATUS;

export const history = createRoutes()
  .get('/customers/bookings/', signedIn, (c) => {
    const { world, me } = c.var;
    const calls = world.bookings
      .filter(({ customerId, status }) => customerId === me.id && status === FINISHED)
      .map((booking) => {
        const { host } = peopleOf(world, booking);
        const expert = { ...feedCard(host), user_id: host.user_id, avatar: avatarOf(host) };
        return { ...callRow(booking), is_blocked: blockedStatus(world, me, host), expert };
      });
    const sessions = finishedSessionsOf(world, me)
      .filter(({ customerId }) => customerId === me.id)
      .map((appointment) => {
        const { therapist } = peopleInSession(world, appointment);
        return {
          ...sessionRow(appointment),
          is_blocked: blockedStatus(world, me, therapist),
          therapist_profile: therapistProfile(therapist),
        };
      });
    return answer(c, pageOf(c, [...calls, ...sessions].sort(newestFirst('booked_at'))));
  })
  .get('/experts/bookings/past-sessions/', signedIn, (c) =>
    answer(c, pageOf(c, callLog(c.var.world, c.var.me, FINISHED))),
  )
  .get('/experts/bookings/missed-calls/', signedIn, (c) =>
    answer(c, pageOf(c, callLog(c.var.world, c.var.me, DID_NOT_PICK))),
  )
  .get('/experts/bookings/missed/count/', signedIn, (c) => {
    const since = Date.parse(c.req.query('last_missed_call') ?? '');
    if (Number.isNaN(since)) refuse(400, 'last_missed_call must be a time');
    const missed = callLog(c.var.world, c.var.me, DID_NOT_PICK);
    return answer(c, {
      missed_calls_count: missed.filter((row) => Date.parse(row.booked_at) > since).length,
    });
  })
  .get('/therapists/appointments/finished/', signedIn, (c) => {
    const { world, me } = c.var;
    if (!isTherapist(me)) refuse(403, 'Only for therapists');
    const rows = finishedSessionsOf(world, me)
      .map((appointment) => ({ appointment, ...sessionRow(appointment) }))
      .sort(newestFirst('booked_at'))
      .map(({ appointment, id, booking_date, booked_at, duration }) => ({
        id,
        booking_id: id + 100_000, // never equal, so that mixing the two up shows
        appointment_date: booking_date,
        starts_at: booked_at,
        duration,
        money_earned: earningsOf(appointment),
        customer_profile: customerRecord(world, me, peopleInSession(world, appointment).customer),
      }));
    return answer(c, pageOf(c, rows));
  });

function callLog(world: World, me: Person, wanted: number) {
  const { id } = requireHost(me);
  return world.bookings
    .filter(({ hostId, status }) => hostId === id && status === wanted)
    .map((booking) => ({
      ...callRow(booking),
      money_earned: booking.earnings,
      customer: customerRecord(world, me, peopleOf(world, booking).customer),
    }))
    .sort(newestFirst('booked_at'));
}

const row = (id: number, booked_at: string) => ({
  id,
  session_id: `session-${id}`,
  booked_at,
  booking_date: booked_at.slice(0, 10),
});

const callRow = (booking: BookingRecord) => ({
  ...row(booking.id, booking.booked_at),
  type: booking.type === BOOKING_TYPE.VIDEO ? 'Video' : 'Audio',
  duration: durationOf(booking),
  is_therapy_session: false,
});

const sessionRow = (session: Appointment) => ({
  ...row(session.id, session.created_on),
  type: 'Video',
  duration: lengthOf(session),
  is_therapy_session: true,
});

const avatarOf = ({ avatar_id, profile_pic, name, gender }: Person) =>
  profile_pic && { id: avatar_id, image: profile_pic, thumb_url: profile_pic, name, gender };

const customerRecord = (world: World, me: Person, customer: Person) => ({
  id: customer.id,
  user_id: customer.user_id,
  name: customer.name,
  avatar: avatarOf(customer),
  is_chat_enabled: customer.startUp.is_chat_enabled,
  is_blocked: blockedStatus(world, me, customer),
  preferred_languages: languagesOf(customer),
  interests: pick(interests, customer.interestIds),
  about_me: customer.description ?? '',
});
