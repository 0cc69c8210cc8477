/*
 * Gives a game's display name from its id. gameTitle cuts the id at its first dot, looks the rest
 * up in TITLES and otherwise builds a name from the words of the id. An entry is needed where that
 * built name would read wrong: 'gk-quiz' would come out as 'Gk Quiz', and 'catch-the-food' as
 * 'Catch The Food'.
 */
import { baseGameId } from './gameIds';

/** What games are called, everywhere. Ids that read as their title need no line here. */
const TITLES = new Map([
  ['xox-classic', 'XOX'],
  ['xox-four', 'XOX 4×4'],
  ['xox-vanish', 'Vanishing XOX'],
  ['xox-ultimate', 'Ultimate XOX'],
  ['xox', 'XOX'],
  ['jodi-jodo', 'Jodi'],
  ['boxes', 'Box Fight'],

  ['swiggy-or-cook', 'Swiggy or Cook?'],
  ['reel-or-real', 'Reel or Real?'],

  ['snakes', 'Snakes & Ladders'],
  ['snakes-ladders', 'Snakes & Ladders'],
  ['snake-showdown-live', 'Snake Showdown Live'],
  ['draw', 'Draw & Guess'],
  ['draw-guess', 'Draw & Guess'],
  ['doodle', 'Draw & Guess'],
  ['party-doodle', 'Draw & Guess'],
  ['party-imposter', 'Imposter'],
  ['party-npat', 'Name Place Animal Thing'],
  ['party-topten', 'Top 10 Rush'],
  ['party-transify', 'Lost in Translation'],
  ['party-bomb', 'Bomb Pass'],
  ['chits-kqtp', 'King Queen Thief Police'],
  ['chits-sitarama', 'Sita Rama'],
  ['chits-four', '4 Chits'],
  ['chits-jodi', 'Ramayana Pairs'],
  ['chits-mayhem', 'Chit Dare Reel'],
  ['guess', 'Guess Anything'],
  ['deck', 'Deck Battle'],
  ['bingo', 'Family Function Bingo'],
  ['cricket', 'Guess the Next Ball'],
  ['auction', 'IPL Auction'],

  ['together-charades', 'Dumb Charades'],
  ['together-headsup', 'Forehead Desi'],
  ['together-hum', 'Hum the Song'],
  ['together-movie', 'Guess the Film'],
  ['together-dialogue', 'Filmy Dialogues'],
  ['together-antakshari', 'Antakshari Night'],
  ['together-taboo', 'Don’t Say It'],
  ['together-rapid', 'Rapid Fire'],
  ['together-english-movie', 'Hollywood Charades'],
  ['together-nhie', 'Never Have I Ever: Office'],
  ['together-office-campus', 'Office vs Campus'],
  ['together-reverse', 'Reverse Charades'],
  ['together-one-word', 'One Word Clue'],
  ['together-sound', 'Sound Effects Only'],
  ['together-air-draw', 'Air Drawing'],

  ['office', 'Office Charades'],
  ['twotruths', 'Two Truths, One Lie'],
  ['whoroom', 'Who in This Room?'],
  ['taboo', 'Banned Words'],

  ['shabd-daily', 'Daily Word'],
  ['shabd', 'Word Guess'],
  ['todays-gk', "Today's GK"],
  ['gk-quiz', 'GK Quiz'],
  ['word-of-the-day', 'Word of the Day'],
  ['tea-or-coffee', 'Tea or Coffee'],
  ['guess-the-vibe', 'Guess the Vibe'],

  ['kitna', 'How Well Do You Know Me?'],
  ['couples-kitna', 'How Well Do You Know Me?'],
  ['couples-kitna-jaante-ho', 'How Well Do You Know Me?'],

  ['catch-the-food', 'Catch the Food'],
]);

/** The name of a game, made from its id where nobody gave it another. */
export function gameTitle(id: string): string {
  // A board's suffix never reaches the title, so 'xox-four.9' is named like 'xox-four'. This holds
  // for every id, unlike in gameRoute, where only puzzles may carry one.
  const base = baseGameId(id);
  // Separators become spaces before the capitals are set, because an underscore counts as a word
  // character and would hide the start of the next word. 'word_flight.9' turns into 'word flight'
  // and then 'Word Flight'. An id that no game has still gets a name this way.
  return TITLES.get(base) ?? base.replace(/[-_]/g, ' ').replace(/\b\w/g, (c) => c.toUpperCase());
}
