import { BOOKING_ENDED_BY, BOOKING_STATUS } from '@/constants/enums';
import type { Sockets } from '../sockets';
import { personWith } from './person';
import { therapistProfile, type Therapist } from './therapists';
import type { Appointment } from './therapy';
import { lengthText } from './times';
import type { Person, World } from './types';

/** A therapist's share of a coin, in rupees. */
const THERAPIST_SHARE = 0.8;

/** Far from the bookings' ids: the lists of past sessions hold both. */
const FIRST_ID = 70_001;

export function addAppointment(
  world: World,
  customer: Person,
  therapist: Therapist,
  differences: Partial<Appointment> = {},
): Appointment {
  const appointment = {
    id: FIRST_ID + world.appointments.length,
    customerId: customer.id,
    therapistId: therapist.id,
    status: BOOKING_STATUS.SCHEDULED,
    ended_by: null,
    created_on: new Date().toISOString(),
    ended_on: null,
    duration: therapist.practice.minutes,
    coins: therapist.practice.coins,
    ...differences,
  };
  world.appointments.push(appointment);
  return appointment;
}

export const takesPartIn = ({ id }: Person, { customerId, therapistId }: Appointment) =>
  id === customerId || id === therapistId;

export const finishedSessionsOf = ({ appointments }: World, person: Person) =>
  appointments.filter(
    (session) => session.status === BOOKING_STATUS.FINISHED && takesPartIn(person, session),
  );

/** What the therapist earns, in rupees. */
export const earningsOf = ({ coins }: Appointment) => Math.round(coins * THERAPIST_SHARE);

export const lengthOf = ({ created_on, ended_on, duration }: Appointment) =>
  lengthText(ended_on ? (Date.parse(ended_on) - Date.parse(created_on)) / 1000 : duration * 60);

export function peopleInSession(world: World, { customerId, therapistId }: Appointment) {
  return { customer: personWith(world, customerId)!, therapist: personWith(world, therapistId) as Therapist };
}

const isOngoing = ({ status }: Appointment) => status === BOOKING_STATUS.ONGOING;
const endOf = ({ created_on, duration }: Appointment) => new Date(Date.parse(created_on) + duration * 60_000);

export const ongoingAppointmentOf = (world: World, person: Person) =>
  world.appointments.find((appointment) => isOngoing(appointment) && takesPartIn(person, appointment));

/** The customer pays, and the therapist earns and is busy. A session that the customer still had ends. */
export function startAppointment(world: World, sockets: Sockets, appointment: Appointment) {
  const { customer, therapist } = peopleInSession(world, appointment);
  const earlier = ongoingAppointmentOf(world, customer);
  if (earlier) endAppointment(world, sockets, earlier, BOOKING_STATUS.FINISHED, BOOKING_ENDED_BY.CUSTOMER);

  appointment.status = BOOKING_STATUS.ONGOING;
  customer.wallet.balance = Math.max(customer.wallet.balance - appointment.coins, 0);
  therapist.host.balance += earningsOf(appointment);
  const busy_till = endOf(appointment).toISOString();
  sockets.announcing(therapist, () => Object.assign(therapist.host, { is_busy: true, busy_till }));
}

export function endAppointment(
  world: World,
  sockets: Sockets,
  appointment: Appointment,
  status: number,
  ended_by: number | null,
) {
  const { therapist } = peopleInSession(world, appointment);
  if (isOngoing(appointment))
    sockets.announcing(therapist, () => Object.assign(therapist.host, { is_busy: false, busy_till: null }));
  const ended_on = new Date(Math.min(Date.now(), endOf(appointment).getTime())).toISOString();
  Object.assign(appointment, { status, ended_by, ended_on });
}

/** When both sides have dropped out, nobody reports the end. */
export function endOverdueAppointments(world: World, sockets: Sockets) {
  for (const appointment of world.appointments) {
    if (isOngoing(appointment) && endOf(appointment) <= new Date())
      endAppointment(world, sockets, appointment, BOOKING_STATUS.FINISHED, BOOKING_ENDED_BY.SYSTEM);
  }
}

export const callIdOf = ({ id }: Appointment) => `appointment-${id}`;

/** The appointment as the app receives it. */
export function appointmentRecord(world: World, appointment: Appointment) {
  const { id, status, ended_by, created_on, duration } = appointment;
  const { auto_cancel_timeout_ms, incoming_call_timeout_ms, settings } = world.calls;
  const { customer, therapist } = peopleInSession(world, appointment);
  return {
    id,
    external_call_id: callIdOf(appointment),
    session_id: `session-${id}`,
    status,
    ended_by,
    created_on,
    duration,
    call_timer: duration * 60,
    is_therapist_found: true,
    therapist_profile: therapistProfile(therapist),
    customer_profile: { name: customer.name, profile_pic: customer.profile_pic },
    auto_cancel_timeout_ms,
    incoming_call_timeout_ms,
    settings: {
      inactivity_timeout_seconds: 900,
      participant_rejoin_waiting_timeout_ms: settings.participant_rejoin_waiting_timeout_ms,
      participant_offline_waiting_timeout_ms: settings.participant_offline_waiting_timeout_ms,
      therapist: settings.therapist,
      reconnection_config: settings.reconnection_config,
    },
  };
}
