import {
  animation,
  drawnTo,
  fill,
  GENTLE,
  group,
  moving,
  outline,
  SLOWING,
  stroke,
  type Point,
} from './lottie';

const SIZE: Point = [24, 24];
const FRAMES = 150;

const shape: Point[] = [
  [0, -9.5],
  [8, -6.5],
  [8, 0],
  [5.5, 5.5],
  [0, 9.5],
  [-5.5, 5.5],
  [-8, 0],
  [-8, -6.5],
];
const tick: Point[] = [
  [-3.4, 0],
  [-0.9, 2.6],
  [3.8, -2.6],
];

/** A shield that gets its tick again and again. */
export const shield = animation(SIZE, FRAMES, [
  group(
    [
      group([
        outline(tick, false),
        drawnTo(moving([10, 0, SLOWING], [40, 100], [FRAMES - 20, 100, GENTLE], [FRAMES - 2, 0])),
        stroke('#FFFFFF', 2),
      ]),
      group([outline(shape), stroke('#33BF30', 2), fill('#33BF30')]),
    ],
    { at: [12, 12], scale: moving([0, [92, 92], GENTLE], [40, [100, 100], GENTLE], [FRAMES - 1, [92, 92]]) },
  ),
]);
