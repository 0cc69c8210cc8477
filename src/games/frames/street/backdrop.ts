/*
 * Paints the scenery once into images and paths, then puts it together in each frame.
 * `bakeBackdrop` makes one image per hour for each layer, and one path per small step of the way
 * for each kind of stripe. `drawBackdrop` then goes from back to front: sky, far and near skyline,
 * ground with its stripes, haze. `light` picks two neighbouring hours and mixes them, and `d`
 * picks the stripe paths. On a bend the ground is recorded once and replayed in leaning slices.
 * The paints and rectangles of the kit are shared by all these steps, so each sets what it needs
 * before it draws.
 */
import { ClipOp, FilterMode, MipmapMode, PaintStyle, type SkCanvas, type SkPath, Skia, TileMode } from '@shopify/react-native-skia';
import { type BakedImage, bake } from '../bake';
import type { Drawings } from '../drawings';
import { makePainter } from '../painter';
import { type Bend, CUTS, STRAIGHT, bendX, cutY } from './bend';
import { HOURS, type Light } from './hours';
import { K, type StreetLayout, scaleAt } from './streetLayout';

/** Everything behind the sprites: whole layers that only slide, and the stripes that run towards the hero. */
export interface Backdrop {
  /**
   * The images stand in the order of `HOURS`, so that `light.stage` can be used as their index.
   */
  sky: BakedImage[];
  far: BakedImage[];
  near: BakedImage[];
  ground: BakedImage[];
  haze: BakedImage[];
  marks: SkPath[];
  kerbs: SkPath[];
  seams: SkPath[];
}

/** More than the road ever slides. */
const SPARE = 60;
const SIGHT = 96;
/** Just below the edge of the screen. */
const NEAREST = -3.6;
/** Metres after which the stripes repeat, and how finely they move in between. */
const MARKS = 6;
const KERBS = 4;
const SEAMS = 5;
/**
 * Steps to the metre: 6 * 16 = 96 paths for the marks, 64 for the kerbs and 80 for the seams.
 */
const FINE = 16;

const fade = (from: number, to: number, colors: readonly string[], at: readonly number[]) =>
  Skia.Shader.MakeLinearGradient(Skia.Point(0, from), Skia.Point(0, to), colors.map((color) => Skia.Color(color)), [...at], TileMode.Clamp); // prettier-ignore

function paintSky(canvas: SkCanvas, hour: number, { W, hY, cx }: StreetLayout): void {
  const paint = Skia.Paint();
  paint.setAntiAlias(true);
  paint.setShader(fade(0, hY + 8, HOURS[hour]!.sky, [0, 0.62, 1]));
  canvas.drawRect(Skia.XYWHRect(0, 0, W, hY + 12), paint);
  if (hour < 2) {
    const [x, y, r] = hour === 0 ? [W * 0.8, hY * 0.42, 74] : [cx + 6, hY - 34, 116];
    // The jump between 0.42 and 0.44 gives the disc its edge, at about 31 points for a radius of
    // 74; from there a halo fades to nothing. Beyond the radius the last, clear colour goes on, so
    // the whole sky can be covered with it.
    const colors = ['#FFF3C4', '#FFE08A', '#FFD07099', '#FFB07000'].map((color) => Skia.Color(color));
    paint.setShader(Skia.Shader.MakeRadialGradient(Skia.Point(x, y), r, colors, [0, 0.42, 0.44, 1], TileMode.Clamp));
    canvas.drawRect(Skia.XYWHRect(0, 0, W, hY + 12), paint);
    return;
  }
  paint.setShader(null);
  paint.setColor(Skia.Color('white'));
  // Places, sizes and opacities come from remainders of `i`, not from chance, so each bake gives
  // the same stars. They keep to the upper 72% of the sky.
  for (let i = 0; i < 46; i++) {
    paint.setAlphaf(0.35 + (i % 5) * 0.13);
    canvas.drawCircle((i * 73) % W, (i * i * 31) % (hY * 0.72), 0.7 + (i % 3) * 0.45, paint);
  }
  const [x, y] = [W * 0.78, hY * 0.45];
  // Also brings back full opacity, which the last star left at 0.35.
  paint.setColor(Skia.Color('#FFF3C4'));
  canvas.drawPath(Skia.Path.MakeFromSVGString(`M${x - 5} ${y - 16}A17 17 0 1 1 ${x - 15} ${y + 8}Q${x + 9} ${y + 3} ${x - 5} ${y - 16}Z`)!, paint);
}

/** A flat strip between two edges (in lanes) and two depths, as it is seen. */
function strip({ hY, bY, cx, laneW }: StreetLayout, left: number, right: number, from: number, to: number): string {
  const corner = (x: number, z: number) => {
    // Perspective: at z = 0 the scale is 1 and the point lies on `bY`; the further away, the
    // closer it gets to `hY` and `cx`. Depths nearer than `NEAREST` are held there, which keeps
    // the divisor from shrinking towards 0.
    const s = K / (K + Math.max(z, NEAREST));
    return `${(cx + x * laneW * s).toFixed(2)} ${(hY + (bY - hY) * s).toFixed(2)}`;
  };
  // With its far end held at `NEAREST` as well, the strip would have no height, so it is left out.
  return to <= NEAREST ? '' : `M${corner(left, from)}L${corner(right, from)}L${corner(right, to)}L${corner(left, to)}Z`;
}

/** One path for each small step of the way, since a path that was seen before costs nothing. */
function stripes(period: number, draw: (z: number) => string): SkPath[] {
  return Array.from({ length: period * FINE }, (_, step) => {
    let all = '';
    // Each step moves the stripes 1/16 m closer. Starting two periods behind keeps those that are
    // already partly past: a mark from -6 to -3 still shows its far end.
    for (let z = -2 * period - step / FINE; z < SIGHT; z += period) all += draw(z);
    return Skia.Path.MakeFromSVGString(all)!;
  });
}

/**
 * Each hour's scene must be in `skylines` under its kind and id, such as 'far-' and the id, or the
 * bake throws.
 */
export function bakeBackdrop(layout: StreetLayout, density: number, skylines: Drawings): Backdrop {
  const { W, H, hY, bY, cx, laneW } = layout;
  const paintOps = makePainter(skylines);
  // Sky and ground have few fine edges and get at most 1.5 pixels a point, the skylines up to 3. A
  // density of 2 gives 1.2 here, and 3 gives 1.5.
  const soft = Math.min(1.5, Math.max(1, density * 0.6));
  const sharp = Math.min(3, density);
  const farScale = Math.max(hY * 0.0062, 0.9);
  const nearScale = W / 370;
  // Room on both sides, so that no bare edge comes into view when the layer slides.
  const wide = W + 2 * SPARE;
  const scene = (kind: string, hour: number) => skylines.drawings[`${kind}-${HOURS[hour]!.id}`]!.ops;
  const each = (make: (hour: number) => BakedImage) => HOURS.map((_, hour) => make(hour));

  return {
    sky: each((hour) => bake(W, hY + 12, soft, (canvas) => paintSky(canvas, hour, layout))),
    far: each((hour) =>
      bake(400 * farScale, 130 * farScale, sharp, (canvas) => {
        canvas.scale(farScale, farScale);
        paintOps(canvas, scene('far', hour));
      }),
    ),
    near: each((hour) =>
      bake(wide, 90 * nearScale, sharp, (canvas) => {
        canvas.scale(nearScale, nearScale);
        // Tiles are 400 units wide and overlap by one point, so no gap shows at the joins. `x`
        // counts points, while the canvas moves in units, hence 1 / `nearScale` below. At W = 370
        // the strip is 490 wide and takes two tiles, at 0 and 399.
        for (let x = 0; x < wide; x += 400 * nearScale - 1) {
          paintOps(canvas, scene('near', hour));
          canvas.translate(400 - 1 / nearScale, 0);
        }
      }),
    ),
    ground: each((hour) =>
      bake(wide, H - hY, soft, (canvas) => {
        const { earth, road } = HOURS[hour]!;
        const paint = Skia.Paint();
        paint.setAntiAlias(true);
        // From here on the coordinates are those of the screen, though the image begins at the
        // horizon and `SPARE` to the left.
        canvas.translate(SPARE, -hY);
        const lay = (half: number) => {
          // Runs from 5 m behind the point of scale 1 to 900 m ahead, where the road is almost a
          // point.
          const [end, start] = [K / (K - 5), K / (K + 900)];
          const at = (x: number, s: number) => `${cx + x * laneW * s} ${hY + (bY - hY) * s}`;
          canvas.drawPath(Skia.Path.MakeFromSVGString(`M${at(-half, end)}L${at(half, end)}L${at(half, start)}L${at(-half, start)}Z`)!, paint);
        };
        paint.setShader(fade(hY, H, earth, [0, 0.5, 1]));
        canvas.drawRect(Skia.XYWHRect(-SPARE, hY, wide, H), paint);
        paint.setShader(null);
        paint.setColor(Skia.Color('#20242E'));
        // The dark strip goes down first and is wider; the road on top leaves 0.12 of a lane of it
        // on each side.
        lay(1.68);
        paint.setShader(fade(hY, H, road, [0, 0.3, 1]));
        lay(1.56);
      }),
    ),
    haze: each((hour) =>
      bake(4, 68, 1, (canvas) => {
        const paint = Skia.Paint();
        const air = HOURS[hour]!.sky[2];
        // Two digits of alpha are added to the colour, so `sky[2]` has to be written as # and six
        // digits. The haze is thickest at 0.45 * 68, about 31 points down, which lands on the
        // horizon since the layer begins 30 above it.
        paint.setShader(fade(0, 68, [`${air}00`, air, `${air}00`], [0, 0.45, 1]));
        canvas.drawRect(Skia.XYWHRect(0, 0, 4, 68), paint);
      }),
    ),
    marks: stripes(MARKS, (z) => [-0.5, 0.5].map((x) => strip(layout, x - 0.028, x + 0.028, z, z + 3)).join('')),
    kerbs: stripes(KERBS, (z) => [-1.62, 1.62].map((x) => strip(layout, x - 0.06, x + 0.06, z, z + 2)).join('')),
    seams: stripes(SEAMS, (z) => [-4.7, 4.7].map((x) => strip(layout, x - 3, x + 3, z, z + 0.09)).join('')),
  };
}

/** What the layers are drawn with; made once, used in every frame. */
export function makeBackdropKit() {
  const image = Skia.Paint();
  const fill = Skia.Paint();
  fill.setAntiAlias(true);
  fill.setStyle(PaintStyle.Fill);
  return {
    image,
    fill,
    to: Skia.XYWHRect(0, 0, 1, 1),
    slice: Skia.XYWHRect(0, 0, 1, 1),
    mark: HOURS.map(({ mark }) => Skia.Color(mark)),
    kerb: [Skia.Color('#FFC21A'), Skia.Color('#B98F2E')],
    white: Skia.Color('white'),
  };
}
export type BackdropKit = ReturnType<typeof makeBackdropKit>;

/**
 * Mixes two hours: the first at full strength, the second over it at `blend`. At 0 or 1 a single
 * image is drawn. With a blend above 0 there must be a stage after this one, so the last stage
 * needs a blend of 0.
 */
function layer(canvas: SkCanvas, kit: BackdropKit, images: readonly BakedImage[], light: Light, x: number, y: number, w: number, h: number): void {
  'worklet';
  const { image, to } = kit;
  to.setXYWH(x, y, w, h);
  const first = images[light.stage]!;
  image.setAlphaf(1);
  if (light.blend < 1) canvas.drawImageRectOptions(first.img, first.src, to, FilterMode.Linear, MipmapMode.None, image);
  if (light.blend <= 0) return;
  const second = images[light.stage + 1]!;
  image.setAlphaf(light.blend);
  canvas.drawImageRectOptions(second.img, second.src, to, FilterMode.Linear, MipmapMode.None, image);
}

function run(canvas: SkCanvas, paths: readonly SkPath[], d: number, kit: BackdropKit): void {
  'worklet';
  // `d` wraps at the period: for the marks, 7.3 m is step 116, and 116 % 96 = 20, the path moved
  // by 1.25 m. Below 0 the remainder could be negative and find no path, so `d` must not be.
  canvas.drawPath(paths[Math.floor(d * FINE) % paths.length]!, kit.fill);
}

function drawGround(canvas: SkCanvas, kit: BackdropKit, back: Backdrop, { W, H, hY }: StreetLayout, light: Light, d: number): void {
  'worklet';
  const { fill } = kit;
  layer(canvas, kit, back.ground, light, -SPARE, hY, W + 2 * SPARE, H - hY);
  fill.setColor(kit.white);
  fill.setAlphaf(0.13 - 0.07 * light.night);
  run(canvas, back.seams, d, kit);
  // Setting the colour also ends the faint opacity of the seams, so the kerbs are solid.
  fill.setColor(kit.kerb[light.night > 0.5 ? 1 : 0]!);
  run(canvas, back.kerbs, d, kit);
  // Stripes are not mixed like the images: their colour changes over once the blend is past the
  // half.
  fill.setColor(kit.mark[light.blend > 0.5 ? light.stage + 1 : light.stage]!);
  fill.setAlphaf(0.9);
  run(canvas, back.marks, d, kit);
}

/** The same ground in slices, each leaning to where the next one begins. */
function drawBentGround(canvas: SkCanvas, kit: BackdropKit, back: Backdrop, layout: StreetLayout, light: Light, d: number, bend: Bend): void {
  'worklet';
  const { W, H, laneW } = layout;
  const { slice } = kit;
  // Drawn straight once, and laid down in each slice.
  const recorder = Skia.PictureRecorder();
  // Recorded without the bend, since each slice replays the whole ground and shows only its own
  // part.
  drawGround(recorder.beginRecording(), kit, back, layout, light, d);
  const ground = recorder.finishRecordingAsPicture();
  recorder.dispose();
  for (let cut = 0; cut <= CUTS.length; cut++) {
    const low = cut === 0 ? H : cutY(layout, cut - 1);
    const high = cutY(layout, cut);
    // `from` and `to` are the sideways shifts in points at the lower and upper edge. The lowest
    // slice starts at 0, so the road stays put at the bottom of the screen, and the last keeps its
    // shift without leaning.
    const from = cut === 0 ? 0 : bendX(bend, CUTS[cut - 1]!) * laneW * scaleAt(CUTS[cut - 1]!);
    const to = cut < CUTS.length ? bendX(bend, CUTS[cut]!) * laneW * scaleAt(CUTS[cut]!) : from;
    const lean = low > high ? (from - to) / (low - high) : 0;
    canvas.save();
    slice.setXYWH(-2 * SPARE, high, W + 4 * SPARE, low - high);
    // Hard edges on purpose: softened ones would let a faint line through where two slices meet.
    canvas.clipRect(slice, ClipOp.Intersect, false);
    // Together with the skew this shifts a point at height y by to + lean * (y - high). With high
    // 300, low 400, from 0 and to 20, lean is -0.2: the shift is 20 at the top and 0 at the
    // bottom, where the slice below ends.
    canvas.translate(to - lean * high, 0);
    canvas.skew(lean, 0);
    canvas.drawPicture(ground);
    canvas.restore();
  }
  // A new picture is made for each bent frame, so its native memory is given back at once.
  ground.dispose();
}

/** `slide`: how far the road gives way to the side, in points. */
export function drawBackdrop(canvas: SkCanvas, kit: BackdropKit, back: Backdrop, layout: StreetLayout, light: Light, d: number, slide: number, bend: Bend = STRAIGHT): void {
  'worklet';
  const { W, hY, cx } = layout;
  // The skylines swing against the bend, by a tenth of the width when `bend.near` is 1.
  const turned = -0.1 * W * bend.near;
  layer(canvas, kit, back.sky, light, 0, 0, W, hY + 12);
  const far = back.far[0]!;
  // Centred on the road and standing on the horizon. It takes 0.35 of the slide, the near skyline
  // 0.7 and the ground all of it, which gives depth. One size serves all hours, as they were baked
  // alike.
  layer(canvas, kit, back.far, light, cx - far.w / 2 + slide * 0.35 + turned, hY - far.h, far.w, far.h);
  const near = back.near[0]!;
  layer(canvas, kit, back.near, light, slide * 0.7 + turned - SPARE, hY + 2 - near.h, near.w, near.h);

  canvas.save();
  canvas.translate(slide, 0);
  // A straight road needs no recording and no slices.
  if (bend.near === 0 && bend.far === 0) drawGround(canvas, kit, back, layout, light, d);
  else drawBentGround(canvas, kit, back, layout, light, d, bend);
  canvas.restore();
  // Comes last and does not slide, so it softens the line where skyline and ground meet.
  layer(canvas, kit, back.haze, light, 0, hY - 30, W, 68);
}
