import { device } from '@/platform/kits/device';
import { getFaceDetectionInitializationConfig } from './detectorConfig';
import { RetryClassManager } from './RetryClassManager';

describe('the resend', () => {
  beforeEach(() => void jest.useFakeTimers());
  afterEach(() => void jest.useRealTimers());

  // A value is started at each of these seconds; a send reads value@second.
  test.each<[string, number, Record<number, string>, string]>([
    ['at once, then at its interval, so many times in all', 3, { 0: 'a' }, 'a@0 a@3 a@6'],
    ['once, even where none is allowed', 0, { 0: 'a' }, 'a@0'],
    ['the same value leaves a series alone', 2, { 0: 'a', 1: 'a' }, 'a@0 a@3'],
    ['but starts another after its end', 2, { 0: 'a', 7: 'a' }, 'a@0 a@3 a@7 a@10'],
    ['a new value takes over, with the full count', 3, { 0: 'a', 4: 'b' }, 'a@0 a@3 b@4 b@7 b@10'],
  ])('%s', (_, maxRetry, starts, expected) => {
    const resend = new RetryClassManager<string>(3000, maxRetry);
    const sent: string[] = [];
    const began = Date.now();
    for (let second = 0; second < 20; second++) {
      const value = starts[second];
      if (value) resend.start(value, (what) => sent.push(`${what}@${(Date.now() - began) / 1000}`));
      jest.advanceTimersByTime(1000);
    }
    expect(sent.join(' ')).toBe(expected);
    expect(jest.getTimerCount()).toBe(0);
  });
});

test.each([
  ['ios', { minFaceSize: 0.2 }],
  [
    'android',
    {
      thresholdFaceDetectionArea: 0.05,
      thresholdFaceDetectionAreaWidth: 0.65,
      thresholdFaceDetectionAreaHeight: 0.95,
      intersectionWidthRatio: 1,
    },
  ],
] as const)(
  'the detector on %s gets its own limits, defaults for what is missing, and a null as it is',
  (os, limits) => {
    jest.spyOn(device, 'os').mockReturnValue(os);
    const settings = { face_scan_timer_interval_ms: 500, threshold_consecutive_face_detected: null };
    expect(getFaceDetectionInitializationConfig(settings)).toStrictEqual({
      enableFaceDetection: false,
      faceScanTimerIntervalMs: 500,
      thresholdConsecutiveFaceDetected: null,
      thresholdConsecutiveFaceNotDetected: 3,
      ...limits,
    });
  },
);
