import type { Point } from '../../tabletop/boardPaths';
import { ludoTokenXY } from '../ludoRules';
import { boardPoint, cellOf, type Laid } from './boardPlace';

/** A thumb is as wide as two cells of a small board. */
const REACH = 44;

/** The movable token that a tap means, or null when none is near. */
export function nearestToken(tap: Point, legal: readonly number[], color: number, own: readonly number[], laid: Laid): number | null {
  let best: number | null = null;
  let reach = Math.max(REACH, 2 * cellOf(laid.size));
  for (const token of legal) {
    const { x, y } = boardPoint(ludoTokenXY(color, own[token]!, token), laid);
    const far = Math.hypot(x - tap.x, y - tap.y);
    if (far >= reach) continue;
    reach = far;
    best = token;
  }
  return best;
}
