import {
  animation,
  circle,
  drawnTo,
  fill,
  GENTLE,
  gradientFill,
  group,
  moving,
  outline,
  star,
  stroke,
} from '@/assets/animations/lottie';
import { figure } from './faces';
import { box, dot, gradient, line, placed, shape, svg } from './svg';

// Dark enough for the white badge that the app lays over them.
const walls = [
  ['#B98356', '#EACBA8'],
  ['#5E9480', '#BFDACB'],
  ['#7F6FB3', '#CFC4E8'],
] as const;

const leaf = (turn: number, color: string) =>
  `<g transform="rotate(${turn} 0 0)">${shape(color, 'M0 0C-15-22-13-52 0-70 13-52 15-22 0 0Z')}</g>`;

const plant =
  [-42, 40, -20, 18, 0].map((turn, index) => leaf(turn, index < 2 ? '#3F8468' : '#57A07C')).join('') +
  shape('#B9623F', 'M-19-4h38l-5 44h-28Z') +
  shape('#CF7750', 'M-22-8h44v9h-44Z');

const diploma =
  shape('#7A5236', 'M0 0h52v40H0Z') +
  shape('#FFFAF0', 'M4 4h44v32H4Z') +
  line('#B9A48A', 2, 'M13 13h26M17 19h18') +
  dot('#E3A12F', 26, 28, 4);

const books =
  shape('#7B57D6', 'M6 6h9v30H6Z') +
  shape('#F2683C', 'M16 0h11v36H16Z') +
  shape('#0E6B66', 'M28 9h8v27h-8Z') +
  shape('#F2A91E', 'm38 10 8-2 8 26-8 2Z') +
  shape('#7A5236', 'M0 36h66v5H0Z');

/** A therapist in their room, four to three. The middle also serves as a round avatar. */
export const portrait = (gender: 'male' | 'female', look: number) =>
  svg(
    320,
    240,
    gradient('wall', walls[look % walls.length]!) +
      box('url(#wall)', 0, 0, 320, 240) +
      dot('#fff', 160, 112, 96, 0.25) +
      placed(246, 34, 1, diploma) +
      placed(244, 108, 1, books) +
      placed(42, 202, 1, plant) +
      placed(38, -4, 1.22, figure(gender, look)),
  );

const sparkle = (at: [number, number], size: number, from: number) =>
  group([star(4, size, size / 3.2), fill('#FFE9A8')], {
    at,
    scale: moving([from, [0, 0], GENTLE], [from + 40, [100, 100], GENTLE], [from + 80, [0, 0]]),
  });

/** A seal that is ticked: it stands above the explanation of a designation. */
export const designationAnimation = animation([300, 300], 180, [
  sparkle([58, 78], 16, 30),
  sparkle([250, 104], 11, 60),
  sparkle([226, 236], 14, 95),
  group(
    [
      outline(
        [
          [-30, 2],
          [-9, 23],
          [32, -22],
        ],
        false,
      ),
      drawnTo(moving([0, 0, GENTLE], [35, 100])),
      stroke('#FFFFFF', 14),
    ],
    { at: [150, 150], opacity: moving([160, 100], [180, 0]) },
  ),
  group(
    [
      circle(66),
      gradientFill(
        [-50, -50],
        [50, 50],
        [
          [0, '#5CC8FF'],
          [1, '#2667E8'],
        ],
      ),
    ],
    { at: [150, 150] },
  ),
  group([star(12, 86, 75), stroke('#2F86F2', 10), fill('#2F86F2')], {
    at: [150, 150],
    turn: moving([0, 0], [180, 30]),
  }),
  group([circle(122), fill('#2F86F2')], { at: [150, 150], opacity: 12 }),
]);
