/*
 * Lists the team games as fixed data, built once when the module loads. Each entry ties a game's
 * id and texts to a deck of cards, and a deck may serve more than one game, as dumsharas does for
 * together-charades and together-reverse. Names are looked up by id through gameTitle instead of
 * being written here.
 */
import { gameTitle } from './gameTitle';

/**
 * A closed set, so a misspelt deck in the list below does not compile.
 */
export type TogetherDeckId =
  | 'forehead-desi'
  | 'hum-song'
  | 'filmy-dialogue'
  | 'rapid-fire'
  | 'dumsharas'
  | 'movie'
  | 'movie-en'
  | 'taboo'
  | 'nhie-office'
  | 'antakshari';

/** A card game for teams that share one phone. */
export interface TogetherGame {
  /**
   * A plain string, so unlike with deck the compiler does not catch a typo.
   */
  id: string;
  name: string;
  emoji: string;
  desc: string;
  deck: TogetherDeckId;
  /** Played with the phone on the forehead. */
  forehead: boolean;
}

/**
 * The flag belongs to the game, not to its deck: together-headsup sets it, while together-sound
 * uses the same forehead-desi cards without it.
 */
const game = (id: string, emoji: string, deck: TogetherDeckId, desc: string, forehead = false): TogetherGame => ({
  id,
  name: gameTitle(id),
  emoji,
  desc,
  deck,
  forehead,
});

/** In the order in which they are featured, one a day. */
export const TOGETHER_GAMES: readonly TogetherGame[] = [
  game('together-charades', '🎭', 'dumsharas', 'Act the film. Your team shouts. Nobody is calm.'),
  game('together-headsup', '🤳', 'forehead-desi', 'Phone on your forehead, clues from everybody.', true),
  game('together-hum', '🎶', 'hum-song', 'Lips closed. Hum it till somebody gets it.'),
  game('together-movie', '🍿', 'movie', 'Describe the film. The title is off limits.'),
  game('together-dialogue', '🎬', 'filmy-dialogue', 'One famous line. Who knows where it’s from?'),
  game('together-antakshari', '🎤', 'antakshari', 'Two sides, one letter, zero stage fright.'),
  game('together-taboo', '🤐', 'taboo', 'Say it without saying any of that.'),
  game('together-rapid', '⚡', 'rapid-fire', 'Short questions, long arguments.'),
  game('together-english-movie', '🦖', 'movie-en', 'Hollywood, acted out by accounts and HR.'),
  game('together-nhie', '🙈', 'nhie-office', 'Fold a finger if you also muted and ate.'),
  game('together-office-campus', '🏢', 'rapid-fire', 'Interns against managers. Loser gets the chai.'),
  game('together-reverse', '🙃', 'dumsharas', 'The whole team acts. One poor soul guesses.'),
  game('together-one-word', '☝️', 'movie', 'One word each as a clue. Choose it well.'),
  game('together-sound', '🔊', 'forehead-desi', 'No words, no hands. Only noises.'),
  game('together-air-draw', '✍️', 'forehead-desi', 'Draw it in thin air. Believe in yourself.'),
];
