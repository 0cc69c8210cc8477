/*
 * Draws a square portrait from a number, which sets person, ground and expression; the bust is
 * scaled so that its chest runs off the bottom.
 */
import { C } from '@/ui/tokens';
import { bust, type Face, lookOf } from './figures';

const GROUNDS = ['#FFD25A', '#FF9E7A', '#A8DEFF', '#C9EBC0', '#D8CBF7', '#F7C2D4', C.yellow, '#9FE0D0'];
const FACES: Face[] = ['happy', 'smirk', 'happy', 'flat'];

/** A face for a profile, square. */
export const portrait = (n: number): string =>
  `<path fill="${GROUNDS[(n * 3) % GROUNDS.length]}" d="M0 0h360v360H0Z"/>${bust(180, 500, lookOf(n), FACES[n % FACES.length], 6.2)}`;
