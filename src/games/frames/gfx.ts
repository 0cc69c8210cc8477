/*
 * Draws text, pills and outlines with two shared paints, one that fills and one that strokes. All
 * the state sits in one object that is made once and handed to each helper: the paints, a rounded
 * box, the last fill colour and opacity, and a small store of text widths. Fills go through
 * `setFill`, which skips what is already set, while strokes set everything anew each time. The
 * helpers change this object as they draw, so nothing taken from it outlasts the next call.
 */
import { PaintStyle, type SkCanvas, type SkColor, type SkFont, type SkTypeface, Skia, StrokeCap, StrokeJoin } from '@shopify/react-native-skia';

const SLOTS = 12;

/** Words and chips that lie on the glass of a canvas game. Colours are compared by identity: make each once. */
export function makeGfx() {
  const paint = (stroke: boolean) => {
    const made = Skia.Paint();
    made.setAntiAlias(true);
    if (stroke) made.setStyle(PaintStyle.Stroke);
    made.setStrokeCap(StrokeCap.Round);
    made.setStrokeJoin(StrokeJoin.Round);
    return made;
  };
  return {
    fill: paint(false),
    stroke: paint(true),
    box: { rect: Skia.XYWHRect(0, 0, 1, 1), rx: 0, ry: 0 },
    /** Colour and opacity that `fill` has at the moment: to compare is cheaper than to set. */
    fc: null as SkColor | null,
    fa: -1,
    texts: Array.from({ length: SLOTS }, () => ''),
    fonts: Array.from({ length: SLOTS }, () => null as SkFont | null),
    widths: Array.from({ length: SLOTS }, () => 0),
    next: 0,
    ink: Skia.Color('#0E1A1F'),
    white: Skia.Color('#FFFFFF'),
    hud: Skia.Color('#081216'),
  };
}
export type Gfx = ReturnType<typeof makeGfx>;

export function makeFonts(display: SkTypeface | null, body: SkTypeface | null) {
  // Both typefaces are needed: with one missing there are no fonts at all, never half a set.
  if (!display || !body) return null;
  return { big: Skia.Font(display, 64), hud: Skia.Font(display, 30), mid: Skia.Font(body, 20), chip: Skia.Font(display, 17), small: Skia.Font(body, 11) };
}
export type GlassFonts = NonNullable<ReturnType<typeof makeFonts>>;

/**
 * Nothing else may change the colour or opacity of `g.fill`, or `fc` and `fa` no longer match it
 * and a needed change is skipped.
 */
export function setFill(g: Gfx, color: SkColor, opacity: number): void {
  'worklet';
  if (g.fc !== color) {
    g.fill.setColor(color);
    g.fc = color;
    // `setColor` brings the colour's own alpha along, which is taken to be 1 here, so colours have
    // to be opaque.
    g.fa = 1;
  }
  if (g.fa !== opacity) {
    g.fill.setAlphaf(opacity);
    g.fa = opacity;
  }
}

/** Measured once while it stays among the last few. */
export function textW(g: Gfx, font: SkFont, text: string): number {
  'worklet';
  for (let i = 0; i < SLOTS; i++) if (g.texts[i] === text && g.fonts[i] === font) return g.widths[i]!;
  // The slots are refilled in turn, whether or not they were read lately: the 13th new text takes
  // the place of the first.
  const slot = g.next;
  g.texts[slot] = text;
  g.fonts[slot] = font;
  g.widths[slot] = font.getTextWidth(text);
  g.next = (slot + 1) % SLOTS;
  return g.widths[slot];
}

/**
 * Hands out the same object each time, so draw with it before asking for the next one.
 */
export function box(g: Gfx, x: number, y: number, w: number, h: number, radius: number): Gfx['box'] {
  'worklet';
  g.box.rect.setXYWH(x, y, w, h);
  g.box.rx = radius;
  g.box.ry = radius;
  return g.box;
}

export function pill(canvas: SkCanvas, g: Gfx, x: number, y: number, w: number, h: number, color: SkColor, opacity: number): void {
  'worklet';
  if (opacity <= 0.01) return;
  setFill(g, color, Math.min(1, opacity));
  canvas.drawRRect(box(g, x, y, w, h, h / 2), g.fill);
}

export function outline(canvas: SkCanvas, g: Gfx, color: SkColor, opacity: number, width: number, x: number, y: number, w: number, h: number, radius: number): void {
  'worklet';
  if (opacity <= 0.01) return;
  g.stroke.setColor(color);
  g.stroke.setAlphaf(Math.min(1, opacity));
  g.stroke.setStrokeWidth(width);
  canvas.drawRRect(box(g, x, y, w, h, radius), g.stroke);
}

export function hudPill(canvas: SkCanvas, g: Gfx, x: number, y: number, w: number, h: number): void {
  'worklet';
  pill(canvas, g, x, y, w, h, g.hud, 0.82);
  // Moved in by half the stroke width, 0.6 of 1.2, so that the line stays within the pill.
  outline(canvas, g, g.white, 0.18, 1.2, x + 0.6, y + 0.6, w - 1.2, h - 1.2, h / 2);
}

/** Centred on x, standing on y. */
export function outlinedText(canvas: SkCanvas, g: Gfx, font: SkFont, text: string, x: number, y: number, color: SkColor, scale: number, opacity: number, width: number): void {
  'worklet';
  if (opacity <= 0.01) return;
  // Measured unscaled, as the canvas is scaled only after it has moved to x; the word therefore
  // grows from the middle of its baseline.
  const left = -textW(g, font, text) / 2;
  canvas.save();
  canvas.translate(x, y);
  if (scale !== 1) canvas.scale(scale, scale);
  if (width > 0) {
    g.stroke.setColor(g.ink);
    g.stroke.setAlphaf(Math.min(1, opacity));
    g.stroke.setStrokeWidth(width);
    canvas.drawText(text, left, 0, g.stroke, font);
  }
  // The fill comes second and covers the inner half of the stroke, so about half of `width` shows
  // around the letters.
  setFill(g, color, Math.min(1, opacity));
  canvas.drawText(text, left, 0, g.fill, font);
  canvas.restore();
}

/** How much larger a word is that just appeared. */
export function popScale(age: number): number {
  'worklet';
  // Grows from 0.6 to 1.15 in the first 0.12, then settles to 1 at 0.22; at 0.17 it is 1.075.
  if (age < 0.12) return 0.6 + (0.55 * age) / 0.12;
  return age < 0.22 ? 1.15 - (0.15 * (age - 0.12)) / 0.1 : 1;
}
