/*
 * Draws sprites and triangle fans by calling the browser's engine directly, past the library's
 * wrappers. Rectangles, places and tints are unpacked into flat number arrays, which live at
 * module level and are used again in later calls. Both functions take the engine from the canvas
 * and unwrap the other objects through `ref`.
 */
import type { SkCanvas, SkImage, SkPaint, SkPoint, SkRect, SkRSXform } from '@shopify/react-native-skia';

/** The library wraps the browser's own drawing engine, which takes plain lists of numbers. */
interface Wrapped<Own> {
  ref: Own;
}

interface Engine extends Record<'BlendMode' | 'FilterMode' | 'MipmapMode' | 'VertexMode', Record<string, unknown>> {
  MakeVertices: (mode: unknown, points: Float32Array, texture: Float32Array) => { delete: () => void };
}

interface EngineCanvas {
  drawAtlas: (image: unknown, pieces: Float32Array, places: Float32Array, paint: unknown, blend: unknown, tints: Uint32Array | null, sampling: unknown) => void;
  drawVertices: (vertices: unknown, blend: unknown, paint: unknown) => void;
}

const inside = <Own>(wrapped: unknown): Own => (wrapped as Wrapped<Own>).ref;
const engineOf = (canvas: unknown) => (canvas as { CanvasKit: Engine }).CanvasKit;
/**
 * Clamps before scaling: 1.2 gives 255 and -0.1 gives 0.
 */
const byte = (part: number) => Math.round(255 * Math.min(1, Math.max(0, part)));

/**
 * How many sprites the arrays can hold; it grows and never shrinks.
 */
let room = 0;
let pieceNumbers = new Float32Array();
let placeNumbers = new Float32Array();
let tintNumbers = new Uint32Array();
let sampling: { filter: unknown; mipmap: unknown } | undefined;

/** The library's own call makes several lists for every sprite, in every frame. */
export function drawSprites(canvas: SkCanvas, image: SkImage, pieces: SkRect[], places: SkRSXform[], paint: SkPaint, tints?: Float32Array[]): void {
  const count = pieces.length;
  if (count > room) {
    // Twice what is needed, so that a slowly growing count rarely allocates: 100 sprites make room
    // for 200, and the next growth comes at 201.
    room = 2 * count;
    pieceNumbers = new Float32Array(4 * room);
    placeNumbers = new Float32Array(4 * room);
    tintNumbers = new Uint32Array(room);
  }
  for (let i = 0; i < count; i++) {
    const piece = inside<Float32Array>(pieces[i]);
    const place = inside<Float32Array>(places[i]);
    for (let k = 0; k < 4; k++) {
      pieceNumbers[4 * i + k] = piece[k]!;
      placeNumbers[4 * i + k] = place[k]!;
    }
    const tint = tints?.[i];
    // Tints come as red, green, blue, alpha from 0 to 1 and are packed with alpha on top: [1, 0.5,
    // 0, 1] becomes 0xFFFF8000. The shift can give a negative number, which the unsigned array
    // turns back into the right bits.
    if (tint) tintNumbers[i] = (byte(tint[3]!) << 24) | (byte(tint[0]!) << 16) | (byte(tint[1]!) << 8) | byte(tint[2]!);
  }
  const { BlendMode, FilterMode, MipmapMode } = engineOf(canvas);
  // Made on the first draw, because the engine's constants are reached only through a canvas.
  sampling ??= { filter: FilterMode.Linear, mipmap: MipmapMode.Linear };
  // Only the first `count` entries are passed; what lies behind them is left from larger draws.
  inside<EngineCanvas>(canvas).drawAtlas(
    inside(image),
    pieceNumbers.subarray(0, 4 * count),
    placeNumbers.subarray(0, 4 * count),
    inside(paint),
    BlendMode.Modulate,
    tints ? tintNumbers.subarray(0, count) : null,
    sampling,
  );
}

let fanPoints = new Float32Array();
let fanTexture = new Float32Array();

export function drawFan(canvas: SkCanvas, points: SkPoint[], texture: SkPoint[], paint: SkPaint): void {
  // The length must fit exactly, since the whole array is handed over: spare room would add old
  // points to the fan.
  if (fanPoints.length !== 2 * points.length) {
    fanPoints = new Float32Array(2 * points.length);
    fanTexture = new Float32Array(2 * points.length);
  }
  for (let i = 0; i < points.length; i++) {
    fanPoints[2 * i] = points[i]!.x;
    fanPoints[2 * i + 1] = points[i]!.y;
    fanTexture[2 * i] = texture[i]!.x;
    fanTexture[2 * i + 1] = texture[i]!.y;
  }
  const { BlendMode, MakeVertices, VertexMode } = engineOf(canvas);
  const fan = MakeVertices(VertexMode.TriangleFan, fanPoints, fanTexture);
  inside<EngineCanvas>(canvas).drawVertices(fan, BlendMode.SrcOver, inside(paint));
  // The vertices lie in the engine's own memory, which the garbage collector doesn't free; without
  // this each call would leak them.
  fan.delete();
}
