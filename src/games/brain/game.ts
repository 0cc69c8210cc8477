/*
 * Lists eight game ids, with no screens or stored entries.
 */
import type { Game } from '../catalogue/Game';

export const game: Game = { ids: ['queen-me', 'word-hunt', 'shabd', 'bug-triage', 'desi-riddles', 'funny-quiz', 'sprint-chaos', 'bug-hunt'], screens: [], stored: [] };
