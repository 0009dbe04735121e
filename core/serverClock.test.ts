const MINUTE = 60_000;

beforeEach(() => {
  jest.resetModules();
  jest.useFakeTimers();
});

/** Answers that took so long, from a server whose clock is ahead by `lead`. */
function learn(answers: { lead: number; tookMs: number }[]) {
  const { noteServerTime, serverNow } = require('./serverClock') as typeof import('./serverClock');
  for (const { lead, tookMs } of answers) {
    const requestedAt = Date.now();
    const written = new Date(requestedAt + tookMs / 2 + lead).toUTCString();
    jest.advanceTimersByTime(tookMs);
    noteServerTime(written, requestedAt);
  }
  noteServerTime(undefined, Date.now()); // a browser hides the header from other origins
  return serverNow() - Date.now();
}

test.each([
  ['a phone that is right', [{ lead: 0, tookMs: 200 }], 0],
  ['one that runs 12 minutes ahead', [{ lead: -12 * MINUTE, tookMs: 200 }], -12 * MINUTE],
  ['one that runs behind', [{ lead: 12 * MINUTE, tookMs: 200 }], 12 * MINUTE],
  [
    'a slow answer spoils nothing',
    [
      { lead: 5000, tookMs: 100 },
      { lead: 5000, tookMs: 9000 },
    ],
    5000,
  ],
  [
    'a slow one is mended by a quick one',
    [
      { lead: 5000, tookMs: 9000 },
      { lead: 5000, tookMs: 100 },
    ],
    5000,
  ],
  [
    'somebody sets the clock',
    [
      { lead: 0, tookMs: 100 },
      { lead: -MINUTE, tookMs: 100 },
    ],
    -MINUTE,
  ],
])('%s', (_, answers, lead) => {
  const learned = learn(answers);
  expect(learned).toBeLessThanOrEqual(lead);
  expect(learned).toBeGreaterThan(lead - 1500);
});

test('without an answer the phone’s own clock has to do', () => expect(learn([])).toBe(0));
