import { animation, box, gradientFill, group, moving } from './lottie';

const [VIOLET, GOLD, PINK] = ['#8A40FC', '#EDAD0A', '#E34A94'];

const stripes = gradientFill(
  [-200, -200],
  [200, 200],
  [
    [0, VIOLET],
    [0.14, GOLD],
    [0.28, PINK],
    [0.42, VIOLET],
    [0.56, GOLD],
    [0.72, PINK],
    [0.81, VIOLET],
    [0.96, GOLD],
    [1, '#E88A3D'],
  ],
);

/** A moving ground for tags and buttons: loop it, and let it cover its box. */
export const TagShimmerAnimation = animation([200, 200], 120, [
  group([box([400, 400]), stripes], { at: moving([0, [21, 21]], [120, [179, 178]]) }),
]);

/** What to paint beneath it, for the moment before it plays. */
export const TAG_SHIMMER_COLOR = VIOLET;
