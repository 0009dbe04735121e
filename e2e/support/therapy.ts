import { expect } from '@playwright/test';
import type { Backend } from '@/backend/createBackend';
import { callIdOf } from '@/backend/world/appointments';
import { minutesFromNow } from '@/backend/world/times';
import { BOOKING_STATUS } from '@/constants/enums';
import type { App, OpenOptions } from './app';
import { answerCall, untilReachable } from './calling';
import { button, tapUntilHeard } from './steps';
import { test as base } from './test';

const { ONGOING } = BOOKING_STATUS;
export const therapistTab = ({ page }: App) => page.getByRole('tab', { name: 'Therapists' });

export const cardOf = ({ page }: App, name: string) => page.getByRole('group', { name, exact: true });

export const tapStart = (app: App, name = 'Dr Sharma') =>
  tapUntilHeard(app, button(cardOf(app, name), 'Start Session'), 'tap_initiate_session');

export async function openTherapists(app: App, options?: OpenOptions) {
  await app.open({ as: 'inTherapy', ...options });
  await therapistTab(app).click();
  await expect(cardOf(app, 'Dr Sharma')).toBeVisible();
}

interface Fixtures {
  /** Opens the customer's therapists, and the app of Dr Sharma, which it gives. The clocks of both can be put forward. */
  openBoth: (customer?: OpenOptions) => Promise<App>;
}

/** For journeys in which the two have a session. */
export const test = base.extend<Fixtures>({
  openBoth: ({ app, openAnother }, provide) =>
    provide(async (customer) => {
      const [therapist] = await Promise.all([
        openAnother({ as: 'therapist', hasClock: true }),
        openTherapists(app, { hasClock: true, ...customer }),
      ]);
      return therapist;
    }),
});

/** The bodies of the appointments that were asked for, oldest first. */
export const creations = (backend: Backend) =>
  backend.requests('POST /appointments/').map(({ body }) => body);

/** The bodies of their updates, oldest first. */
export const updates = (backend: Backend) =>
  backend.requests('PATCH /appointments/*/').map(({ body }) => body);

/** Whoever loses the connection from now on. */
export const giveUpAfterASecond = (backend: Backend) =>
  backend.changeWorld({ calls: { settings: { participant_offline_waiting_timeout_ms: 1000 } } });

/** The customer's feed is open, and `ring` calls Dr Sharma. */
export async function startSession(
  customer: App,
  therapist: App,
  backend: Backend,
  ring: (customer: App) => Promise<void> = tapStart,
  id = 70001,
) {
  await untilReachable(backend, 'therapist');
  await ring(customer);
  await answerCall(therapist, customer);
  // The server hears of it first, and then the call. A therapist whose call doesn't say so is let go.
  await expect
    .poll(() => backend.calls().find((call) => call.id === callIdOf(backend.appointment(id)!))?.custom)
    .toMatchObject({ bookingDetails: { status: ONGOING } });
}

/** A session of 30 minutes with Dr Sharma that began 20 minutes ago, and that both have dropped out of. */
export function interruptSession(backend: Backend) {
  const appointment = backend.addAppointment('inTherapy', 'therapist', {
    status: ONGOING,
    created_on: minutesFromNow(-20),
  });
  const external_call_id = callIdOf(appointment);
  backend.addCall('inTherapy', 'therapist', external_call_id, { timer: 1800, isTherapistCall: true });
  return { appointment, external_call_id };
}
