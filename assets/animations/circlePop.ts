import { animation, circle, fill, group, moving, SLOWING } from './lottie';

const TEAL = '#2BC4B4';

/** A dot that sends out one ring a second: a session is waiting. */
export const circlePop = animation([30, 30], 60, [
  group([circle(5.5), fill(TEAL)], { at: [15, 15] }),
  group([circle(14), fill(TEAL)], {
    at: [15, 15],
    scale: moving([0, [40, 40], SLOWING], [60, [100, 100]]),
    opacity: moving([0, 70], [60, 0]),
  }),
]);
