import { expect, type Page } from '@playwright/test';
import type { Who } from '@/backend/controls/createControls';
import type { Backend } from '@/backend/createBackend';

/** A page's video client connects a moment after its first screen. */
export const untilReachable = (backend: Backend, ...people: Who[]) =>
  expect.poll(() => people.filter((who) => !backend.isReachable(who))).toEqual([]);

/** The updates of bookings that arrived, oldest first, as [status, ended_by]. */
export const bookingUpdates = (backend: Backend) =>
  backend.requests('PATCH /bookings/bookings/*/').map(({ body }: any) => [body.status, body.ended_by]);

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
  await expect.poll(isLoud, { intervals: [250], timeout: 30_000 }).toBe(true);
}

/** Waits until pictures of the other page's camera keep coming. */
export async function expectMovingPicture(page: Page) {
  const frames = () =>
    page
      .getByTestId('remote-video')
      .evaluate((video: HTMLVideoElement) => video.getVideoPlaybackQuality().totalVideoFrames);
  const before = await frames();
  await expect.poll(frames, { timeout: 30_000 }).toBeGreaterThan(before + 2);
}
