import { numArray, objectOf } from '@/core/records/readers';
import { readJson, writeJson } from '@/core/storedJson';

export const MARKS_KEY = 'qz.tambola.marks';

/** The marks on the newest ticket of this phone, so that whoever leaves the room finds them again. */
export function loadMarks(game: string): number[] {
  const kept = objectOf(readJson(MARKS_KEY));
  return kept.game === game ? numArray(kept.marks) : [];
}

export const keepMarks = (game: string, marks: readonly number[]): void => void writeJson(MARKS_KEY, { game, marks });
