import { type GuessPack, packMeta } from '../guessPacks';
import type { GuessState } from '../guessState';

/** The pack that gives the room its colours: the one it was opened with, as long as it is played. */
export const packOf = ({ packId, settings: { packs } }: GuessState): GuessPack => packMeta(packs.includes(packId) ? packId : packs[0]!);
