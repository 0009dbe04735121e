import { expect } from '@playwright/test';
import type { Backend } from '@/backend/createBackend';
import type { App, OpenOptions } from './app';
import { answerCall, ringPriya, untilReachable } from './calling';
import { button } from './steps';

interface Devices {
  app: App;
  backend: Backend;
  openAnother: (options: OpenOptions) => Promise<App>;
  /** Whether the call offers the switch to video. */
  canSwitch?: boolean;
  /** On top of the customer's session. */
  storage?: OpenOptions['storage'];
}

/** The customer's app rings Priya's, with ten minutes to talk. */
export async function ringForTenMinutes(
  { app, backend, openAnother, canSwitch = false, storage }: Devices,
  params = {},
): Promise<App> {
  backend.changeWorld({ calls: { call_timer: 600, settings: { audio_to_video: { enable: canSwitch } } } });
  const [host] = await Promise.all([openAnother({ as: 'host' }), app.open({ as: 'customer', storage })]);
  // Before the call, so that its timers can be moved.
  await Promise.all([app, host].map(({ page }) => page.clock.install()));
  await untilReachable(backend, 'host', 'customer');
  await ringPriya(app, backend, params);
  return host;
}

/** Answers with the host's app, once both are in the call. */
export async function startTalking(devices: Devices, params = {}): Promise<App> {
  const host = await ringForTenMinutes(devices, params);
  await answerCall(host, devices.app);
  return host;
}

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
