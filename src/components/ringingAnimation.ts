import type { AnimationProps } from '../host/animationTypes';

const SIZE = 200;
const FRAMES = 50;
const GROW_FRAMES = 25;
const GREEN = [0.21, 0.65, 0.21, 1];

const fixed = <Value>(k: Value) => ({ a: 0, k });

/** A disc that grows from the centre, starting at the given frame. */
const disc = (diameter: number, opacity: number, start: number) => ({
  ty: 4,
  ip: 0,
  op: FRAMES,
  st: 0,
  ks: {
    p: fixed([SIZE / 2, SIZE / 2, 0]),
    a: fixed([0, 0, 0]),
    r: fixed(0),
    o: fixed(opacity),
    s: {
      a: 1,
      k: [
        { t: start, s: [0, 0, 100], o: { x: 0.2, y: 0.8 }, i: { x: 0.4, y: 1 } },
        { t: start + GROW_FRAMES, s: [100, 100, 100] },
      ],
    },
  },
  shapes: [
    { ty: 'el', p: fixed([0, 0]), s: fixed([diameter, diameter]) },
    { ty: 'fl', c: fixed(GREEN), o: fixed(100) },
  ],
});

/** Three discs that spread like the sound of a ringing phone. */
export const ringingAnimation: AnimationProps['source'] = {
  v: '5.7.0',
  fr: 30,
  ip: 0,
  op: FRAMES,
  w: SIZE,
  h: SIZE,
  assets: [],
  layers: [disc(88, 100, 0), disc(128, 20, 10), disc(168, 10, 20)],
};
