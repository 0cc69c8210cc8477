/*
 * Draws one snake in arena units, from the back to the front: glow or shadow, dark outline,
 * colour, pattern, shine, head, eyes and crown. The body comes from prepared paths, blended
 * between two snapshots by `f`, while the head is placed from the feed. When the wish carries a
 * heading that the snapshot doesn't have yet, the head is shifted and a thick line joins it to the
 * neck. Paints in `assets` are shared and set anew before each shape.
 */
import type { SkCanvas, SkPath } from '@shopify/react-native-skia';
import { setFill } from '../frames/gfx';
import { SS_SPEED } from './arena';
import type { ArenaAssets } from './arenaAssets';
import type { ArenaLayout, Camera } from './arenaCamera';
import { type Feed, headA, headX, headY, pt } from './blend';
import { setStroke } from './strokes';

/** A head is a little wider than its neck. */
const HEAD = 1.16;
/**
 * Width of the outline in points; dividing it by the zoom keeps it equally thick on the glass at
 * any zoom.
 */
const INK_PX = 1.7;
/** How long a mouth stays open after a bite. */
const BITE_S = 0.16;

/** What is known of a snake besides its snapshot. Without a finger on it, `ahead` and `look` are no numbers. */
export interface HeadWish {
  /** The heading that the drawn head has already. */
  ahead: number;
  /** Where its player wants to go. */
  look: number;
  /**
   * Multiplied by SS_SPEED it gives the distance for which the head is guessed. At 0 or below
   * nothing is guessed.
   */
  lat: number;
  leads: boolean;
  /** Seconds since it ate. */
  fed: number;
}

/**
 * Null tells the caller to draw the newest path as it is. Otherwise the result is a new path that
 * the caller must dispose of. Skia gives the weight to `now`, so an `f` of 0.25 is a quarter new
 * and three quarters old.
 */
function blended(now: SkPath, old: SkPath | null, f: number): SkPath | null {
  'worklet';
  return old && f < 1 ? now.interpolate(old, f) : null;
}

function drawEyes(canvas: SkCanvas, assets: ArenaAssets, i: number, skin: number, turned: number, boosts: boolean, scared: boolean, now: number): void {
  'worklet';
  const { g } = assets;
  // Eyes shut for 120 of every 4200 ms. The shift by `i` keeps neighbours from blinking together:
  // snake 0 starts at 0, snake 1 at 2467.
  const blinks = (now + 1733 * i) % 4200 < 120;
  setFill(g, blinks ? assets.dark[skin]! : g.white, 1);
  canvas.drawCircle(0.42, -0.5, 0.44, g.fill);
  canvas.drawCircle(0.42, 0.5, 0.44, g.fill);
  if (blinks) {
    canvas.drawPath(assets.lids, setStroke(g, g.ink, 1, 0.2));
    return;
  }
  const reach = boosts ? 0.2 : 0.15;
  // The canvas is already turned with the head, so `turned` is relative to it and 0 looks straight
  // ahead.
  const x = 0.42 + reach * Math.cos(turned);
  const y = reach * Math.sin(turned);
  setFill(g, g.ink, 1);
  canvas.drawCircle(x, y - 0.5, scared ? 0.15 : 0.25, g.fill);
  canvas.drawCircle(x, y + 0.5, scared ? 0.15 : 0.25, g.fill);
  if (boosts) canvas.drawPath(assets.brows, setStroke(g, g.ink, 1, 0.24));
}

/** In units of the arena. `f` is how far the newest moment has come. */
export function drawSnake(canvas: SkCanvas, assets: ArenaAssets, feed: Feed, i: number, f: number, cam: Camera, lay: ArenaLayout, now: number, wish: HeadWish): void {
  'worklet';
  const { b } = feed;
  const length = b.sl[i]!;
  const paths = assets.sync.bodies[i];
  if (length <= 0 || !paths) return;
  const r = b.sr[i]!;
  const x = headX(feed, i, f);
  const y = headY(feed, i, f);
  // Only the head is tested, so the margin has to allow for the body trailing behind: length 20
  // and radius 10 give 200 units.
  const margin = 9 * length + 2 * r;
  if (Math.abs(x - cam.x) > lay.W / (2 * cam.z) + margin || Math.abs(y - cam.y) > lay.H / (2 * cam.z) + margin) return;

  const { g } = assets;
  const skin = b.sk[i]! % assets.skin.length;
  const color = assets.skin[skin]!;
  const boosts = b.sb[i] === 1;
  const plain = lay.lq === 1;
  const edge = INK_PX / cam.z;
  const heading = headA(feed, i, f);
  // NaN fails this test, which is how a snake without a finger on it keeps its snapshot heading.
  const guessed = Number.isFinite(wish.ahead) && wish.lat > 0;
  const way = guessed ? wish.ahead : heading;
  // Swaps the stretch covered along the old heading for the same stretch along the new one.
  // Turning from 0 to a quarter turn with a stretch of 20 moves the head by (-20, 20); equal
  // headings move it by nothing.
  const hx = guessed ? x + (Math.cos(way) - Math.cos(heading)) * SS_SPEED * wish.lat : x;
  const hy = guessed ? y + (Math.sin(way) - Math.sin(heading)) * SS_SPEED * wish.lat : y;

  if (paths.body && paths.tail) {
    const newBody = blended(paths.body, paths.oldBody, f);
    const newTail = blended(paths.tail, paths.oldTail, f);
    const body = newBody ?? paths.body;
    const tail = newTail ?? paths.tail;
    if (!plain && boosts) {
      canvas.drawPath(body, setStroke(g, assets.light[skin]!, 0.36 + 0.1 * Math.sin(now / 55), 2 * r + 14 / cam.z));
    } else if (!plain) {
      canvas.save();
      canvas.translate(0.22 * r, 0.42 * r);
      canvas.drawPath(body, setStroke(g, g.ink, 0.3, 2 * r + edge));
      canvas.restore();
    }
    // Both outlines are laid before any colour, so that no dark seam shows where tail and body
    // meet. The tail is a filled shape and the body a stroked line, hence the different widths.
    canvas.drawPath(tail, setStroke(g, g.ink, 1, 2 * edge));
    canvas.drawPath(body, setStroke(g, g.ink, 1, 2 * (r + edge)));
    setFill(g, color, 1);
    canvas.drawPath(tail, g.fill);
    canvas.drawPath(body, setStroke(g, color, 1, 2 * r));
    const pattern = assets.pattern[skin]!;
    const band = assets.bands[pattern]!;
    band.setColor(pattern === 2 ? assets.spot[skin]! : assets.dark[skin]!);
    band.setStrokeWidth(pattern === 2 ? 0.98 * r : 2 * r);
    // Patterns 0 and 1 lie under the shine, pattern 2 on top of it.
    if (!plain && pattern < 2) canvas.drawPath(body, band);
    canvas.save();
    canvas.translate(-0.34 * r, -0.42 * r);
    canvas.drawPath(body, setStroke(g, assets.light[skin]!, 0.8, 0.26 * r));
    canvas.restore();
    if (!plain && pattern === 2) canvas.drawPath(body, band);
    // Only the blended copies are freed. The paths in `sync` are still needed for later frames.
    newBody?.dispose();
    newTail?.dispose();
  }
  if (guessed) {
    const neck = Math.min(3, length - 1);
    canvas.drawLine(pt(feed, i, neck, 0, f), pt(feed, i, neck, 1, f), hx, hy, setStroke(g, color, 1, 1.9 * r));
  }

  const size = r * HEAD;
  canvas.save();
  canvas.translate(hx, hy);
  // The inner save holds turn and scale for the head alone; the crown needs the outer one, where
  // it stays upright.
  canvas.save();
  canvas.rotate((way * 180) / Math.PI, 0, 0);
  canvas.scale(size, size);
  if (wish.fed < BITE_S) {
    // The open mouth is drawn first, so the head covers all but its front.
    setFill(g, g.ink, 1);
    canvas.drawCircle(1.02, 0, 0.42, g.fill);
    setFill(g, assets.tongue, 1);
    canvas.drawCircle(1.06, 0, 0.26, g.fill);
  }
  canvas.drawPath(assets.head, setStroke(g, g.ink, 1, (2 * edge) / size));
  setFill(g, color, 1);
  canvas.drawPath(assets.head, g.fill);
  // Judged by the snapshot's position, not by the guessed one.
  const outside = x * x + y * y > b.zone * b.zone;
  drawEyes(canvas, assets, i, skin, Number.isFinite(wish.look) ? wish.look - way : 0, boosts, outside, now);
  canvas.restore();
  if (wish.leads) {
    const { crown } = assets.art;
    // At least 24 points wide on the glass, so that the leader can be told when zoomed out.
    const wide = Math.max(2.6 * size, 24 / cam.z);
    setFill(g, g.white, 1);
    assets.to.setXYWH(-wide / 2, -0.7 * size - (wide * 38) / 56, wide, (wide * 44) / 56);
    canvas.drawImageRect(crown.img, crown.src, assets.to, g.fill);
  }
  canvas.restore();
}
