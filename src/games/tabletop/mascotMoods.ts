import type { MascotId } from '@/art/mascot/mascotIds';

/** The face that a player pulls when something happens to them. */
export const MASCOT_MOODS = {
  capturer: '07-laughing',
  captured: '08-sad',
  ladder: '02-starstruck',
  snake: '12-surprised',
  correct: '19-bold-happy',
  win: '02-starstruck',
} as const satisfies Record<string, MascotId>;
