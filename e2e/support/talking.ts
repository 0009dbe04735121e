import { BOOKING_STATUS, BOOKING_TYPE } from '@/constants/enums';
import type { BookingType } from '@/features/calls/booking';
import type { App, OpenOptions } from './app';
import { answerCall, ringPriya, setRingTime, untilReachable } from './calling';
import { button } from './steps';
import { type Backend, expect, test as base } from './test';

interface TenMinutes extends OpenOptions {
  bookingType?: BookingType;
  /** Whether the call offers the switch to video. */
  canSwitch?: boolean;
}

interface Fixtures {
  /** Opens the customer's app, and Priya's, which it gives. The clocks of both can be put forward. */
  openBoth: (customer?: OpenOptions) => Promise<App>;
  /** And he calls her, with ten minutes to talk. */
  ringForTenMinutes: (call?: TenMinutes) => Promise<App>;
  /** And she has answered. */
  startTalking: (call?: TenMinutes) => Promise<App>;
}

/** For journeys in which the customer and Priya talk. */
export const test = base.extend<Fixtures>({
  openBoth: ({ app, backend, openAnother }, provide) =>
    provide(async (customer) => {
      setRingTime(backend);
      const [host] = await Promise.all([
        openAnother({ as: 'host', hasClock: true }),
        app.open({ as: 'customer', hasClock: true, ...customer }),
      ]);
      await untilReachable(backend, 'host', 'customer');
      return host;
    }),

  ringForTenMinutes: ({ app, backend, openBoth }, provide) =>
    provide(async ({ bookingType = BOOKING_TYPE.AUDIO, canSwitch = false, ...customer } = {}) => {
      backend.changeWorld({
        calls: { call_timer: 600, settings: { audio_to_video: { enable: canSwitch } } },
      });
      const host = await openBoth(customer);
      await ringPriya(app, backend, { bookingType });
      return host;
    }),

  startTalking: ({ app, backend, ringForTenMinutes }, provide) =>
    provide(async (call) => {
      const host = await ringForTenMinutes(call);
      await answerCall(host, app);
      await untilOngoing(backend);
      return host;
    }),
});

/** An app that dies earlier can't tell the server that the call runs. */
export const untilOngoing = (backend: Backend) =>
  expect.poll(() => backend.world.bookings).toMatchObject([{ status: BOOKING_STATUS.ONGOING }]);

/** What the call's timer shows. */
export async function secondsLeft({ page }: App): Promise<number> {
  const [minutes, seconds] = (await page.getByRole('timer').innerText()).split(':').map(Number);
  return minutes! * 60 + seconds!;
}

/** What is left of `seconds` after the little that a journey takes. */
export async function expectTimeLeft(sides: App[], seconds: number) {
  for (const side of sides) {
    const passed = async () => seconds - (await secondsLeft(side));
    await expect.poll(async () => Math.floor((await passed()) / 180)).toBe(0);
  }
}

export const IN_CALL = ['HomeScreen', 'ConnectingScreenTest'];
export const rechargeSheet = ({ page }: App) => page.getByTestId('in-call-recharge-bottom-sheet');
export const switchPanel = ({ page }: App) => page.getByRole('alertdialog');

/** On a busy machine the rising panel seems to stand still, and then takes its button from under the click. */
export async function choose(side: App, title: string) {
  await expect(switchPanel(side)).toHaveCSS('transform', 'matrix(1, 0, 0, 1, 0, 0)');
  await button(switchPanel(side), title).click();
}
