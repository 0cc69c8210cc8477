/*
 * Holds the name, line, art and age flag of the live games, sorts them under headings, and finds a
 * game's display name from its id.
 */
import type { CouplesArtKind } from '../stage/togetherLook';
import { COUPLES_LIVE_ADULT, type CouplesLiveGame } from './protocol';

export interface LiveGameMeta {
  /**
   * The couple's own deck has no fixed entry, because its title comes with the deck; `gameName`
   * deals with it first.
   */
  id: Exclude<CouplesLiveGame, 'deck'>;
  name: string;
  line: string;
  art: CouplesArtKind;
  adult: boolean;
}

/**
 * The age flag is read from the protocol's table, so it isn't repeated here; an id absent from
 * that table counts as not adult.
 */
const game = (id: LiveGameMeta['id'], name: string, line: string, art: CouplesArtKind): LiveGameMeta => ({ id, name, line, art, adult: COUPLES_LIVE_ADULT[id] === true });

/**
 * The `Record` type demands an entry for every id, so a game added to the protocol won't compile
 * until it is described here.
 */
export const LIVE_GAMES: Readonly<Record<LiveGameMeta['id'], LiveGameMeta>> = {
  daily: game('daily', 'Daily Love Card', 'Today’s card. One answers, the other answers blind, reveal together.', 'daily'),
  kitna: game('kitna', 'How Well Do You Know Me?', 'One answers about themself, the other guesses. Live reveal on both phones.', 'know'),
  likely: game('likely', "Who's More Likely?", 'Swipe who would do it. See where you agree.', 'likely'),
  truth: game('truth', 'Truth or Dare', 'Flirty truths and sweet dares, turn by turn.', 'truth'),
  raat: game('raat', 'Late Night Talks', 'From light to deep, three levels.', 'night'),
  fantasy: game('fantasy', 'Fantasy Date', 'Pick a scene, one prompt each.', 'fantasy'),
  dates: game('dates', 'Date Ideas', 'Swipe ideas, see only the ones you both love.', 'date'),
  envelope: game('envelope', 'Yes / No / Maybe', 'Each sorts the envelope. Only the overlap is revealed.', 'match'),
  cups: game('cups', 'Sealed Cards', 'Each seals two dares, then flip the board together.', 'cups'),
  futuremap: game('futuremap', 'Future Map', 'Swipe future plans together. Only what you both want shows.', 'fantasy'),
};

/**
 * Unlike `LIVE_GAMES`, this list isn't checked for completeness: a new game has to be put in a
 * bucket by hand. The 18+ in a title is plain text, so it has to be kept in step with the `adult`
 * flags.
 */
export const LIVE_BUCKETS: readonly { title: string; games: readonly LiveGameMeta['id'][] }[] = [
  { title: 'Get to know each other', games: ['daily', 'kitna', 'likely'] },
  { title: 'Flirty & fun · 18+', games: ['truth', 'cups', 'raat', 'fantasy', 'envelope'] },
  { title: 'Plan your next date', games: ['dates', 'futuremap'] },
];

/**
 * `||` lets an empty deck title fall back too, which `??` would not.
 */
export const gameName = (id: CouplesLiveGame, deckTitle?: string): string => (id === 'deck' ? deckTitle || 'Our couples deck' : LIVE_GAMES[id].name);
