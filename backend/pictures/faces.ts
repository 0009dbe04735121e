import { box, dot, gradient, line, mirrored, shape, svg } from './svg';

const GOLD = '#F6C453';
const INK = '#2A1712';

const grounds = [
  ['#FFD9A0', '#FF9A62'],
  ['#C9F0E4', '#5DBFB0'],
  ['#E6D6FF', '#9F83E8'],
  ['#FFD6DE', '#F2809C'],
  ['#D2E8FF', '#6FA5EC'],
  ['#FFF0B8', '#F2BE4B'],
  ['#DFF3C4', '#86BF6B'],
] as const;
const skins = [
  ['#EDB98F', '#D89C70'],
  ['#C98B5E', '#AF7046'],
  ['#DFA678', '#C6895B'],
  ['#B0734A', '#945A35'],
  ['#F3C9A5', '#DFAC83'],
] as const;
const hairColors = ['#1E1518', '#35211B', '#17161F', '#4A2A1E'];
const cloths = [
  '#B8325A',
  '#146C74',
  '#3B3F9E',
  '#D9622B',
  '#6B3190',
  '#1F6B45',
  '#263248',
  '#A82E2E',
  '#2667B5',
];

/** What lies behind the head, and what lies on it. */
const hairdos = {
  female: [
    [
      'M100 30C62 30 52 62 53 96c1 30-9 50-5 76h104c4-26-6-46-5-76 1-34-9-66-47-66Z',
      'M100 36C70 36 58 62 63 102c3-22 25-29 37-47 12 18 34 25 37 47 5-40-7-66-37-66Z',
    ],
    [
      'M100 13a20 18 0 1 0 .1 0ZM100 34C68 34 57 60 61 96h78c4-36-7-62-39-62Z',
      'M100 38C72 38 60 60 64 94c6-20 26-24 36-39 10 15 30 19 36 39 4-34-8-56-36-56Z',
    ],
    [
      'M100 31C64 31 50 58 50 98c0 24 3 42 22 43h56c19-1 22-19 22-43 0-40-14-67-50-67Z',
      'M100 36C70 36 58 62 63 98c6-22 38-20 54-41 6 14 17 22 20 41 6-36-7-62-37-62Z',
    ],
    [
      'M100 29C70 29 56 46 54 68c-10 12-2 24-7 36-8 16 2 24-2 36-3 16 12 26 28 24h54c16 2 31-8 28-24-4-12 6-20-2-36-5-12 3-24-7-36-2-22-16-39-46-39Z',
      'M100 36C70 36 57 62 63 100c2-20 14-28 20-43 14 20 48 18 54 43 6-38-7-64-37-64Z',
    ],
    [
      'M100 32C66 32 55 60 58 98c1 16 8 28 20 34h44c12-6 19-18 20-34 3-38-8-66-42-66Z',
      'M100 37C72 37 60 60 64 96c6-22 28-24 40-41 8 16 26 20 32 41 4-36-8-59-36-59ZM133 108c12 8 13 20 8 28 9 8 8 17 3 23 7 8 5 16 0 21 4 8 1 14-4 20-8-6-10-13-7-20-8-6-9-14-4-21-8-7-9-16-4-23-4-8 4-18 8-28Z',
    ],
  ],
  male: [
    [
      '',
      'M64 92C54 62 62 44 76 40c8-14 44-16 54 0 14 6 14 28 6 52l-5-22c-4-2-7-6-9-11-14 8-34 8-48 5-5 6-7 16-10 28Z',
    ],
    ['', 'M64 90C56 54 72 35 100 35s44 19 36 55l-6-22c-4-8-14-8-30-8s-26 0-30 8Z'],
    [
      '',
      'M64 92c-8-10-10-22-4-30-3-12 5-21 15-21 4-11 17-13 25-8 10-6 22-2 26 8 11 1 17 11 14 21 6 8 4 20-4 30l-6-21c-6 1-11-2-13-7-6 5-13 5-18 0-5 5-12 5-17 0-2 5-7 8-12 7Z',
    ],
    [
      '',
      'M64 92C55 60 66 34 98 32c14-1 24 2 36-3 1 6 0 10-2 14 11 10 10 30 4 49l-6-24c-18 3-38 0-50-9-8 6-13 18-16 33Z',
    ],
  ],
} as const;

const outfits = {
  female: [
    (skin: string) => shape(skin, 'M80 147q20 38 40 0Z') + line(GOLD, 3, 'M79 149q21 37 42 0'),
    (skin: string) =>
      shape(skin, 'M80 147q20 32 40 0Z') +
      shape('#fff', 'M122 147l28 10-46 43H62Z', 0.28) +
      line(GOLD, 4, 'M122 149 62 202'),
    (skin: string) =>
      shape(skin, 'M82 147l18 31 18-31Z') + mirrored(200, shape('#fff', 'M82 145l18 33-14-5-14-22Z', 0.85)),
  ],
  male: [
    (skin: string) => shape(skin, 'M82 145q18 26 36 0Z') + line('#000', 4, 'M81 147q19 25 38 0', 0.2),
    (skin: string) =>
      shape(skin, 'M83 145l17 21 17-21Z') +
      mirrored(200, shape('#fff', 'M83 141l17 25-13 7-11-24Z', 0.92)) +
      dot('#fff', 100, 180, 1.8) +
      dot('#fff', 100, 193, 1.8),
    (skin: string) =>
      shape('#F7F1E8', 'M78 147h44l-8 53H86Z') +
      shape(skin, 'M84 145q16 22 32 0Z') +
      mirrored(200, shape('#000', 'M79 146l9 54-18-30 4-6-6-13Z', 0.25)),
  ],
};

/** A portrait. Neighbouring numbers differ in everything, as the lists above have different lengths. */
export function face(gender: 'male' | 'female', look: number) {
  const ground = gradient('ground', grounds[look % grounds.length]!) + box('url(#ground)', 0, 0, 200, 200);
  return svg(200, 200, ground + dot('#fff', 100, 96, 80, 0.22) + figure(gender, look));
}

/** Head and shoulders in a square of 200, without a ground. */
export function figure(gender: 'male' | 'female', look: number) {
  const of = <Choice>(choices: readonly Choice[], shift = 0) => choices[(look + shift) % choices.length]!;
  const isWoman = gender === 'female';
  const [skin, shade] = of(skins, Math.floor(look / 5));
  const hair = of(hairColors, Math.floor(look / 4));
  const [behind, inFront] = of<readonly [string, string]>(hairdos[gender]);

  const body =
    shape(
      of(cloths),
      isWoman
        ? 'M32 200c2-32 20-46 50-53h36c30 7 48 21 50 53Z'
        : 'M22 200c2-34 24-47 60-55h36c36 8 58 21 60 55Z',
    ) +
    of(outfits[gender], Math.floor(look / 9))(skin) +
    shape(skin, isWoman ? 'M88 120v20q0 6-8 8h40q-8-2-8-8v-20Z' : 'M85 120v26h30v-26Z') +
    shape(shade, isWoman ? 'M88 120v15q12 11 24 0v-15Z' : 'M85 120v16q15 12 30 0v-16Z');
  const head =
    mirrored(200, dot(shade, 64, 96, 7)) +
    shape(
      skin,
      isWoman
        ? 'M65 82c0-50 70-50 70 0 0 32-16 51-35 51s-35-19-35-51Z'
        : 'M65 80c0-48 70-48 70 0v18c0 22-16 37-35 37s-35-15-35-37Z',
    );

  return (
    shape(hair, behind) +
    body +
    head +
    (isWoman ? '' : of(beards, Math.floor(look / 3))(hair)) +
    features(isWoman, shade, hair, look % 3 !== 1) +
    shape(hair, inFront) +
    (isWoman ? jewellery(look) : '') +
    (look % 6 === 2 ? glasses : '')
  );
}

const BEARD = 'M65 92l5 2c2 12 8 15 14 13 8-4 24-4 32 0 6 2 12-1 14-13l5-2c2 28-12 47-35 47s-37-19-35-47Z';
const beards = [
  () => '',
  (hair: string) => shape(hair, BEARD) + shape('#B9705A', 'M88 112q12-2 24 0-2 13-12 13t-12-13Z'),
  (hair: string) => shape(hair, BEARD, 0.2),
  (hair: string) => mirrored(200, shape(hair, 'M100.5 108c-6-3-13 0-17 6 6-1 12-1 17-3Z')),
  () => '',
];

function features(isWoman: boolean, shade: string, hair: string, showsTeeth: boolean) {
  const eye =
    shape('#fff', 'M78 92q7-9 15 0-7 6-15 0Z') +
    dot(INK, 85.8, 91, 3.7) +
    line(INK, isWoman ? 2 : 1.3, isWoman ? 'M76 90l2.5 1.5q7-8.5 14.5 0' : 'M78 91.5q7-8 15 0') +
    line(hair, isWoman ? 2.2 : 3.4, 'M77 82q7-5 15-2') +
    dot('#F0635A', 77, 105, 7, isWoman ? 0.2 : 0.08);
  const lips = isWoman ? '#B23A48' : '#7A3529';
  const mouth = showsTeeth
    ? shape(lips, 'M88 113q12 1.5 24 0-3 10.5-12 10.5T88 113Z') +
      shape('#fff', 'M90.5 114.4q9.5 1 19 0-2 4.6-9.5 4.6t-9.5-4.6Z')
    : shape(lips, 'M88.5 114q11.5 4 23 0-4 7.5-11.5 7.5T88.5 114Z');
  const sparkles = dot('#fff', 87, 89.8, 1.1) + dot('#fff', 115.4, 89.8, 1.1);
  return mirrored(200, eye) + sparkles + line(shade, 2.2, 'M95.5 104.5q4.5 3.5 9 0') + mouth;
}

function jewellery(look: number) {
  const earrings = [
    dot(GOLD, 64, 103, 2.2) + shape(GOLD, 'M58.5 113a5.5 7 0 0 1 11 0Z') + dot(GOLD, 64, 115.5, 1.4),
    line(GOLD, 1.8, 'M64 103a6 6 0 1 0 .1 0'),
    dot('#FFF8EC', 64, 103, 3),
    dot(GOLD, 64, 103, 2.6),
  ];
  return mirrored(200, earrings[look % 4]!) + (look % 3 === 0 ? dot('#B3202E', 100, 78, 2.1) : '');
}

const glasses = mirrored(
  200,
  line('#3A2A35', 1.7, 'M85 81.5a10.5 10 0 1 0 .1 0M95.5 90q2-2 4.5-2M74.5 90l-9-2'),
);
