/*
 * Bakes a strip of four white shapes, 256 by 64 px, into one image. `bakeSprites` draws them on a
 * surface, reads the pixels back and builds an image of its own from those bytes, so that surface
 * and snapshot can be disposed of. The exported cell numbers tell other code where each shape
 * lies.
 */
import { AlphaType, ColorType, type SkImage, type SkSurface, Skia, TileMode } from '@shopify/react-native-skia';

/** White shapes side by side, which take the colour of each particle. */
export const CELL = 64;
/**
 * Radius of a shape in its cell: 32 - 26 leaves 6 px free on each side.
 */
export const SPR = 26;
export const C_STAR = 0;
export const C_SPARK = 1;
export const C_DISC = 2;
export const C_GLOW = 3;

const MIDDLE = CELL / 2;
const GLOW_RADIUS = 31;

/** Colours stand multiplied by their alpha, or soft edges would turn grey when a sprite is scaled. */
const INFO = { width: 4 * CELL, height: CELL, alphaType: AlphaType.Premul, colorType: ColorType.RGBA_8888 };

/**
 * Ten points, alternately on the outer and inner radius, 36 degrees apart; the first is 0, -1, the
 * tip at the top.
 */
function starPath(): string {
  const points = Array.from({ length: 10 }, (_, i) => {
    const radius = i % 2 === 0 ? 1 : 0.382;
    const angle = (i * Math.PI) / 5 - Math.PI / 2;
    return `${radius * Math.cos(angle)} ${radius * Math.sin(angle)}`;
  });
  return `M${points.join('L')}Z`;
}

const SPARK = 'M0 -1Q0.12 -0.12 1 0Q0.12 0.12 0 1Q-0.12 0.12 -1 0Q-0.12 -0.12 0 -1Z';

function makeSurface(): SkSurface | null {
  return Skia.Surface.Make(INFO.width, INFO.height) ?? Skia.Surface.MakeOffscreen(INFO.width, INFO.height);
}

/** Null when the platform can't make it; particles are plain circles then. */
export function bakeSprites(): SkImage | null {
  try {
    const surface = makeSurface();
    if (!surface) return null;
    const canvas = surface.getCanvas();
    const paint = Skia.Paint();
    paint.setAntiAlias(true);
    paint.setColor(Skia.Color('white'));

    // The index in this list is the cell, so the order must match `C_STAR` and `C_SPARK`. Both
    // paths have radius 1 until they are scaled.
    [starPath(), SPARK].forEach((shape, cell) => {
      canvas.save();
      canvas.translate(cell * CELL + MIDDLE, MIDDLE);
      canvas.scale(SPR, SPR);
      canvas.drawPath(Skia.Path.MakeFromSVGString(shape)!, paint);
      canvas.restore();
    });
    canvas.drawCircle(C_DISC * CELL + MIDDLE, MIDDLE, SPR, paint);
    const centre = Skia.Point(C_GLOW * CELL + MIDDLE, MIDDLE);
    const fading = ['#FFFFFFFF', '#FFFFFF8C', '#FFFFFF00'].map((color) => Skia.Color(color));
    // Alpha falls from 1 to about 0.55 at 12.4 px and to 0 at 31 px, just inside the cell;
    // clamping keeps the corners clear.
    paint.setShader(Skia.Shader.MakeRadialGradient(centre, GLOW_RADIUS, fading, [0, 0.4, 1], TileMode.Clamp));
    canvas.drawRect(Skia.XYWHRect(C_GLOW * CELL, 0, CELL, CELL), paint);

    surface.flush();
    const drawn = surface.makeImageSnapshot();
    const pixels = drawn.readPixels(0, 0, INFO) as Uint8Array | null;
    drawn.dispose();
    surface.dispose();
    return pixels && Skia.Image.MakeImage(INFO, Skia.Data.fromBytes(pixels), 4 * INFO.width);
  } catch {
    return null;
  }
}
