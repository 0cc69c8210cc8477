import { isRecord } from '@/core/records/readers';
import type { Field } from '../rooms/fields';

export const DRAW_INK = ['#14101C', '#FF4B4B', '#FF9600', '#FFC800', '#58CC02', '#1CB0F6', '#7C4DFF', '#FF6FB5', '#8B5A2B', '#FFFFFF'] as const;
/** The colour index that paints with paper. */
export const DRAW_ERASER = DRAW_INK.length;
export const DRAW_PAPER = '#FFFDF7';
export const DRAW_WIDTHS = [4, 9, 16, 28] as const;
export const DRAW_SEGMENT_POINTS = 160;
export const DRAW_MAX_SEGMENTS = 1600;

const CANVAS = 1000;

/** A piece of a stroke: colour, width and the points x0, y0, x1, y1, … on a canvas of 1000 × 1000. */
export interface Segment {
  id: number;
  c: number;
  w: number;
  p: number[];
}

const isUpTo = (value: unknown, max: number): value is number => Number.isInteger(value) && (value as number) >= 0 && (value as number) <= max;

/** A segment as it came from a phone. One bad point refuses all of it. */
export function parseDrawStroke(value: unknown): Segment | null {
  if (!isRecord(value) || !Array.isArray(value.p)) return null;
  const { id, c, w, p } = value;
  if (p.length < 2 || p.length > DRAW_SEGMENT_POINTS || p.length % 2 || !p.every((n: unknown) => isUpTo(n, CANVAS))) return null;
  return { id: isUpTo(id, 999_999_999) ? id : 0, c: isUpTo(c, DRAW_ERASER) ? c : 0, w: isUpTo(w, 3) ? w : 1, p };
}

export const drawStrokeIds = (segments: readonly Segment[]): number[] => [...new Set(segments.map(({ id }) => id))];

/** Adds to a drawing. Not twice: whoever had lost the line says again what may have got lost with it. */
export function addInk(ink: Segment[], segment: Segment): boolean {
  const isKnown = ink.some(({ id, p }) => id === segment.id && p.join() === segment.p.join());
  if (isKnown || ink.length >= DRAW_MAX_SEGMENTS) return false;
  ink.push(segment);
  return true;
}

/** A segment in a frame. */
export const segmentField: Field<Segment | null> = { first: null, read: (value) => parseDrawStroke(value) ?? undefined };
