/*
 * Paints the words of the street into one square picture and tells where each sign lies on it.
 * paintSigns waits for the typefaces, goes through SIGNS in their order, sets them side by side in
 * rows and lets paint draw each one within its own rectangle. It then reads the pixels back and
 * frees the surface. The areas are fractions of the sheet, so they only fit the pixels returned
 * with them.
 */
import { AlphaType, ColorType, type SkCanvas, type SkTypeface, Skia } from '@shopify/react-native-skia';
import { loadTypefaces, typefaces } from '@/games/frames/typefaces';
import type { Pixels } from '@/games/stage3d/kit/pixels';
import type { SignArea } from '@/games/stage3d/toon/Geo';

interface Sign {
  text: string;
  w: number;
  h: number;
  board: string;
  ink: string;
  /** The thrown shadow of the letters. */
  shade: string;
  frame?: string;
  /** Letters by the height of the board. */
  size?: number;
  plain?: boolean;
}

const front = (text: string, board: string, ink: string, shade: string): Sign => ({ text, w: 256, h: 30, board, ink, shade });
/**
 * A line break in the text makes the board 69 high in place of 49, to hold two lines.
 */
const stall = (text: string): Sign => ({
  text, w: 128, h: text.includes('\n') ? 69 : 49, board: '#F6D9A2', ink: '#9C1A14', shade: '#E8B25C', frame: '#C4702A', size: 0.8,
}); // prettier-ignore

/** Everything that is written in the street. */
const SIGNS = {
  cafe: front('IRANI CAFE', '#FFC21A', '#0E1A1F', '#FFE9A3'),
  medical: front('+ MEDICAL', '#FFFFFF', '#1E8A2E', '#CBE8C6'),
  biryani: front('BIRYANI HOUSE', '#C9262B', '#FFE27A', '#7A1210'),
  tailor: front('RAJU TAILOR', '#1C6FB0', '#FFFFFF', '#0C3F6B'),
  mobile: front('MOBILE REPAIR', '#7A3FB0', '#FFE27A', '#45186F'),
  sweets: front('SWEETS & LASSI', '#F54C9B', '#FFFFFF', '#A01B5A'),
  xerox: front('PHOTOCOPY 1/-', '#2E8B57', '#FFFFFF', '#144F2D'),
  bakery: front('BAKERY', '#FFF1D2', '#B3131A', '#F0C58A'),
  signStall: stall('BIRYANI'),
  signChai: stall('CHAI &\nSNACKS'),
  signFries: stall('FRIES'),
  signMasala: stall('MASALA'),
  signPani: stall('PANI\nPURI'),
  signIrani: stall('IRANI\nCHAI'),
  duck: { text: 'JHUKO!', w: 128, h: 70, board: '#FFE3F0', ink: '#D81E6A', shade: '#F9A3C8', size: 0.62 },
  horn: { text: 'HORN OK PLEASE', w: 192, h: 30, board: '#FFFFFF', ink: '#B3131A', shade: '#E3D5D5', plain: true },
  king: { text: 'SPEED KING', w: 192, h: 34, board: '#E5322D', ink: '#FFE9A3', shade: '#8C1114' },
  plate: { text: 'QZ 01', w: 72, h: 28, board: '#FFD84A', ink: '#0E1A1F', shade: '#FFD84A', size: 0.8, plain: true },
  canteen: { text: 'CANTEEN', w: 240, h: 60, board: '#E5322D', ink: '#FFFFFF', shade: '#8C1114', frame: '#FFC21A', size: 0.72 },
} satisfies Record<string, Sign>;

export type SignName = keyof typeof SIGNS;
export type Signs = Readonly<Record<SignName, SignArea>>;

/** A sign-painter's hand: fat letters, a thrown shadow, a thin inner frame. */
function paint(canvas: SkCanvas, sign: Sign, face: SkTypeface | null): void {
  const { text, w, h, size = 0.74 } = sign;
  const brush = Skia.Paint();
  brush.setAntiAlias(true);
  brush.setColor(Skia.Color(sign.board));
  canvas.drawRect(Skia.XYWHRect(0, 0, w, h), brush);
  if (sign.frame) {
    // A copy, because the letters are drawn later with the brush itself, which has to keep
    // filling.
    const edge = brush.copy();
    edge.setStyle(1); // Stroke.
    edge.setStrokeWidth(h * 0.05);
    edge.setColor(Skia.Color(sign.frame));
    canvas.drawRect(Skia.XYWHRect(h * 0.08, h * 0.08, w - h * 0.16, h - h * 0.16), edge);
  }
  // Without a typeface the board and its frame are still painted, only the words are left out.
  if (!face) return;
  const lines = text.split('\n');
  // The height is shared among the lines: a stall with two gets 69 * 0.8 / 2 = 27.6 for each.
  const wanted = (h * size) / lines.length;
  const widest = (font: ReturnType<typeof Skia.Font>) => Math.max(...lines.map((line) => font.getTextWidth(line)));
  // Width grows with the size of the letters, so one measurement at the wanted size is enough to
  // shrink them to fit. On a board of 256 by 30 there is room for 245.8; a text 300 wide at size
  // 22.2 comes down to about 18.2. Short texts are not enlarged.
  const letters = Math.min(wanted, (wanted * (w - h * 0.34)) / widest(Skia.Font(face, wanted)));
  const font = Skia.Font(face, letters);
  lines.forEach((line, i) => {
    const x = (w - font.getTextWidth(line)) / 2;
    // drawText takes the baseline, hence the 0.34 below the middle of each line. Two lines at 27.6
    // on a board 69 high have theirs at about 29.8 and 58.
    const y = h / 2 + (i - (lines.length - 1) / 2) * letters * 1.02 + letters * 0.34;
    // The shadow goes first so that the ink covers it.
    brush.setColor(Skia.Color(sign.shade));
    canvas.drawText(line, x + letters * 0.055, y + letters * 0.07, brush, font);
    brush.setColor(Skia.Color(sign.ink));
    canvas.drawText(line, x, y, brush, font);
  });
}

export const SHEET = 512;
const PATIENCE = 6;

/** One small picture with every sign, and where each is on it; its first corner stays white. */
export async function paintSigns(): Promise<{ pixels: Pixels; signs: Signs }> {
  // Signs without words would stay so, and nobody waits for these.
  for (let tries = 0; tries < PATIENCE && !typefaces().display; tries++) await loadTypefaces();
  const faces = typefaces();
  const surface = Skia.Surface.Make(SHEET, SHEET) ?? Skia.Surface.MakeOffscreen(SHEET, SHEET);
  if (!surface) throw new Error('No surface to paint signs on.');
  const canvas = surface.getCanvas();
  // White also fills whatever no sign covers.
  canvas.clear(Skia.Color('#FFFFFF'));
  // Left, bottom, right, top, then width by height. The edges lie one pixel inside the sign, so
  // that smoothing takes no colour from a neighbour: the cafe at (8, 0) gets 9, 29, 263 and 1,
  // each over 512.
  const areas: Partial<Record<SignName, SignArea>> = {};
  // Starting at 8 keeps the first corner free.
  let [x, y, row] = [8, 0, 0];
  for (const name of Object.keys(SIGNS) as SignName[]) {
    const sign: Sign = SIGNS[name];
    // A sign that would cross the right edge opens a new row below the tallest of the last: the
    // cafe ends at 264, and 264 + 256 is over 512, so the next goes to (0, 30). Ending at exactly
    // 512 still fits. These signs reach down to 388; added ones must stay within 512.
    if (x + sign.w > SHEET) [x, y, row] = [0, y + row, 0];
    canvas.save();
    canvas.translate(x, y);
    // Keeps shadows and frames off the neighbouring signs.
    canvas.clipRect(Skia.XYWHRect(0, 0, sign.w, sign.h), 1, false);
    paint(canvas, sign, sign.plain ? faces.body : faces.display);
    canvas.restore();
    // Pictures count their rows from the top, and so does the texture made of them.
    areas[name] = [(x + 1) / SHEET, (y + sign.h - 1) / SHEET, (x + sign.w - 1) / SHEET, (y + 1) / SHEET, sign.w / sign.h];
    x += sign.w;
    row = Math.max(row, sign.h);
  }
  surface.flush();
  const info = { width: SHEET, height: SHEET, alphaType: AlphaType.Unpremul, colorType: ColorType.RGBA_8888 };
  const image = surface.makeImageSnapshot();
  const pixels = image.readPixels(0, 0, info);
  // Both are freed before the check below, so a failed read leaves neither behind.
  image.dispose();
  surface.dispose();
  if (!pixels) throw new Error('The painted signs could not be read.');
  return { pixels: new Uint8Array(pixels), signs: areas as Signs };
}
