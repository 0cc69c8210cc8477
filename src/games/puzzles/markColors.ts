/*
 * Maps each mark to three colours that go together; a new `Mark` won't compile until it has all
 * three.
 */
import { C } from '@/ui/tokens';
import type { Mark } from './letterMarks';

export const MARK_COLOR: Record<Mark, string> = { hit: C.green, near: C.yellow, miss: C.hare };
export const MARK_EDGE: Record<Mark, string> = { hit: C.greenDark, near: '#D49B00', miss: '#6E7A7E' };
export const MARK_INK: Record<Mark, string> = { hit: C.white, near: C.ink, miss: C.white };
