import type { SkCanvas } from '@shopify/react-native-skia';
import { drawSprites } from '@/platform/drawSprites';
import { setFill } from '../frames/gfx';
import { SS_ARENA_R, TAU } from './arena';
import type { ArenaAssets } from './arenaAssets';
import { FLOWER, WALL_PIECES } from './arenaArt';
import type { ArenaLayout, Camera } from './arenaCamera';
import { setStroke } from './strokes';

/** Wall flowers and lines reach so far to either side. */
const EDGE = 30;

/** The angles at which a circle round the middle crosses the view: the middle one in `turn`, half their width in `half`. */
function sees(cam: Camera, { W, H }: ArenaLayout, radius: number): { turn: number; half: number } {
  'worklet';
  const view = Math.sqrt(W * W + H * H) / (2 * cam.z) + EDGE;
  const far = Math.sqrt(cam.x * cam.x + cam.y * cam.y);
  if (Math.abs(far - radius) > view) return { turn: 0, half: 0 };
  if (radius < view || far < 1) return { turn: 0, half: Math.PI };
  const cos = (far * far + radius * radius - view * view) / (2 * far * radius);
  return { turn: Math.atan2(cam.y, cam.x), half: Math.acos(Math.min(1, Math.max(-1, cos))) };
}

function drawWall(canvas: SkCanvas, assets: ArenaAssets, cam: Camera, lay: ArenaLayout): void {
  'worklet';
  const { turn, half } = sees(cam, lay, SS_ARENA_R);
  if (half === 0) return;
  canvas.drawCircle(0, 0, SS_ARENA_R, setStroke(assets.g, assets.g.ink, 1, 30));
  const piece = TAU / WALL_PIECES;
  for (let i = Math.floor((turn - half) / piece); i <= Math.ceil((turn + half) / piece); i++) {
    canvas.save();
    canvas.rotate((i * 360) / WALL_PIECES, 0, 0);
    canvas.drawPicture(assets.art.wall);
    canvas.restore();
  }
}

/** The ring that closes in, and all that lies outside of it. */
function drawZone(canvas: SkCanvas, assets: ArenaAssets, cam: Camera, lay: ArenaLayout, zone: number, now: number): void {
  'worklet';
  if (zone >= SS_ARENA_R - 1) return;
  const { g, zoneDash } = assets;
  const px = 1 / cam.z;
  const beat = lay.calm === 1 ? 0 : Math.sin(now / 180);
  canvas.drawCircle(0, 0, (SS_ARENA_R + zone) / 2, setStroke(g, assets.zone, 0.24 + 0.05 * beat, SS_ARENA_R - zone));
  const { turn, half } = sees(cam, lay, zone);
  if (half === 0) return;
  canvas.drawCircle(0, 0, zone, setStroke(g, g.ink, 0.5, 6 * px));
  canvas.drawCircle(0, 0, zone, setStroke(g, assets.zone, 1, 3.4 * px));
  // Only the part in view is dashed. It begins where a dash does, so that none of them jumps.
  const ring = zone + 9 * px;
  const dash = 32 / ring;
  const drift = lay.calm === 1 ? 0 : (now / 2600) % TAU;
  const from = Math.floor((turn - half - drift) / dash) * dash + drift;
  assets.to.setXYWH(-ring, -ring, 2 * ring, 2 * ring);
  zoneDash.setColor(g.white);
  zoneDash.setAlphaf(0.8);
  zoneDash.setStrokeWidth(3 * px);
  canvas.drawArc(assets.to, (from * 360) / TAU, ((2 * half + dash) * 360) / TAU, false, zoneDash);
}

/** Sweets glimmer colour by colour. */
function drawFood(canvas: SkCanvas, { art, sync, sprite }: ArenaAssets, lay: ArenaLayout, now: number): void {
  'worklet';
  for (let k = 0; k < sync.places.length; k++) {
    if (sync.places[k]!.length === 0) continue;
    sprite.setAlphaf(lay.calm === 1 ? 1 : 0.86 + 0.14 * Math.sin(now / 260 + 1.7 * k));
    drawSprites(canvas, art.food.img, sync.sources[k]!, sync.places[k]!, sprite);
  }
}

/** All that lies under the snakes, in units of the arena. */
export function drawGround(canvas: SkCanvas, assets: ArenaAssets, cam: Camera, lay: ArenaLayout, zone: number, now: number): void {
  'worklet';
  const { art, g } = assets;
  canvas.drawCircle(0, 0, SS_ARENA_R, art.floor);
  const middle = FLOWER / 2 + Math.sqrt(lay.W * lay.W + lay.H * lay.H) / (2 * cam.z);
  if (cam.x * cam.x + cam.y * cam.y < middle * middle) {
    setFill(g, g.white, 1);
    canvas.drawImageRect(art.flower.img, art.flower.src, assets.flowerTo, g.fill);
  }
  drawZone(canvas, assets, cam, lay, zone, now);
  drawWall(canvas, assets, cam, lay);
  drawFood(canvas, assets, lay, now);
}
