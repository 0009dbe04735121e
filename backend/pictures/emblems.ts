import { box, dot, gradient, line, mirrored, placed, shape } from './svg';

// Each is drawn in a square of 100.

const STAR = 'M50 28l6.5 14 15 2-11 10.5 3 15L50 62l-13.5 7.5 3-15-11-10.5 15-2Z';

export const coin =
  dot('#C97A12', 50, 54, 44) +
  dot('#FFC83D', 50, 48, 44) +
  dot('#F2A91E', 50, 48, 34) +
  placed(0, -2, 1, shape('#FFF0B3', STAR));

export const coins = placed(2, 36, 0.5, coin) + placed(50, 40, 0.48, coin) + placed(17, 12, 0.68, coin);

export const badge =
  gradient('badge', ['#5CC8FF', '#2667E8']) +
  [0, 30, 60]
    .map(
      (turn) =>
        `<rect x="12" y="12" width="76" height="76" rx="13" fill="#2F86F2" transform="rotate(${turn} 50 50)"/>`,
    )
    .join('') +
  dot('url(#badge)', 50, 50, 35) +
  line('#fff', 9, 'M33 51l12 12 23-25');

export const tier =
  gradient('tier', ['#FFE58A', '#E99A16']) +
  shape('url(#tier)', 'M50 2l42 24v48L50 98 8 74V26Z') +
  shape('#B86A08', 'M50 14l32 18v36L50 86 18 68V32Z', 0.55) +
  shape('#FFF6D1', STAR);

export const institute =
  dot('#F4EEFF', 50, 50, 50) +
  shape('#7B57D6', 'M31 52v14c10 9 28 9 38 0V52Z') +
  shape('#4B2E9E', 'M50 26l36 17-36 17-36-17Z') +
  line('#F2A91E', 3, 'M80 46v18');

export const diploma =
  shape('#FFF8EC', 'M6 16h88v68H6Z') +
  line('#C9A24B', 2, 'M11 21h78v58H11Z') +
  line('#4B2E9E', 4, 'M30 34h40') +
  line('#A9A3B8', 2, 'M24 45h52M24 53h52M24 61h26') +
  shape('#D41A23', 'M64 68l-4 15 7-4 7 4-4-15Z') +
  dot('#F2A91E', 67, 66, 8);

export const shield =
  shape('#C8FFF0', 'M50 6c12 8 24 11 36 12 2 36-8 62-36 76C22 80 12 54 14 18c12-1 24-4 36-12Z') +
  line('#0E6B66', 5, 'M41 45v-7a9 9 0 0 1 18 0v7') +
  box('#0E6B66', 34, 44, 32, 25, 6) +
  dot('#C8FFF0', 50, 56, 4);

export const warning =
  gradient('warning', ['#FFE07A', '#F2A91E']) +
  shape('#C97A12', 'M42 15q8-12 16 0l37 66q6 13-8 13H13Q-1 94 5 81Z') +
  shape('url(#warning)', 'M42 11q8-12 16 0l37 66q6 13-8 13H13Q-1 90 5 77Z') +
  line('#fff', 2.5, 'M46 17 27 51', 0.55) +
  line('#4A2106', 9, 'M50 34v23') +
  dot('#4A2106', 50, 73, 5.5);

export const ban =
  gradient('ban', ['#FF7B6E', '#D41A23']) +
  dot('#F03535', 50, 50, 50, 0.1) +
  dot('#F03535', 50, 50, 41, 0.14) +
  line('#E4DDF2', 6, 'M37 46V35a13 13 0 0 1 26 0v11') +
  box('#981B1B', 27, 46, 46, 35, 9) +
  box('url(#ban)', 27, 43, 46, 35, 9) +
  dot('#FFF0EE', 50, 57, 5) +
  line('#FFF0EE', 4, 'M50 59v9');

/** Stands in for the face of somebody who is blocked. */
export const nobody =
  shape('#4B4658', 'M0 0h100v100H0Z') +
  dot('#A9A3B8', 50, 40, 18) +
  shape('#A9A3B8', 'M14 100c0-24 14-36 36-36s36 12 36 36Z');

export const moon =
  shape('#FFE9A8', 'M52 10a40 40 0 1 0 38 52A33 33 0 0 1 52 10Z') +
  placed(56, 4, 0.4, shape('#fff', STAR)) +
  dot('#fff', 94, 42, 2) +
  dot('#fff', 66, 44, 1.5);

export const battery =
  line('#fff', 5, 'M36 14h28q8 0 8 8v64q0 8-8 8H36q-8 0-8-8V22q0-8 8-8ZM44 7h12') +
  shape('#FFD95A', 'M54 28 37 58h11l-2 22 17-31H52Z');

/** Half a landmark of the place where each language is at home. No letters: not every machine has the scripts. */
const landmarks: Record<string, string> = {
  hindi: 'M50.5 16c-6 0-10 3-11 7H31v8h-6v7h4v40h-6v6h18V56c0-7 4-11 9.5-11Z',
  english: 'M50.5 8 38 32h-2v26h3v20h-6v6h17.5V54a9 9 0 0 1 0-18Z',
  tamil: 'M50.5 12l-3 6h-9v9h3v2h-7v10h3v2h-7v10h3v2h-7v10h3v2h-8v19h23V72q0-6 6-6Z',
  telugu: 'M50.5 40H33V30h2v-4h-2c2-6-3-9-5-14-2 5-7 8-5 14h-2v4h2v16h-2v4h2v28h-3v6h19V68c0-6 6-9 11.5-13Z',
  kannada:
    'M50.5 12c-2 10-15 12-12 26h-2v14H28v-6c3-8-5-10-7-17-2 7-10 9-7 17v38h9V70a4 4 0 0 1 8 0v14h12V68q0-8 7.5-8Z',
  malayalam:
    'M50.5 34C42 34 32 38 26 50v12C18 60 12 54 8 46c0 18 10 28 26 28h16.5V62H44V50h6.5ZM50.5 79H22v4h28.5Z',
  bengali: 'M50.5 48 30 20h-5L6 56v8h19v18h6V64h19.5v-6H31V31l15 22h4.5ZM25 58H12l13-26Z',
  marathi:
    'M50.5 34H40V26c0-5-3-7-5-11-2 4-5 6-5 11v18H14v40h7V68a4.5 4.5 0 0 1 9 0v16h10V62c0-7 6-10 10.5-13Z',
};

export function languageTile(language: string, isSelected: boolean) {
  if (!Object.hasOwn(landmarks, language)) return undefined;
  const half = landmarks[language]!;
  const sun = isSelected
    ? gradient('sun', ['#FFC56B', '#F2683C']) + dot('url(#sun)', 50, 50, 36)
    : dot('#fff', 50, 50, 46, 0.1);
  const landmark = mirrored(100, shape(isSelected ? '#FFF8EC' : '#C9C4D1', half));
  // The app enlarges the chosen tile by 1.8, so that one leaves a margin.
  return sun + (isSelected ? placed(19, 19, 0.62, landmark) : placed(11, 11, 0.78, landmark));
}
