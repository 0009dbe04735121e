import {
  animation,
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
} from './lottie';

const GREEN = '#37BB34';

const shield = outline([
  [0, -112],
  [84, -80],
  [84, 4],
  [66, 54],
  [34, 88],
  [0, 108],
  [-34, 88],
  [-66, 54],
  [-84, 4],
  [-84, -80],
]);

/** A shield that is ticked, again and again. */
export const SecuredAnimation = animation([300, 300], 150, [
  group(
    [
      group([
        tick(37),
        drawnTo(moving([20, 0, SLOWING], [50, 100], [130, 100, QUICKENING], [150, 0])),
        stroke('#FFFFFF', 20),
      ]),
      group([shield, stroke(GREEN, 24), fill(GREEN)]),
    ],
    { at: [150, 150], scale: moving([0, [92, 92], GENTLE], [50, [100, 100], GENTLE], [150, [92, 92]]) },
  ),
]);
