import { coin } from './emblems';
import { dot, line, placed, shape, svg } from './svg';

// Each is drawn in 144 by 112. Things are placed by the middle of their foot.

const oval = (fill: string, x: number, y: number, rx: number, ry: number, opacity = 1) =>
  `<ellipse fill="${fill}" cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" opacity="${opacity}"/>`;

const shadow = (width: number) => oval('#000', 72, 101, width / 2, 8, 0.3);

const lyingCoin =
  shape('#E3951A', 'M-21-16v8a21 8 0 0 0 42 0v-8Z') +
  shape('#C97A12', 'M7-16V-.5C15-1.6 21-4.6 21-8v-8Z') +
  oval('#FFC83D', 0, -16, 21, 8) +
  oval('#F2A91E', 0, -16, 14.5, 5);

const LEANING = [0, 1.5, -1, 1, -1.5];

const stack = (x: number, y: number, height: number) =>
  Array.from({ length: height }, (_, i) => placed(x + LEANING[i % 5]!, y - 9 * i, 1, lyingCoin)).join('');

const standing = (x: number, y: number, size: number) => placed(x - size / 2, y - size, size / 100, coin);

const sparkle = (x: number, y: number, scale: number) =>
  placed(x, y, scale, shape('#FFF0B3', 'M0-8Q1.5-1.5 8 0 1.5 1.5 0 8-1.5 1.5-8 0-1.5-1.5 0-8Z'));

const pouch = (light: string, dark: string) =>
  shape(dark, 'M-14-62l-9-19q6-6 13-2 10-7 20 0 7-4 13 2l-9 19Z') +
  shape(light, 'M-13-64C-30-52-39-36-39-22-39-5-24 0 0 0s39-5 39-22c0-14-9-30-26-42Z') +
  shape(dark, 'M13-64c17 12 26 28 26 42C39-5 24 0 0 0c-14 0-25-2-32-7C8-2 40-14 13-64Z') +
  line('#fff', 3, 'M-20-48q-8 9-10 19', 0.4) +
  line('#FFC83D', 6, 'M-15-63q15 4 30 0') +
  line('#FFC83D', 3, 'M12-62q9 2 13 9M12-62q11-3 17 2') +
  standing(-1, -13, 34);

const chest =
  shape('#4B2E9E', 'M-42-48l3-30q1-11 12-11h54q11 0 12 11l3 30Z') +
  shape('#2A1763', 'M-34-48l2-27q1-6 7-6h50q6 0 7 6l2 27Z') +
  [
    [-10, -56],
    [11, -53],
    [-26, -40],
    [27, -39],
    [-9, -37],
    [10, -36],
  ]
    .map(([x, y]) => standing(x!, y!, 27))
    .join('') +
  shape('#8A5CF0', 'M-44-44h88l-3 37q-1 7-8 7h-66q-7 0-8-7Z') +
  shape('#6F3DD5', 'M-42-18h84l-1 11q-1 7-8 7h-66q-7 0-8-7Z') +
  shape('#F2A91E', 'M-33-44h8V0h-6ZM33-44h-8V0h6Z') +
  line('#FFC83D', 8, 'M-43-44h86') +
  shape('#FFC83D', 'M-9-44H9v15a9 9 0 0 1-18 0Z') +
  dot('#8A4B06', 0, -33, 3) +
  line('#8A4B06', 2.5, 'M0-32v6');

const bySize = [
  shadow(84) + stack(56, 100, 2) + standing(88, 106, 52),
  shadow(96) + stack(53, 100, 5) + standing(88, 106, 56) + sparkle(100, 34, 0.8),
  shadow(124) +
    stack(72, 90, 7) +
    stack(38, 101, 4) +
    stack(108, 100, 3) +
    standing(76, 109, 50) +
    sparkle(112, 42, 1) +
    sparkle(32, 36, 0.6),
  shadow(116) +
    placed(64, 102, 1, pouch('#8A5CF0', '#6F3DD5')) +
    stack(108, 106, 2) +
    sparkle(114, 46, 1) +
    sparkle(24, 36, 0.6),
  shadow(140) +
    stack(112, 98, 6) +
    placed(68, 102, 1.1, pouch('#ED55D9', '#B83FB4')) +
    stack(27, 107, 3) +
    standing(110, 109, 36) +
    sparkle(118, 20, 1) +
    sparkle(20, 42, 0.8),
  shadow(140) +
    placed(72, 102, 1.05, chest) +
    stack(24, 109, 2) +
    standing(120, 109, 34) +
    sparkle(130, 28, 1.1) +
    sparkle(14, 40, 0.8) +
    sparkle(22, 14, 0.5),
];

/** From 1, a few coins, to 6, a chest of them. */
export function packagePicture(size: number) {
  const content = bySize[size - 1];
  return content && svg(144, 112, content);
}
