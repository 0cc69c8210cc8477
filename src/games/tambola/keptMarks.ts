import { numArray, objectOf } from '@/core/records/readers';
import { storage } from '@/platform/storage';

export const MARKS_KEY = 'qz.tambola.marks';

/** The marks on the newest ticket of this phone, so that whoever leaves the room finds them again. */
export function loadMarks(game: string): number[] {
  try {
    const kept = objectOf(JSON.parse(storage.getItem(MARKS_KEY) ?? '{}'));
    return kept.game === game ? numArray(kept.marks) : [];
  } catch {
    return [];
  }
}

export function keepMarks(game: string, marks: readonly number[]): void {
  try {
    storage.setItem(MARKS_KEY, JSON.stringify({ game, marks }));
  } catch {
    // They still hold while the room is open.
  }
}
