/*
 * Gives each category the emoji shown beside its label.
 */
import type { NpatCat } from '../partyModes';

export const CAT_EMOJI: Record<NpatCat, string> = { name: '🙋', place: '📍', animal: '🐘', thing: '🧸' };
