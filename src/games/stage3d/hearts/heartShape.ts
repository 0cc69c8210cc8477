/** A heart two wide and high, y upward: where it starts, then curves of two controls and an end. */
export const HEART_START = [0, -1] as const;
type Curve = readonly [ax: number, ay: number, bx: number, by: number, x: number, y: number];
export const HEART_CURVES: readonly Curve[] = [
  [0.18, -0.68, 1.05, -0.3, 1, 0.22],
  [0.96, 0.78, 0.3, 0.95, 0, 0.5],
  [-0.3, 0.95, -0.96, 0.78, -1, 0.22],
  [-1.05, -0.3, -0.18, -0.68, 0, -1],
];

const point = (x: number, y: number) => `${x * 40} ${y * -40}`;

/** The same heart as a drawing, 80 wide round its middle. */
export const HEART_PATH = [
  `M${point(...HEART_START)}`,
  ...HEART_CURVES.map(([ax, ay, bx, by, x, y]) => `C${point(ax, ay)} ${point(bx, by)} ${point(x, y)}`),
  'Z',
].join('');
