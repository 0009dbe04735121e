import { resolveStops, stopAfterDrag } from './stops';

test('stops are heights, lowest first, that fit the window', () => {
  expect(resolveStops(['60%', 900, 120], 700)).toEqual([120, 420, 700]);
});

test.each([
  ['a short pull returns', [300], 151, 0, 0],
  ['a pull past the half closes', [300], 149, 0, -1],
  ['a short flick closes', [300], 260, 1, -1],
  ['a flick upwards saves a low sheet', [300], 100, -1, 0],
  ['the nearest of several stops wins', [200, 600], 450, 0, 1],
])('%s', (_, stops, height, velocity, expected) => {
  expect(stopAfterDrag(stops, height, velocity)).toBe(expected);
});
