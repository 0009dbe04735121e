import { highRatingPicture } from './highRatingPicture';

// A Lottie document: a star, with rays that shoot out around it.

const [WIDTH, HEIGHT] = [360, 200];
const CENTRE = [WIDTH / 2, HEIGHT / 2];
const RAYS = 27;
const time = { ip: 0, op: 600, st: 0 };
const PARENT = 2;

const still = (k: number | number[]) => ({ a: 0, k });
const placed = (anchor: number[], at: number[], scale = 100) => ({
  a: still(anchor),
  p: still(at),
  s: still([scale, scale]),
  r: still(0),
  o: still(100),
});
const inPlace = placed([0, 0], [0, 0]);
const group = (...items: object[]) => ({ ty: 'gr', it: [...items, { ty: 'tr', ...inPlace }] });

/** Runs from 0 to 100 percent, from this frame on. */
function running(start: number) {
  const smooth = { o: { x: 0.3, y: 0 }, i: { x: 0.4, y: 1 } };
  return {
    a: 1,
    k: [
      { t: start, s: [0], ...smooth },
      { t: start + 70, s: [100] },
    ],
  };
}

/** Drawn on from its inner end, and off after it. */
function ray(index: number) {
  const angle = (2 * Math.PI * index) / RAYS;
  const isLong = index % 2 === 0;
  const pointAt = (distance: number) => [
    CENTRE[0]! + 1.6 * distance * Math.cos(angle),
    CENTRE[1]! + distance * Math.sin(angle),
  ];
  const [from, to] = [pointAt(58), pointAt(isLong ? 94 : 80)];
  // Neighbours shoot at different times.
  const start = ((index * 10) % RAYS) * 18;
  const flat = [
    [0, 0],
    [0, 0],
  ];
  const shapes = group(
    { ty: 'sh', ks: still({ c: false, v: [from, to], i: flat, o: flat } as never) },
    { ty: 'tm', s: running(start + 35), e: running(start), o: still(0), m: 1 },
    {
      ty: 'gs',
      t: 1,
      s: still(from),
      e: still(to),
      g: { p: 2, k: still([0, 1, 0.78, 0.24, 1, 1, 0.55, 0.2]) },
      o: still(100),
      w: still(isLong ? 5 : 3),
      lc: 2,
      lj: 2,
    },
  );
  return { id: `ray${index}`, layers: [{ ty: 4, ind: 1, ...time, ks: inPlace, shapes: [shapes] }] };
}

const rays = Array.from({ length: RAYS }, (_, index) => ray(index));

export const HighRatingAnimation = {
  v: '5.7.5',
  fr: 100,
  ip: time.ip,
  op: time.op,
  w: WIDTH,
  h: HEIGHT,
  assets: [{ id: 'star', w: 487, h: 471, u: '', p: highRatingPicture, e: 1 }, ...rays],
  layers: [
    { ty: 2, ind: 1, refId: 'star', ...time, ks: placed([243.5, 235.5], CENTRE, 22) },
    { ty: 3, ind: PARENT, ...time, ks: inPlace },
    ...rays.map(({ id }, index) => ({
      ty: 0,
      ind: index + 3,
      parent: PARENT,
      refId: id,
      w: WIDTH,
      h: HEIGHT,
      ...time,
      ks: inPlace,
    })),
    {
      ty: 4,
      ind: RAYS + 3,
      parent: PARENT,
      ...time,
      ks: inPlace,
      shapes: [
        group(
          { ty: 'rc', p: still(CENTRE), s: still([128, 128]), r: still(40) },
          { ty: 'fl', c: still([1, 0.62, 0.27, 1]), o: still(14), r: 1 },
        ),
      ],
    },
  ],
};
