import { expect, type Page } from '@playwright/test';
import type { Who } from '@/backend/world/cast';
import type { Backend } from '@/backend/createBackend';
import { BOOKING_SOURCE, BOOKING_TYPE } from '@/constants/enums';
import { inWords } from '@/features/calls/dev/inWords';
import type { App } from './app';
import { button, tapUntilHeard, untilSheetIsUp } from './steps';

/** A page's video client connects a moment after its first screen. */
export const untilReachable = (backend: Backend, ...people: Who[]) =>
  expect.poll(() => people.filter((who) => !backend.isReachable(who))).toEqual([]);

/** What the server has heard of its bookings, oldest first: "ONGOING", "REJECTED by HOST". */
export const bookingUpdates = (backend: Backend) =>
  backend.requests('PATCH /bookings/bookings/*/').map(({ body }: any) => inWords(body.status, body.ended_by));

/** The same, without the heartbeats. */
export const bookingEnds = (backend: Backend) =>
  bookingUpdates(backend).filter((update) => update !== 'ONGOING');

/** No ring runs out unless a test moves a clock. */
export const RING_MS = 600_000;

/** For both sides of the calls that are booked from now on. */
export const setRingTime = (backend: Backend, ms = RING_MS) =>
  backend.changeWorld({ calls: { auto_cancel_timeout_ms: ms, incoming_call_timeout_ms: ms } });

/** From the feed, where she must be in view. */
export const tapCall = (app: App, name = 'Priya', medium: 'Audio' | 'Video' = 'Audio') =>
  tapUntilHeard(
    app,
    app.page.getByRole('button', { name: `${medium} call with ${name},` }),
    `tap_${medium.toLowerCase()}_call`,
  );

/** The customer calls Priya from wherever the app is. The ring outlasts the test. */
export async function ringPriya(app: App, backend: Backend, params = {}) {
  setRingTime(backend);
  const earlier = await app.events('call_initiated');
  const expert = { id: 4, name: 'Priya' };
  await app.navigate('ConnectingScreenTest', {
    bookingType: BOOKING_TYPE.AUDIO,
    expert,
    source: BOOKING_SOURCE.FEED,
    ...params,
  });
  await expect.poll(() => backend.calls().filter(({ isOver }) => !isOver)).toHaveLength(1);
  // The back end has the call before this phone hears so, and a connection that is lost in between would end it.
  await expect.poll(() => app.events('call_initiated')).toHaveLength(earlier.length + 1);
}

/** The host answers, and both have joined. */
export async function answerCall(host: App, customer: App) {
  await button(host.page, 'Answer').click();
  for (const { page } of [host, customer]) await expect(button(page, 'Mute')).toBeVisible();
}

export async function hangUp({ page }: App) {
  await button(page, 'Hang up').click();
  await untilSheetIsUp(page);
  await button(page, 'End Call').click();
}

/** What a call's screen tells the app as it goes, without a call. */
export const announceCallEnd = (page: Page) =>
  page.evaluate(() => devTools.AppEventEmitter.emit('call_screen_unmounted'));

/** Waits for the beep that the other page's fake microphone makes once a second. */
export async function expectSound(page: Page) {
  const isLoud = () =>
    page.evaluate(() => {
      const loudspeaker = [...document.querySelectorAll('audio')].find(({ srcObject }) => srcObject);
      if (!loudspeaker || loudspeaker.paused) return false;
      const ear = loudspeaker as HTMLAudioElement & { analyser?: AnalyserNode };
      if (!ear.analyser) {
        const context = new AudioContext();
        ear.analyser = new AnalyserNode(context, { fftSize: 32_768 });
        context.createMediaStreamSource(ear.srcObject as MediaStream).connect(ear.analyser);
      }
      const samples = new Float32Array(ear.analyser.fftSize);
      ear.analyser.getFloatTimeDomainData(samples);
      return samples.some((sample) => Math.abs(sample) > 0.001);
    });
  await expect.poll(isLoud, { intervals: [250] }).toBe(true);
}

/** Waits until pictures of the other page's camera keep coming. */
export async function expectMovingPicture(page: Page) {
  const frames = () =>
    page
      .getByTestId('remote-video')
      .evaluate((video: HTMLVideoElement) => video.getVideoPlaybackQuality().totalVideoFrames);
  const before = await frames();
  await expect.poll(frames).toBeGreaterThan(before + 2);
}
