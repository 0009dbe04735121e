import { animation, box, circle, fill, GENTLE, group, moving, star, stroke } from './lottie';

const CENTRE: [number, number] = [180, 400];
const FRAMES = 600;
/** One beat of the ring. */
const BEAT = 150;
const beats = Array.from({ length: FRAMES / BEAT }, (_, i) => i * BEAT);

const ripple = (start: number) =>
  group([circle(54), stroke('#C2A5FD', 1)], {
    at: CENTRE,
    scale: moving([start, [100, 100], GENTLE], [start + 120, [185, 185]]),
    opacity: moving([start, 0], [start + 6, 55], [start + 120, 0]),
  });

const breathing = (from: number, to: number) =>
  moving(
    ...beats.flatMap((start): Parameters<typeof moving> => [
      [start, [from, from], GENTLE],
      [start + 45, [to, to], GENTLE],
    ]),
    [FRAMES, [from, from]],
  );

const halo = (radius: number, opacity: number, swell: number) =>
  group([circle(radius), fill('#8B5CF0')], { at: CENTRE, opacity, scale: breathing(100, swell) });

/** A spark on its way round, once in a loop. */
const spark = (radius: number, from: number, way: 1 | -1, color: string, size: number) =>
  group([group([star(4, size, size / 3), fill(color)], { at: [0, -radius] })], {
    at: CENTRE,
    turn: moving([0, from], [FRAMES, from + way * 360]),
  });

/** The bars of a voice. A host's picture covers them. */
const voice = [10, 22, 34, 22, 10].map((height, i) =>
  group([box([5, height], 2.5), fill('#FFFFFF')], {
    at: [CENTRE[0] + (i - 2) * 10, CENTRE[1]],
    scale: breathing(i % 2 ? 115 : 85, i % 2 ? 85 : 115),
  }),
);

/** Rings and sparks around the middle of the screen, in a loop. */
export const CallConnectingAnimation = animation([360, 800], FRAMES, [
  spark(70, 40, 1, '#FF9E44', 7),
  spark(84, 200, -1, '#EAE0FF', 5),
  spark(76, 280, 1, '#ED55D9', 4),
  ...voice,
  group([circle(38), fill('#6F3DD5')], { at: CENTRE }),
  halo(56, 30, 106),
  halo(72, 16, 112),
  ...beats.flatMap((start) => [ripple(start), ripple(start + 28)]),
]);
