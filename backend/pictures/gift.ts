import { coin } from '@/assets/animations/coin';
import {
  animation,
  box,
  circle,
  fill,
  GENTLE,
  group,
  moving,
  star,
  stroke,
  type Point,
} from '@/assets/animations/lottie';

// The app plays an offer's animation backwards: the first frame is the one that stays.

const coinAt = (at: Point, size: number, turn: number, rests: number) =>
  group(coin, {
    at: moving([rests, at, GENTLE], [rests + 45, [180, 170]]),
    scale: moving([rests, [size, size], GENTLE], [rests + 45, [30, 30]]),
    turn: moving([rests, turn, GENTLE], [rests + 45, 0]),
  });

const sparkle = (at: Point, size: number, color: string) =>
  group([star(4, size, size / 3.2), fill(color)], {
    at,
    scale: moving([0, [100, 100], GENTLE], [30, [0, 0]]),
  });

const bow = (side: number) =>
  group([box([26, 17], 8), stroke('#FFC83D', 6)], { at: [15 * side, -26], turn: -22 * side });

const lid = group(
  [group([box([22, 26]), fill('#FFC83D')]), group([box([124, 26], 7), fill('#A47BFF')]), bow(-1), bow(1)],
  { at: moving([45, [88, 92], GENTLE], [90, [180, 128]]), turn: moving([45, -38, GENTLE], [90, 0]) },
);

const body = group(
  [
    group([box([22, 78]), fill('#F2A91E')]),
    group([box([108, 12], 0, [0, -33]), fill('#6F3DD5')]),
    group([box([108, 78], 8), fill('#8A5CF0')]),
  ],
  { at: [180, 172] },
);

const halo = (radius: number) => group([circle(radius), fill('#FFFFFF')], { at: [180, 116], opacity: 4 });

/** A present that opens and lets its coins out. */
export const giftAnimation = animation([360, 230], 120, [
  lid,
  body,
  coinAt([182, 72], 72, -10, 14),
  coinAt([212, 124], 50, 16, 28),
  coinAt([158, 128], 44, -20, 32),
  coinAt([250, 74], 40, 24, 6),
  coinAt([226, 30], 26, -14, 0),
  sparkle([276, 128], 11, '#FFF0B3'),
  sparkle([140, 28], 9, '#ED55D9'),
  sparkle([92, 172], 8, '#C2A5FD'),
  sparkle([286, 44], 7, '#C2A5FD'),
  halo(86),
  halo(112),
]);
