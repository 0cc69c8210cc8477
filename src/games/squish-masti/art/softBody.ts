import { FilterMode, MipmapMode, type SkCanvas, Skia, TileMode } from '@shopify/react-native-skia';
import { drawFan } from '@/platform/drawSprites';
import { dentAt, pressure, radiusAt } from '../blobShape';
import { TIER_N } from '../snacks';
import type { SquishWorld } from '../squishWorld';
import type { MascotArt } from './squishArt';

/**
 * A snack is its picture on a soft sheet: a fan of triangles whose rim follows the dents, so that markings, hands
 * and outline give way together. One call draws it.
 */

const FAN = 24;
/** The rim lies on an oval round all that is drawn of a snack, crown and leaves included. */
const WIDE = 1.46;
const TALL = 1.46;
const UP = 0.2;

function rimAt(angle: number): number {
  const c = Math.cos(angle) / WIDE;
  const s = Math.sin(angle) / TALL;
  const b = (s * UP) / TALL;
  const a = c * c + s * s;
  return (-b + Math.sqrt(b * b - a * ((UP * UP) / (TALL * TALL) - 1))) / a;
}

const ANGLES = Array.from({ length: FAN + 1 }, (_, k) => (k / FAN) * 2 * Math.PI);
const COS = ANGLES.map(Math.cos);
const SIN = ANGLES.map(Math.sin);
const RIM = ANGLES.map(rimAt);
const REST = Array.from({ length: TIER_N }, (_, tier) => ANGLES.map((angle) => radiusAt(tier, angle)));

export function makeSoftBody({ sheet, snacks }: MascotArt) {
  const paint = Skia.Paint();
  paint.setShader(sheet.image.makeShaderOptions(TileMode.Clamp, TileMode.Clamp, FilterMode.Linear, MipmapMode.None));
  const point = (x: number, y: number) => ({ x, y });
  return {
    paint,
    points: Array.from({ length: FAN + 2 }, () => point(0, 0)),
    /** Where each point of a tier's fan lies on the sheet. */
    texture: snacks.map((cell) => {
      const unit = 100 * sheet.px[cell]!;
      const x = sheet.x[cell]! + sheet.footX[cell]!;
      const y = sheet.y[cell]! + sheet.footY[cell]!;
      return [point(x, y), ...ANGLES.map((_, k) => point(x + COS[k]! * RIM[k]! * unit, y + SIN[k]! * RIM[k]! * unit))];
    }),
  };
}
export type SoftBody = ReturnType<typeof makeSoftBody>;

/** Draws a snack of radius `r` at x, y. Without a place in the jar (`i` below 0) nothing presses on it. */
export function drawSoft(canvas: SkCanvas, soft: SoftBody, w: SquishWorld, i: number, tier: number, x: number, y: number, r: number, squash: number): void {
  'worklet';
  const { points } = soft;
  const rest = REST[tier]!;
  const pressed = i >= 0 && w.cN[i]! > 0;
  // What is pressed in here swells where it is free.
  const bulge = pressed ? Math.min(0.12, 0.22 * pressure(w, i)) : 0;
  const wide = r * (1 + squash);
  const tall = r * (1 - squash);
  const low = y + 0.9 * squash * r;
  points[0]!.x = x;
  points[0]!.y = low;
  for (let k = 0; k <= FAN; k++) {
    const c = COS[k]!;
    const s = SIN[k]!;
    const out = RIM[k]! * (pressed ? 1 + (bulge - dentAt(w, i, c, s)) / rest[k]! : 1);
    const to = points[k + 1]!;
    to.x = x + c * out * wide;
    to.y = low + s * out * tall;
  }
  drawFan(canvas, points, soft.texture[tier]!, soft.paint);
}
