/*
 * Turns a burst into draw calls for one moment of its progress. `canvasShot` prepares plain
 * numbers and parsed colours once; `drawBurst` then picks separate shapes or a single batch of
 * sprites. Both ways ask `particleAt` for each particle, which writes into the shared `kit.at`, so
 * those values must be used before the next call.
 */
import { type SkCanvas, type SkColor, Skia } from '@shopify/react-native-skia';
import { drawSprites } from '@/platform/drawSprites';
import { type BurstShot, KIND_CODE, PER_SLOT, particleAt } from './particleRules';
import { CELL, C_DISC, C_GLOW, C_SPARK, C_STAR, SPR, bakeSprites } from './particleSprites';

/** What the canvas knows of a burst. */
export interface CanvasShot {
  code: number;
  count: number;
  size: number;
  params: readonly number[];
  colors: readonly SkColor[];
  ox: number;
  oy: number;
}

/**
 * The count is capped at the 24 places the kit has for each half. An empty colour list becomes
 * white, as the drawing code takes `i % colors.length`, which is NaN for a length of 0.
 */
export const canvasShot = ({ kind, count, size, params, colors, origin: [ox, oy] }: BurstShot): CanvasShot => ({
  code: KIND_CODE[kind],
  count: Math.min(count, PER_SLOT),
  size,
  params,
  colors: (colors.length > 0 ? colors : ['white']).map((color) => Skia.Color(color)),
  ox,
  oy,
});

/** Made once and written over in every frame. The first half are glows, the second half what lies on them. */
export function makeParticleKit() {
  const paint = Skia.Paint();
  paint.setAntiAlias(true);
  // `make` runs for each of the 48 entries: they are changed in place, so a shared object would
  // give them all the same values.
  const entries = <T>(make: () => T) => Array.from({ length: 2 * PER_SLOT }, make);
  return {
    paint,
    sprites: bakeSprites(),
    spritePaint: paint.copy(),
    strip: Skia.RRectXY(Skia.XYWHRect(-0.5, -0.25, 1, 0.5), 0.12, 0.12),
    transforms: entries(() => Skia.RSXform(0, 0, -99, -99)),
    sources: entries(() => Skia.XYWHRect(0, 0, CELL, CELL)),
    colors: entries(() => Float32Array.of(1, 1, 1, 0)),
    at: [0, 0, 0, 0, 0, 0],
  };
}
type ParticleKit = ReturnType<typeof makeParticleKit>;

/**
 * All 48 entries go to `drawSprites` together, so an unused one has to be made invisible, or it
 * would still show what an earlier frame left there.
 */
function hideEntry(kit: ParticleKit, entry: number): void {
  'worklet';
  kit.transforms[entry]!.set(0, 0, -99, -99);
  kit.colors[entry]![3] = 0;
}

function setEntry(
  kit: ParticleKit,
  entry: number,
  cell: number,
  radius: number,
  degrees: number,
  color: SkColor,
  alpha: number,
): void {
  'worklet';
  const scale = radius / SPR;
  const turn = (degrees * Math.PI) / 180;
  const cos = scale * Math.cos(turn);
  const sin = scale * Math.sin(turn);
  const half = CELL / 2;
  // The transform places the cell's top left corner, so the turned half cell is taken off to bring
  // its middle to `at`. Radius 13 without a turn gives scale 0.5 and a shift of 16 px.
  kit.transforms[entry]!.set(cos, sin, kit.at[0]! - (cos - sin) * half, kit.at[1]! - (sin + cos) * half);
  kit.sources[entry]!.setXYWH(cell * CELL, 0, CELL, CELL);
  const tint = kit.colors[entry]!;
  tint[0] = color[0]!;
  tint[1] = color[1]!;
  tint[2] = color[2]!;
  tint[3] = Math.min(1, Math.max(0, alpha));
}

function drawShapes(canvas: SkCanvas, kit: ParticleKit, k: number, shot: CanvasShot): void {
  'worklet';
  const { paint, at } = kit;
  for (let i = 0; i < shot.count; i++) {
    if (!particleAt(k, shot.params, i, shot.ox, shot.oy, shot.code, at)) continue;
    // The colour brings its own alpha, so the opacity has to be set after it.
    paint.setColor(shot.colors[i % shot.colors.length]!);
    paint.setAlphaf(at[5]!);
    canvas.save();
    canvas.translate(at[0]!, at[1]!);
    canvas.rotate(at[2]!, 0, 0);
    if (shot.code === 0) {
      // The strip measures 1 by 0.5, so size 9 at full scale gives 9 by 4.5 px. The x-scale swings
      // through zero, which makes the paper seem to flip.
      canvas.scale(shot.size * at[3]!, shot.size * at[4]!);
      canvas.drawRRect(kit.strip, paint);
    } else {
      canvas.drawCircle(0, 0, shot.size * 0.38 * at[4]!, paint);
    }
    canvas.restore();
  }
}

function drawStars(canvas: SkCanvas, kit: ParticleKit, k: number, shot: CanvasShot): void {
  'worklet';
  const { at } = kit;
  let seen = false;
  // Runs over all places, not just `count`, to hide those that this burst leaves free.
  for (let i = 0; i < PER_SLOT; i++) {
    const core = PER_SLOT + i;
    if (i >= shot.count || !particleAt(k, shot.params, i, shot.ox, shot.oy, shot.code, at)) {
      hideEntry(kit, i);
      hideEntry(kit, core);
      continue;
    }
    seen = true;
    const color = shot.colors[i % shot.colors.length]!;
    const opacity = at[5]!;
    if (shot.code === 3) {
      hideEntry(kit, i);
      setEntry(kit, core, C_DISC, shot.size * 0.38 * at[4]!, 0, color, opacity);
    } else {
      const spark = shot.code === 2;
      const radius = shot.size * (spark ? 0.95 : 0.8) * at[4]!;
      // A star of size 9 at full scale has radius 7.2 and a glow of 7.2 * 1.6 + 5 = 16.52.
      setEntry(kit, i, C_GLOW, radius * 1.6 + 5, 0, color, 0.55 * opacity);
      setEntry(kit, core, spark ? C_SPARK : C_STAR, radius, at[2]!, color, opacity);
    }
  }
  if (!seen) return;
  drawSprites(canvas, kit.sprites!, kit.sources, kit.transforms, kit.spritePaint, kit.colors);
}

/** Draws one burst at this part of its time. */
export function drawBurst(canvas: SkCanvas, kit: ParticleKit, k: number, shot: CanvasShot | null): void {
  'worklet';
  if (!shot || k <= 0 || k >= 1) return;
  if (shot.code === 0 || !kit.sprites) drawShapes(canvas, kit, k, shot);
  else drawStars(canvas, kit, k, shot);
}
