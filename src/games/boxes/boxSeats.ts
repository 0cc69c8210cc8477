/*
 * Gives a seat number its colour, glyph and name, wrapping whole numbers onto the four seats
 * first, so the lists below must stay in one order.
 */
import { SEAT_GLYPHS, SEAT_SHAPES } from '../rooms/lobby/seatIdentity';

/** Live games have colours in an order of their own. */
export const BOX_SEAT_COLORS = ['#1CB0F6', '#FF9600', '#CE82FF', '#58CC02'] as const;
export const BOX_SEAT_GLYPHS = SEAT_GLYPHS.slice(0, 4);
const NAMES = ['Blue', 'Orange', 'Purple', 'Green'] as const;

/**
 * The second modulo mends negatives: -1 % 4 is -1, and adding 4 gives seat 3.
 */
const within = (seat: number) => ((Math.floor(seat) % 4) + 4) % 4;

export const seatColor = (seat: number): string => BOX_SEAT_COLORS[within(seat)]!;

export function boxSeatIdentity(seat: number) {
  const i = within(seat);
  return { color: BOX_SEAT_COLORS[i]!, glyph: BOX_SEAT_GLYPHS[i]!, name: `${NAMES[i]} ${SEAT_SHAPES[i]}` };
}

export const boxSeatLabels = (count: number): string[] => Array.from({ length: Math.max(0, count) }, (_, seat) => boxSeatIdentity(seat).glyph);
