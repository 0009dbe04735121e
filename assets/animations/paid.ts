import { coin } from './coin';
import { confetti } from './confetti';
import {
  animation,
  box,
  circle,
  drawnTo,
  fill,
  GENTLE,
  group,
  moving,
  QUICKENING,
  SLOWING,
  stroke,
  tick,
} from './lottie';

const CENTRE: [number, number] = [195, 350];
const FRAMES = 240;
const COIN_LEAVES = 125;

const badge = group(
  [
    group([tick(7), drawnTo(moving([38, 0, SLOWING], [58, 100])), stroke('#FFFFFF', 4)]),
    group([circle(16), stroke('#0D0717', 3), fill('#33BF30')]),
  ],
  { at: [33, 35], scale: moving([26, [0, 0], SLOWING], [40, [118, 118], GENTLE], [50, [100, 100]]) },
);

const paidCoin = group([badge, ...coin], {
  at: CENTRE,
  turn: moving([0, -50, SLOWING], [36, 0]),
  scale: moving(
    [0, [0, 0], SLOWING],
    [20, [175, 175], GENTLE],
    [34, [150, 150]],
    [COIN_LEAVES, [150, 150], QUICKENING],
    [COIN_LEAVES + 16, [0, 0]],
  ),
});

const ripple = (start: number) =>
  group([circle(60), stroke('#FFC83D', moving([start, 8], [start + 50, 0.5]))], {
    at: CENTRE,
    scale: moving([start, [80, 80], SLOWING], [start + 60, [260, 260]]),
    opacity: moving([start, 0], [start + 4, 70], [start + 50, 0]),
  });

const shade = group([box([400, 800]), fill('#0D0717')], {
  at: [195, 390],
  opacity: moving([0, 0], [12, 80], [COIN_LEAVES, 80], [COIN_LEAVES + 24, 0]),
});

/** Celebrates a purchase, once. It dims what lies beneath, so let it cover the screen. */
export const PaidAnimation = animation([390, 780], FRAMES, [
  paidCoin,
  ...confetti({ from: CENTRE, reach: 200, frames: [10, FRAMES - 2] }),
  ripple(8),
  ripple(24),
  shade,
]);
