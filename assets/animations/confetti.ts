import { animation, box, circle, fill, GENTLE, group, moving, QUICKENING, SLOWING, star } from './lottie';

const PIECES = 48;
/** Set at this angle to each other, like a sunflower's seeds, no two pieces crowd. */
const GOLDEN_ANGLE = 2.39996;
const COLORS = ['#FFC83D', '#8A5CF0', '#ED55D9', '#FF9E44', '#6CF3AB', '#C2A5FD', '#FFF0B3'];
const SHAPES = [box([7, 13], 1.5), circle(3.5), box([5, 16], 2.5), star(4, 9, 3), box([9, 9], 1.5)];

/** From 0 to 1: evenly spread, without a pattern that shows, and the same every time. */
const scatter = (index: number, prime: number) => ((index + 1) * Math.sqrt(prime)) % 1;

interface Burst {
  from: [x: number, y: number];
  reach: number;
  frames: [first: number, last: number];
}

/** Paper that bursts from one point, tumbles down and fades. */
export const confetti = ({ from: [x, y], reach, frames: [first, last] }: Burst) =>
  Array.from({ length: PIECES }, (_, i) => {
    const angle = GOLDEN_ANGLE * i;
    const distance = reach * (0.3 + (0.6 * i) / PIECES + 0.15 * scatter(i, 2));
    const [across, up] = [distance * Math.cos(angle), distance * Math.sin(angle) + reach / 4];
    const start = first + (i % 6);
    const end = Math.round(last - 0.3 * (last - first) * scatter(i, 3));
    const flips = [0, 1, 2, 3, 4, 5, 6].map((flip): [number, number[], typeof GENTLE] => [
      start + (flip * (end - start)) / 6,
      [100, flip % 2 ? 25 : 100],
      GENTLE,
    ]);
    return group([SHAPES[i % SHAPES.length]!, fill(COLORS[i % COLORS.length]!)], {
      at: moving(
        [start, [x, y], SLOWING],
        [start + 30, [x + across, y - up], QUICKENING],
        [end, [x + 1.2 * across, y - up + reach * (1 + scatter(i, 7))]],
      ),
      turn: moving([start, 47 * i], [end, 47 * i + 900 * (scatter(i, 11) - 0.5)]),
      scale: moving(...flips),
      opacity: moving([start, 0], [start + 4, 100], [end - 30, 100], [end, 0]),
    });
  });

/** Greets an offer, once. */
export const OfferConfettiAnimation = animation(
  [390, 460],
  150,
  confetti({ from: [195, 170], reach: 170, frames: [12, 148] }),
);
