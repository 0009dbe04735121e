import {
  animation,
  circle,
  drawnTo,
  fill,
  GENTLE,
  group,
  moving,
  outline,
  QUICKENING,
  SLOWING,
  stroke,
  tick,
  type Point,
} from './lottie';

const SIZE: Point = [200, 200];
const CENTRE: Point = [100, 100];
/** A minute, as a tick that goes looks like a success taken back. */
const FRAMES = 3600;
const RAYS = 12;
const GREEN = '#33BF30';

/** Leaves at the end, so that the next round begins with nothing. */
const grows = moving(
  [0, [0, 0], SLOWING],
  [20, [108, 108], GENTLE],
  [32, [100, 100]],
  [FRAMES - 14, [100, 100], QUICKENING],
  [FRAMES - 1, [0, 0]],
);

const ray = (index: number) => {
  const isLong = index % 2 === 0;
  const line = outline(
    [
      [0, -66],
      [0, isLong ? -88 : -78],
    ],
    false,
  );
  return group([line, stroke(isLong ? GREEN : '#FFC83D', 4)], {
    at: CENTRE,
    turn: (index * 360) / RAYS,
    scale: moving([26, [60, 60], SLOWING], [62, [108, 108]]),
    opacity: moving([26, 0], [30, 100], [44, 100], [66, 0]),
  });
};

/** A disc fills, a tick is drawn into it, and short lines burst from it. Loops. */
export const checkMark = animation(SIZE, FRAMES, [
  group([tick(25), drawnTo(moving([22, 0, SLOWING], [46, 100])), stroke('#FFFFFF', 9)], {
    at: CENTRE,
    scale: grows,
  }),
  group([circle(52), fill(GREEN)], { at: CENTRE, scale: grows }),
  group([circle(62), fill(GREEN, 25)], { at: CENTRE, scale: grows }),
  ...Array.from({ length: RAYS }, (_, index) => ray(index)),
]);
