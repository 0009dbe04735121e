import { createMiddleware } from 'hono/factory';
import { BOOKING_STATUS } from '@/constants/enums';
import {
  answer,
  createRoutes,
  numbersIn,
  queryNumbers,
  readBody,
  refuse,
  signedIn,
  type Env,
} from '../http/context';
import {
  addAppointment,
  appointmentRecord,
  callIdOf,
  endAppointment,
  endOverdueAppointments,
  ongoingAppointmentOf,
  startAppointment,
  takesPartIn,
} from '../world/appointments';
import { byAvailability, isAvailable } from '../world/availability';
import { isBanned } from '../world/discipline';
import { hasPractice, therapistIdOf, therapistProfile, type Therapist } from '../world/therapists';
import type { Person, World } from '../world/types';

const { SCHEDULED, ONGOING } = BOOKING_STATUS;
const REPORTED: unknown[] = Object.values(BOOKING_STATUS).filter((status) => status !== SCHEDULED);

const upToDate = createMiddleware<Env>((c, next) => {
  endOverdueAppointments(c.var.world, c.var.sockets);
  return next();
});

export const appointments = createRoutes()
  .get('/therapists/v1/feed/', signedIn, upToDate, (c) => {
    const { world } = c.var;
    return answer(c, {
      results: therapistsFor(world, queryNumbers(c, 'preferred_languages')).map(therapistProfile),
      metadata: { is_dual_currency_enabled: world.exchangeRate.enable_dual_currency },
    });
  })
  .post('/appointments/', signedIn, upToDate, async (c) => {
    const { world, me } = c.var;
    const { therapist_profile_id: wanted, ...search } = await readBody(c);
    if (me.host) refuse(403, 'Only for customers');
    if (wanted !== null && typeof wanted !== 'number')
      refuse(400, 'therapist_profile_id must be a number or null');

    const canPay = ({ practice }: Therapist) => practice.coins <= me.wallet.balance;
    const excluded = numbersIn(search.exclude_therapists);
    const therapist = therapistsFor(world, numbersIn(search.preferred_languages))
      .filter((person) => isAvailable(person.host) && !isBanned(person))
      .find((free) =>
        wanted === null
          ? canPay(free) && !excluded.includes(therapistIdOf(free))
          : therapistIdOf(free) === wanted,
      );
    if (!therapist) return answer(c, { id: null, is_therapist_found: false, therapist_profile: null });
    if (!canPay(therapist)) refuse(400, 'Not enough coins for this session');

    const appointment = addAppointment(world, me, therapist);
    const send_back_params = { last_appointment: appointment.id };
    return answer(c, { ...appointmentRecord(world, appointment), send_back_params });
  })
  .get('/appointments/ongoing/', signedIn, upToDate, (c) => {
    const { world, me } = c.var;
    const ongoing = ongoingAppointmentOf(world, me);
    const data = ongoing ? appointmentRecord(world, ongoing) : null;
    return answer(c, { has_ongoing_appointment: data !== null, data });
  })
  .patch('/appointments/:id/', signedIn, async (c) => {
    const { world, sockets, me } = c.var;
    const appointment = ownAppointment(world, me, c.req.param('id'));
    const { external_call_id, status, ended_by } = await readBody(c);
    if (external_call_id !== callIdOf(appointment)) refuse(400, 'This is another appointment’s call');
    if (!REPORTED.includes(status)) refuse(400, 'There is no such status');

    // The first end that is reported stands: after a rejoin both sides may report one.
    const isOpen = appointment.status === SCHEDULED || appointment.status === ONGOING;
    if (status === ONGOING) {
      if (appointment.status === SCHEDULED) startAppointment(world, sockets, appointment);
    } else if (isOpen) {
      const ender = typeof ended_by === 'number' ? ended_by : null;
      endAppointment(world, sockets, appointment, Number(status), ender);
    }
    return answer(c, appointmentRecord(world, appointment));
  })
  .post('/appointments/:id/rejoin/', signedIn, upToDate, (c) => {
    const { status } = ownAppointment(c.var.world, c.var.me, c.req.param('id'));
    return answer(c, { allow_to_join: status === ONGOING });
  });

const therapistsFor = ({ people }: World, languageIds: number[]) =>
  people.filter(hasPractice).sort(byAvailability(languageIds));

function ownAppointment(world: World, me: Person, id: string) {
  const appointment = world.appointments.find((candidate) => String(candidate.id) === id);
  if (!appointment || !takesPartIn(me, appointment)) refuse(404, 'You have no such appointment');
  return appointment;
}
