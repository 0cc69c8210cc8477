/*
 * Checks cell numbers at the corners, past the edges and at zero size, then the cells a stroke
 * reports.
 */
import { cellsBetween, foilCell } from './foilCells';

test('a fast stroke scratches every cell on its way', () => {
  // At zero size the divisor becomes 1, so 5 lands past both last slots: 5 × 10 + 9 = 59.
  expect([foilCell(0, 0, 100, 60), foilCell(99, 59, 100, 60), foilCell(-40, 900, 100, 60), foilCell(5, 5, 0, 0)]).toEqual([0, 59, 50, 59]);
  expect(new Set(cellsBetween({ x: 2, y: 5 }, { x: 98, y: 5 }, 100, 60))).toEqual(new Set([0, 1, 2, 3, 4, 5, 6, 7, 8, 9]));
  expect(new Set(cellsBetween({ x: 5, y: 5 }, { x: 5, y: 5 }, 100, 60)).size).toBe(1);
});
