/*
 * Builds once what the sky is painted with: gradient paints, outline paths, colours, a small
 * sprite atlas and tables of star and cloud positions. Shapes and gradients are made in unit size,
 * so the painter has to scale the canvas to the size it wants. skyAssets builds the set at its
 * first call and returns the same one until the lease's callback disposes of the images and
 * forgets it. The next call then builds a new set.
 */
import { Skia, type SkPaint, TileMode } from '@shopify/react-native-skia';
import { collectImages, disposeImages, makeArtLease } from '../frames/artLease';
import { bake } from '../frames/bake';
import { makeGfx } from '../frames/gfx';
import { SKY_STOPS } from './flightViz';

/** Each sprite lies in a square of this side: first a disc, then a cross. */
export const CELL = 64;
/**
 * A disc of radius 28 in a cell of 64 leaves 4 free on each side, and the cross of 52 leaves 6, so
 * neither shape touches its neighbour's cell.
 */
export const DISC_R = 28;
export const CROSS = 52;
export const STARS = 70;
export const BURST_N = 26;

/**
 * The floor keeps negative input in range as well: -0.25 gives 0.75.
 */
const fract = (value: number) => value - Math.floor(value);
const colors = (...hexes: string[]) => hexes.map((hex) => Skia.Color(hex));

function shaded(shader: ReturnType<typeof Skia.Shader.MakeLinearGradient>): SkPaint {
  const paint = Skia.Paint();
  paint.setAntiAlias(true);
  paint.setShader(shader);
  return paint;
}

/**
 * Runs from y 0 to y 1, with the end colours carried on beyond. There must be as many stops as
 * colours.
 */
const down = (hexes: readonly string[], stops: number[]) =>
  shaded(Skia.Shader.MakeLinearGradient(Skia.Point(0, 0), Skia.Point(0, 1), colors(...hexes), stops, TileMode.Clamp));

/**
 * Without the last three arguments this is a unit circle around the origin. The planet moves the
 * centre to (-0.35, -0.35) and widens the radius to 1.5, which puts its bright spot up and to the
 * left.
 */
const round = (hexes: readonly string[], stops: number[], x = 0, y = 0, r = 1) =>
  shaded(Skia.Shader.MakeRadialGradient(Skia.Point(x, y), r, colors(...hexes), stops, TileMode.Clamp));

/**
 * Widths are shares of the whole row, while a height is measured in widths of the finished
 * skyline.
 */
type House = readonly [width: number, height: number, roof?: 'dome' | 'spire'];

/** One unit wide, standing on y 0. */
function skyline(houses: readonly House[]): string {
  // Dividing by the sum makes any list of houses fill exactly one unit. The widths in NEAR add up
  // to 69, so its first house ends at 5 / 69 = 0.0725 and gives "V-0.09H0.0725".
  const whole = houses.reduce((sum, [width]) => sum + width, 0);
  let x = 0;
  const outline = houses.map(([width, height, roof]) => {
    const w = width / whole;
    // Y grows downwards, so a roof lies at a negative y.
    const top = -height;
    const from = x;
    x += w;
    // Rounded from the running position and not from the house's own width, so rounding errors do
    // not add up along the row.
    const end = x.toFixed(4);
    // The radius is half the width, so the arc is a half circle that lands on the far wall.
    if (roof === 'dome') return `V${top}A${w / 2} ${w / 2} 0 0 1 ${end} ${top}`;
    if (roof === 'spire') return `V${top}L${(from + w / 2).toFixed(4)} ${top - 0.06}L${end} ${top}`;
    return `V${top}H${end}`;
  });
  // Goes back down to the ground and closes along it, which makes the outline a shape that can be
  // filled.
  return `M0 0${outline.join('')}V0Z`;
}

const NEAR: House[] = [
  [5, 0.09], [4, 0.15], [3, 0.1, 'dome'], [5, 0.07], [2, 0.16, 'spire'], [6, 0.11], [4, 0.08, 'dome'], [5, 0.18], [3, 0.06], [6, 0.12],
  [2, 0.14, 'spire'], [5, 0.08], [4, 0.11, 'dome'], [4, 0.2], [5, 0.07], [6, 0.13],
]; // prettier-ignore
const FAR: House[] = [[7, 0.14], [5, 0.21], [8, 0.12], [6, 0.24], [9, 0.16], [7, 0.13, 'dome'], [6, 0.2], [9, 0.11], [5, 0.22], [8, 0.15]]; // prettier-ignore

const CLOUD = 'M.14 .62C-.05 .62 -.04 .34 .14 .34C.14 .08 .36 .02 .42 .16C.48 -.1 .78 -.08 .78 .18C.92 .15 1.04 .32 .97 .45C1.02 .55 .94 .62 .86 .62Z';

/** Two white shapes that take any colour; null where there is nothing to paint on. */
function bakeAtlas() {
  try {
    return bake(2 * CELL, CELL, 1, (canvas) => {
      const white = Skia.Paint();
      white.setAntiAlias(true);
      white.setColor(Skia.Color('#FFFFFF'));
      // The arms of the cross are 0.35 × 52 = 18.2 thick.
      const [half, thick] = [CELL / 2, 0.35 * CROSS];
      canvas.drawCircle(half, half, DISC_R, white);
      canvas.drawRect(Skia.XYWHRect(CELL + half - CROSS / 2, half - thick / 2, CROSS, thick), white);
      canvas.drawRect(Skia.XYWHRect(CELL + half - thick / 2, half - CROSS / 2, thick, CROSS), white);
    }).img;
  } catch {
    return null;
  }
}

/**
 * Slots made once and meant to be overwritten in place, so that painting need not allocate. The
 * same index in the three arrays belongs to one sprite. The cells start on the disc, and the tints
 * start with alpha 0, so an unset sprite does not show.
 */
const sprites = (count: number) => ({
  /** Where and how large; parked outside until it is set. */
  at: Array.from({ length: count }, () => Skia.RSXform(1, 0, -99, -99)),
  cells: Array.from({ length: count }, () => Skia.XYWHRect(0, 0, CELL, CELL)),
  tints: Array.from({ length: count }, () => Float32Array.of(1, 1, 1, 0)),
});
export type Sprites = ReturnType<typeof sprites>;

function buildAssets() {
  return {
    sky: SKY_STOPS.map((stops) => down(stops, [0, 0.45, 0.8, 1])),
    halo: round(['#FFF3D6AA', '#FFD7A044', '#FFD7A000'], [0, 0.35, 1]),
    sunCore: round(['#FFFFFF', '#FFF2C2', '#FFC86B00'], [0, 0.55, 1]),
    planet: round(['#FFD0F0', '#B87CFF', '#4B2C8C', '#1A0F3A'], [0, 0.35, 0.8, 1], -0.35, -0.35, 1.5),
    vignette: round(['#00000000', '#00000000', '#0000008C'], [0, 0.6, 1]),
    danger: round(['#FF2D2D00', '#FF2D2D00', '#FF2D2DAA'], [0, 0.55, 1]),
    trail: down(['#FFFFFFCC', '#FFE7C266', '#FFFFFF00'], [0, 0.3, 1]),
    unit: Skia.XYWHRect(0, 0, 1, 1),
    r: Skia.XYWHRect(0, 0, 1, 1),
    cloud: Skia.Path.MakeFromSVGString(CLOUD)!,
    city: Skia.Path.MakeFromSVGString(skyline(NEAR))!,
    cityFar: Skia.Path.MakeFromSVGString(skyline(FAR))!,
    ring: Skia.Path.MakeFromSVGString('M-1.9 0A1.9 .42 0 1 0 1.9 0A1.9 .42 0 1 0 -1.9 0Z')!,
    stars: Array.from({ length: STARS }, (_, i) => {
      // A repeatable scatter in place of Math.random: the same star index gives the same values
      // each time the assets are built. The fourth value is stretched to 0 to 6.28, about a full
      // turn.
      const of = (k: number) => fract(Math.sin(12.9898 * i + k) * 43758.5453);
      return [of(78.233), of(156.466), of(234.699), 6.28 * of(312.932)];
    }),
    clouds: Array.from({ length: 9 }, (_, i) => [fract(0.37 * i), fract(0.61 * i), (i % 3) / 2]),
    atlas: bakeAtlas(),
    starSprites: sprites(STARS),
    burstSprites: sprites(BURST_N),
    g: makeGfx(),
    colors: {
      light: Skia.Color('#FFF6E0'),
      smoke: Skia.Color('#C9CBD8'),
      flame: Skia.Color('#FFB03A'),
      red: Skia.Color('#FF5A5A'),
      streak: Skia.Color('#FFFFFF'),
      gold: Skia.Color('#FFD54A'),
      ring: Skia.Color('#FFD9F4'),
      cloudDay: Skia.Color('#FFFFFF'),
      cloudHigh: Skia.Color('#B9D3F5'),
      near: Skia.Color('#2A1B4E'),
      far: Skia.Color('#7A4A8E'),
      window: Skia.Color('#FFE39A'),
      rainbow: colors('#FF5A7A', '#FF9A2E', '#FFD54A', '#6BE58B', '#5AC8FF', '#C79BFF'),
    },
  };
}
export type SkyAssets = ReturnType<typeof buildAssets>;

/**
 * Null before the first use and again after the lease's callback has run.
 */
let built: SkyAssets | null = null;

/** All that the sky is painted with: another round finds it ready. */
export const skyAssets = (): SkyAssets => (built ??= buildAssets());
/**
 * Forgetting the set after its images are disposed of matters: otherwise skyAssets would hand out
 * dead images.
 */
export const skyLease = makeArtLease(() => {
  disposeImages(collectImages(built));
  built = null;
});
