import {
  animation,
  box,
  circle,
  fill,
  GENTLE,
  gradientFill,
  group,
  moving,
  outline,
  stroke,
  type Point,
} from './lottie';

const SIZE: Point = [820, 900];
const MIDDLE: Point = [410, 450];
const ORANGE = '#FF9E44';
const INK = '#2A1B24';

const polar = (radius: number, degrees: number): Point => [
  radius * Math.cos((degrees * Math.PI) / 180),
  radius * Math.sin((degrees * Math.PI) / 180),
];

/** Points on an oval, clockwise from its right end. */
const arc = ([x, y]: Point, [across, down]: Point, from: number, to: number) =>
  Array.from({ length: 25 }, (_, step): Point => {
    const [right, below] = polar(1, from + ((to - from) * step) / 24);
    return [x + across * right, y + down * below];
  });

const disc = (radius: number, light: string, dark: string) => {
  const stops: [number, string][] = [
    [0, light],
    [1, dark],
  ];
  return group([circle(radius), gradientFill([-70, -70], [70, 70], stops)]);
};

interface Look {
  ground: [string, string];
  skin: string;
  hair: string;
  cloth: string;
  style: 'bun' | 'long' | 'short';
  hasGlasses?: boolean;
}

const LOOKS: Look[] = [
  {
    ground: ['#FFE0BD', '#FFAE63'],
    skin: '#D99A6C',
    hair: INK,
    cloth: '#0E6B66',
    style: 'bun',
    hasGlasses: true,
  },
  { ground: ['#D8F3E6', '#86CDB0'], skin: '#B9784E', hair: '#1D161C', cloth: '#4B2E9E', style: 'short' },
  { ground: ['#EBE1FF', '#B79CF2'], skin: '#EDB88E', hair: '#4A2A20', cloth: '#D4506B', style: 'long' },
  {
    ground: ['#D9EEFF', '#8CBFF0'],
    skin: '#D99A6C',
    hair: '#7C7680',
    cloth: '#B9623F',
    style: 'short',
    hasGlasses: true,
  },
  { ground: ['#FFE3E6', '#F7A1AE'], skin: '#A96A45', hair: '#1D161C', cloth: '#E99A16', style: 'long' },
];

/** Head and shoulders in a disc 200 wide. */
function therapist({ ground, skin, hair, cloth, style, hasGlasses }: Look) {
  const shoulders = [...arc([0, 92], [68, 48], 200, 340), ...arc([0, 0], [100, 100], 50, 130)];
  const fringe = [
    ...arc([0, -16], [39, 44], 175, 365),
    ...arc([14, -50], [26, 26], 60, 130),
    ...arc([-34, -50], [30, 34], 40, 95),
  ];
  const glasses = [circle(12, [-16, -8]), circle(12, [16, -8]), box([8, 0.5], 0, [0, -10])];
  const behind = { bun: [circle(19, [0, -66])], long: [box([92, 116], 42, [0, -4])], short: [] }[style];
  return [
    ...(hasGlasses ? [group([...glasses, stroke(INK, 2.2)])] : []),
    group([circle(3.4, [-15, -8]), circle(3.4, [15, -8]), fill(INK)]),
    group([outline(arc([0, 7], [13, 11], 25, 155), false), stroke('#7A3529', 3)]),
    group([outline(fringe), fill(hair)]),
    group([box([70, 84], 35, [0, -10]), fill(skin)]),
    group([box([26, 44], 13, [0, 38]), fill(skin)]),
    group([outline(shoulders), fill(cloth)]),
    group([...behind, fill(hair)]),
    disc(100, ...ground),
  ];
}

/** Three rings, evenly apart, that leave the middle over and over. `frames` must be a multiple of `life`. */
function ripples(frames: number, life: number, from: number, to: number) {
  const births = Array.from({ length: (3 * frames) / life + 2 }, (_, count) => ((count - 2) * life) / 3);
  const small = (100 * from) / to;
  return births.map((born) =>
    group([circle(to), stroke(ORANGE, 3), fill(ORANGE, 14)], {
      at: MIDDLE,
      scale: moving([born, [small, small]], [born + life, [100, 100]]),
      opacity: moving([born, 0], [born + 6, 80], [born + life, 0]),
    }),
  );
}

const camera = [
  group([box([46, 38], 9, [-8, 0]), fill(INK)]),
  group([
    outline([
      [21, -4],
      [32, -12],
      [32, 12],
      [21, 4],
    ]),
    stroke(INK, 4),
    fill(INK),
  ]),
  group([circle(58), fill(ORANGE)]),
];

/** One therapist is being rung. It shows no face, as it would be another's than theirs. */
export const callingTherapist = animation(SIZE, 480, [
  group(camera, {
    at: MIDDLE,
    scale: moving([0, [270, 270], GENTLE], [240, [280, 280], GENTLE], [480, [270, 270]]),
    turn: moving(
      ...[0, 160, 320].flatMap((ring) =>
        [0, -12, 12, -12, 12, 0].map((turn, step): [number, number] => [ring + 8 * step, turn]),
      ),
    ),
  }),
  ...ripples(480, 240, 156, 400),
]);

const SEARCH_FRAMES = 780;
const TURN_FRAMES = SEARCH_FRAMES / LOOKS.length;

const magnifier = [
  group([
    circle(34, [-8, -8]),
    outline(
      [
        [18, 18],
        [42, 42],
      ],
      false,
    ),
    stroke(INK, 12),
  ]),
  disc(96, '#FFC998', '#FB7800'),
];

/** Each stands upright on the turning wheel, and steps forward once a round. */
const candidates = LOOKS.map((look, place) => {
  const from = place * TURN_FRAMES;
  return group(therapist(look), {
    at: polar(285, -90 - (place * 360) / LOOKS.length),
    turn: moving([0, 36], [SEARCH_FRAMES, -324]),
    scale: moving(
      [from, [74, 74], GENTLE],
      [from + 40, [112, 112]],
      [from + TURN_FRAMES - 40, [112, 112], GENTLE],
      [from + TURN_FRAMES, [74, 74]],
    ),
  });
});

/** Therapists circle a magnifying glass. */
export const findingTherapist = animation(SIZE, SEARCH_FRAMES, [
  group(magnifier, { at: MIDDLE }),
  group(candidates, { at: MIDDLE, turn: moving([0, -36], [SEARCH_FRAMES, 324]) }),
  group([circle(285), stroke('#FFFFFF', 3)], { at: MIDDLE, opacity: 18 }),
  ...ripples(SEARCH_FRAMES, 260, 96, 285),
]);
