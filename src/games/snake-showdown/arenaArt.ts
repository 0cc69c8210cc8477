/*
 * Paints the arena's still art in one go and keeps it in a module variable until the lease
 * callback empties that again. One shared paint serves every painter, so each drawing call must be
 * done before the paint is set up for the next. The wall is recorded as drawing commands, while
 * the rest is baked into images, with cells side by side where there is one for each colour or
 * skin. Whoever draws from such a sheet has to cut it by the same cell sizes, which is why they
 * are exported.
 */
import { ClipOp, FilterMode, MipmapMode, PaintStyle, type SkCanvas, type SkPaint, type SkPicture, Skia, StrokeCap, StrokeJoin, TileMode } from '@shopify/react-native-skia';
import { collectImages, disposeImages, makeArtLease } from '../frames/artLease';
import { bake } from '../frames/bake';
import { SS_ARENA_R, SS_FOOD_COLORS, SS_SKINS, TAU } from './arena';
import { COIN_BANDS, COIN_SPOTS, GROUND, INK, SKIN_DARK, SKIN_PATTERN_OF, SKIN_SPOT, SPOT_R } from './snakeLook';

/** The kolam comes back after so many units. */
const TILE = 480;
const STEP = 120;
/**
 * Pixels baked for a unit: the floor tile is 480 × 1.5 = 720 pixels wide, and paintAll scales it
 * back to units.
 */
const TILE_PX = 1.5;
/** The flower in the middle of the arena, where the zone closes. */
export const FLOWER = 480;
export const SPR = 64;
export const SPR_CORE = 16;
export const COIN = 12;
export const WALL_PIECES = 40;
const FLOWERS = 8;

const PETAL = 'M0 0Q16-15 0-34Q-16-15 0 0Z';
const CROWN = 'M-18 0-22-20-9-11 0-27 9-11 22-20 18 0Q0 5-18 0Z';
const JEWELS = [[0, -28, 4, '#FF4B5C'], [-22, -21, 3.2, '#4FC3F7'], [22, -21, 3.2, '#4FC3F7']] as const; // prettier-ignore

/** One pen, dipped anew for each line. */
function makePen() {
  const paint = Skia.Paint();
  paint.setAntiAlias(true);
  paint.setStrokeCap(StrokeCap.Round);
  paint.setStrokeJoin(StrokeJoin.Round);
  // Both functions hand out the same paint, so a result holds only until the next call of either.
  // Alpha is set after the colour, because setColor would overwrite it.
  const fill = (colour: string, alpha = 1): SkPaint => {
    paint.setStyle(PaintStyle.Fill);
    paint.setColor(Skia.Color(colour));
    paint.setAlphaf(alpha);
    return paint;
  };
  const line = (colour: string, width: number, alpha = 1): SkPaint => {
    fill(colour, alpha);
    paint.setStyle(PaintStyle.Stroke);
    paint.setStrokeWidth(width);
    return paint;
  };
  return { fill, line };
}
type Pen = ReturnType<typeof makePen>;

const shape = (d: string) => Skia.Path.MakeFromSVGString(d)!;

/**
 * Draws around a new origin, turned by degrees and scaled. Stroke widths scale along: the kolam's
 * line of 3 at size 2.6 comes out 7.8 units wide.
 */
function at(canvas: SkCanvas, x: number, y: number, size: number, turn: number, draw: () => void): void {
  canvas.save();
  canvas.translate(x, y);
  canvas.rotate(turn, 0, 0);
  canvas.scale(size, size);
  draw();
  canvas.restore();
}

function paintKolam(canvas: SkCanvas, pen: Pen, x: number, y: number): void {
  const petal = shape(PETAL);
  for (let i = 0; i < 4; i++) {
    at(canvas, x, y, 2.6, 90 * i, () => {
      canvas.drawPath(petal, pen.line(GROUND.chalk, 3));
      canvas.drawCircle(0, -20, 3, pen.fill(GROUND.chalk));
    });
    at(canvas, x, y, 2.6, 90 * i + 45, () => canvas.drawCircle(0, -30, 2.6, pen.fill(GROUND.chalk)));
  }
}

/** A swept yard: grid, chalk dots, and a kolam in the middle of each tile. */
const bakeFloor = (pen: Pen) =>
  bake(TILE, TILE, TILE_PX, (canvas) => {
    canvas.drawRect(Skia.XYWHRect(0, 0, TILE, TILE), pen.fill(GROUND.floor));
    // Lines at 0 and at TILE are cut in half by the edge; the halves of neighbouring tiles make up
    // one full line, so the repeat shows no seam.
    for (let v = 0; v <= TILE; v += STEP) {
      canvas.drawLine(v, 0, v, TILE, pen.line(GROUND.grid, 3.4));
      canvas.drawLine(0, v, TILE, v, pen.line(GROUND.grid, 3.4));
    }
    for (let x = 0; x <= TILE; x += STEP) for (let y = 0; y <= TILE; y += STEP) if (x !== TILE / 2 || y !== TILE / 2) canvas.drawCircle(x, y, 5, pen.fill(GROUND.chalk));
    paintKolam(canvas, pen, TILE / 2, TILE / 2);
  });

const bakeFlower = (pen: Pen) =>
  bake(FLOWER, FLOWER, TILE_PX, (canvas) => {
    const petal = shape(PETAL);
    for (let i = 0; i < 8; i++) {
      // A petal is 34 long, so at size 6 it reaches 204 units and stays inside the ring of dots at
      // 230. The sizes of nested calls multiply: the inner petal is drawn at 6 × 0.4 = 2.4.
      at(canvas, FLOWER / 2, FLOWER / 2, 6, 45 * i, () => {
        canvas.drawPath(petal, pen.line(GROUND.chalk, 2.4));
        at(canvas, 0, -12, 0.4, 0, () => canvas.drawPath(petal, pen.line(GROUND.chalk, 4)));
      });
    }
    for (let i = 0; i < 64; i++) {
      const angle = (i / 64) * TAU;
      canvas.drawCircle(FLOWER / 2 + 230 * Math.cos(angle), FLOWER / 2 + 230 * Math.sin(angle), 3.2, pen.fill(GROUND.chalk, 0.9));
    }
  });

/** A few marigolds; turned, they make the whole wall. */
function recordWall(pen: Pen): SkPicture {
  const recorder = Skia.PictureRecorder();
  const canvas = recorder.beginRecording();
  const span = TAU / WALL_PIECES;
  const places = Array.from({ length: FLOWERS }, (_, i) => {
    // Half a step of room at both ends keeps the spacing even across pieces. A piece spans 360 /
    // 40 = 9 degrees, its flowers stand 1.125 apart from −3.94 to 3.94, and the next piece goes on
    // 1.125 further.
    const angle = ((i + 0.5) / FLOWERS - 0.5) * span;
    return [SS_ARENA_R * Math.cos(angle), SS_ARENA_R * Math.sin(angle)] as const;
  });
  for (const [x, y] of places) canvas.drawCircle(x, y, 11.5, pen.fill(GROUND.flower));
  // Hearts come in a second pass, so that no neighbouring flower can cover one.
  for (const [x, y] of places) canvas.drawCircle(x, y, 5.6, pen.fill(GROUND.heart));
  return recorder.finishRecordingAsPicture();
}

/** Sweets in a row, one cell a colour. */
const bakeFood = (pen: Pen) =>
  bake(SPR * SS_FOOD_COLORS.length, SPR, 1, (canvas) => {
    for (const [k, colour] of SS_FOOD_COLORS.entries()) {
      const [x, y] = [(k + 0.5) * SPR, SPR / 2];
      // The glow reaches 30.4 units from the middle of a cell that has 32, so it doesn't spill
      // into the next colour.
      canvas.drawCircle(x, y, SPR_CORE * 1.9, pen.fill(colour, 0.22));
      canvas.drawCircle(x, y, SPR_CORE + 3.6, pen.fill(INK, 0.85));
      canvas.drawCircle(x, y, SPR_CORE, pen.fill(colour));
      canvas.drawCircle(x - 0.3 * SPR_CORE, y - 0.32 * SPR_CORE, 0.32 * SPR_CORE, pen.fill('#FFFFFF', 0.95));
    }
  });

/** The skins as coins, for names and the map. */
const bakeCoins = (pen: Pen, density: number) =>
  bake(COIN * SS_SKINS.length, COIN, density, (canvas) => {
    for (const [skin, colour] of SS_SKINS.entries()) {
      const r = COIN / 2 - 1;
      at(canvas, (skin + 0.5) * COIN, COIN / 2, r, 0, () => {
        // The white rim has to come before the clip, which cuts all that follows to the unit
        // circle. The colour is drawn a little larger, at 1.1, so that the clip alone makes its
        // edge. The restore in `at` lifts the clip before the next coin.
        canvas.drawCircle(0, 0, 1.18, pen.fill('#FFFFFF'));
        const round = Skia.PathBuilder.Make().addCircle(0, 0, 1).build();
        canvas.clipPath(round, ClipOp.Intersect, true);
        canvas.drawCircle(0, 0, 1.1, pen.fill(colour));
        const pattern = SKIN_PATTERN_OF(skin);
        for (const { d, width } of COIN_BANDS[pattern]!) canvas.drawPath(shape(d), pen.line(SKIN_DARK[skin]!, width));
        if (pattern === 2) for (const [x, y] of COIN_SPOTS) canvas.drawCircle(x, y, SPOT_R, pen.fill(SKIN_SPOT[skin]!));
      });
    }
  });

const bakeCrown = (pen: Pen, density: number) =>
  bake(56, 44, density, (canvas) =>
    at(canvas, 28, 38, 1, 0, () => {
      const crown = shape(CROWN);
      canvas.drawPath(crown, pen.fill('#FFD23F'));
      canvas.drawPath(shape('M-11-4Q0-1 11-4'), pen.line('#FFF2A8', 3));
      // The outline follows the fill and the gleam, to cover their edges; the jewels then sit on
      // top of it.
      canvas.drawPath(crown, pen.line(INK, 3.4));
      for (const [x, y, r, colour] of JEWELS) {
        canvas.drawCircle(x, y, r + 1.6, pen.fill(INK));
        canvas.drawCircle(x, y, r, pen.fill(colour));
      }
    }),
  );

function paintAll(density: number) {
  const pen = makePen();
  const tile = bakeFloor(pen);
  const floor = Skia.Paint();
  // A shader works in image pixels. This matrix shrinks them by 1 / 1.5, so that the 720 pixels
  // repeat every 480 units.
  const toUnits = Skia.Matrix();
  toUnits.scale(1 / TILE_PX, 1 / TILE_PX);
  floor.setShader(tile.img.makeShaderOptions(TileMode.Repeat, TileMode.Repeat, FilterMode.Linear, MipmapMode.None, toUnits));
  return { tile, floor, flower: bakeFlower(pen), wall: recordWall(pen), food: bakeFood(pen), coins: bakeCoins(pen, density), crown: bakeCrown(pen, density) };
}

export type ArenaArt = ReturnType<typeof paintAll>;

/**
 * The density counts only for the call that fills this; later calls get the same art, whatever
 * they ask for.
 */
let art: ArenaArt | null = null;

/** Painted once, then kept for the next match. */
export const getArenaArt = (density: number): ArenaArt => (art ??= paintAll(Math.max(2, density)));

/**
 * The images are gathered before the variable is cleared, and disposed of after it, so getArenaArt
 * paints anew instead of handing out dead images.
 */
export const artLease = makeArtLease(() => {
  const images = collectImages(art);
  art = null;
  disposeImages(images);
});
