import { svg } from '../../svg';
import { UNCLE, portrait } from './catch.mjs';
import { CATCH } from './snacks.mjs';

const ROOM = 3;

/** What the words round Catch the Food show: its food, who skates, and who runs after them. */
export const catchPictures = (): [id: string, drawing: string][] => [
  ...Object.entries(CATCH as unknown as Record<string, [name: string, paint: () => string, w?: number, h?: number]>).map(([id, [, paint, w = 100, h = 100]]): [string, string] => {
    const side = Math.max(w, h) + 2 * ROOM;
    return [id, svg(paint(), 144, [(w - side) / 2, (h - side) / 2, side, side])];
  }),
  ['uncle', svg((UNCLE.uncleFace[1] as { paint: () => string }).paint(), 144, [-1, 2, 50, 50])],
  ...['boy', 'girl'].map((who): [string, string] => [who, svg(portrait(who), 264, [-2, -2, 76, 128])]),
];
