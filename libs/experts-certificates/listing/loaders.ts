// Both in the Lottie format. In a shape, `ty` comes first: Android's player skips what stands before it.

const still = (k: number | number[]) => ({ a: 0, k });

/** Each key is `[frame, value]`. */
const moving = (...keys: [number, number | number[]][]) => ({
  a: 1,
  k: keys.map(([t, value]) => ({ t, s: [value].flat(), o: { x: 0.4, y: 0 }, i: { x: 0.6, y: 1 } })),
});

type Property = ReturnType<typeof still> | ReturnType<typeof moving>;

interface Layer {
  from: number;
  to: number;
  scale: Property;
  turn?: Property;
  shapes: object[];
}

const WHITE = { c: still([1, 1, 1, 1]), o: still(100) };

const circle = (width: number) => ({ ty: 'el', p: still([0, 0]), s: still([width, width]) });

const animation = (nm: string, frames: number, layers: Layer[]) => ({
  v: '4.8.0',
  nm,
  fr: 24,
  ip: 0,
  op: frames,
  w: 1080,
  h: 800,
  assets: [],
  layers: layers.map(({ from, to, scale, turn = still(0), shapes }, index) => ({
    ty: 4,
    ind: index + 1,
    st: 0,
    sr: 1,
    ip: from,
    op: to,
    ks: { a: still([0, 0]), p: still([540, 400]), s: scale, r: turn, o: still(100) },
    shapes: [
      {
        ty: 'gr',
        it: [
          ...shapes,
          { ty: 'tr', a: still([0, 0]), p: still([0, 0]), s: still([100, 100]), r: still(0), o: still(100) },
        ],
      },
    ],
  })),
});

const ROUND = 46;

/** An arc that grows ahead and then draws its tail in. Each round begins where the last one has ended. */
function ring(round: number): Layer {
  const from = round * ROUND;
  const [half, to] = [from + ROUND / 2, from + ROUND];
  const trim = {
    ty: 'tm',
    s: moving([from, 0], [half, 0], [to, 72]),
    e: moving([from, 8], [half, 80]),
    o: still(0),
    m: 1,
  };
  const stroke = { ty: 'st', ...WHITE, w: still(15), lc: 2, lj: 2 };
  return {
    from,
    to,
    scale: still([250, 250]),
    turn: {
      a: 1,
      k: [
        { t: from, s: [0], o: { x: 0.5, y: 0.5 }, i: { x: 0.5, y: 0.5 } },
        { t: to, s: [100.8] },
      ],
    } as Property,
    shapes: [circle(100), trim, stroke],
  };
}

export const CertificateLoaderAnimation = animation('Loader 5', 4 * ROUND, [0, 1, 2, 3].map(ring));

/** Of the other editions: a dot that swells. */
export const AlternativeLoaderAnimation = animation('Dot', 36, [
  {
    from: 0,
    to: 36,
    scale: moving([0, [60, 60]], [18, [100, 100]], [36, [60, 60]]),
    shapes: [circle(70), { ty: 'fl', ...WHITE, r: 1 }],
  },
]);
