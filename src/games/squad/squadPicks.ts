/*
 * Holds the catalogue of games a squad can start and turns it into the rows that a lobby lists.
 * The catalogue is constant; squad size and votes come in as arguments, so the same input gives
 * the same rows. Votes are keyed by pick id, whereas a running activity carries only game and
 * mode, which is why there are two ways to look a pick up. Whether a size fits is decided by
 * `fitFor`.
 */
import { fitFor, type SquadGame, type SquadVotes } from './squadView';

/**
 * One entry of the catalogue. `id` is what votes are counted by, so it must be unique and match
 * the lower-case pattern that `parseView` accepts for vote keys.
 */
export interface SquadPick {
  id: string;
  game: SquadGame;
  /**
   * Empty where the entry names no mode; `startSquadGame` then leaves it out when it shares the
   * room.
   */
  mode: string;
  name: string;
  emoji: string;
  blurb: string;
  /**
   * Fewer people than this and the pick doesn't fit. `max` is softer: a larger squad still fits,
   * and only the chip changes.
   */
  min: number;
  max: number;
  /**
   * Derived from the group list, so a misspelt group fails to compile.
   */
  group: (typeof SQUAD_PICK_GROUPS)[number]['id'];
  /** #RRGGBB */
  color: string;
  /** Of its room. */
  settings?: Record<string, unknown>;
  /** Where something has to be chosen first. */
  lobby?: { href: string; note: string };
}

/**
 * The order here is the order of the groups in `pickRows`.
 */
export const SQUAD_PICK_GROUPS = [
  { id: 'party', title: 'Party games', sub: 'Fast rounds, lots of shouting' },
  { id: 'chits', title: 'Chit games', sub: 'Secret roles from the old paper chits' },
  { id: 'big', title: 'Big group classics', sub: 'Tambola nights, auctions, quizzes' },
  { id: 'duel', title: 'Head to head', sub: 'Two play, the squad watches and cheers' },
  { id: 'more', title: 'Pick one thing first', sub: 'Choose a deck, group or match, then everyone joins' },
] as const;

/** What a squad can play next. */
// prettier-ignore
export const SQUAD_PICKS: readonly SquadPick[] = [
  { id: 'party-bomb', game: 'party', mode: 'bomb', name: 'Bomb Pass', emoji: '💣', min: 2, max: 10, group: 'party', color: '#FF6FB5', blurb: 'Answer fast, pass the bomb before it pops.' },
  { id: 'party-topten', game: 'party', mode: 'topten', name: 'Top 10 Rush', emoji: '🔟', min: 2, max: 10, group: 'party', color: '#1CB0F6', blurb: 'Ten hidden answers. Type fast, steal the deep cuts.' },
  { id: 'party-transify', game: 'party', mode: 'transify', name: 'Lost in Translation', emoji: '🈂️', min: 2, max: 10, group: 'party', color: '#CE82FF', blurb: 'Film titles in silly English. Name the movie.' },
  { id: 'party-imposter', game: 'party', mode: 'imposter', name: 'Imposter', emoji: '🕵️', min: 3, max: 10, group: 'party', color: '#A568CC', blurb: 'Everyone gets the same word except one. Find them.' },
  { id: 'party-npat', game: 'party', mode: 'npat', name: 'Name Place Animal Thing', emoji: '🔤', min: 3, max: 10, group: 'party', color: '#58CC02', blurb: 'One letter, four answers, vote out the fakes.' },
  { id: 'draw', game: 'draw', mode: '', name: 'Draw & Guess', emoji: '🎨', min: 2, max: 4, group: 'party', color: '#7C4DFF', blurb: 'One draws, the rest guess. 45 seconds a round.' },
  { id: 'chits-kqtp', game: 'chits', mode: 'kqtp', name: 'King Queen Thief Police', emoji: '👑', min: 4, max: 8, group: 'chits', color: '#FFC800', blurb: 'Police gets 20 seconds to catch the Thief.' },
  { id: 'chits-sitarama', game: 'chits', mode: 'sitarama', name: 'Sita Rama', emoji: '🏹', min: 4, max: 8, group: 'chits', color: '#FF9600', blurb: 'Ramayana chits. Rama has to find Sita.' },
  { id: 'chits-four', game: 'chits', mode: 'fourchits', name: '4 Chits', emoji: '🖐️', min: 3, max: 8, group: 'chits', color: '#58CC02', blurb: 'Pass a chit, collect four the same, SLAP.' },
  { id: 'chits-jodi', game: 'chits', mode: 'jodi', name: 'Ramayana Pairs', emoji: '💞', min: 2, max: 8, group: 'chits', color: '#FF6FB5', blurb: 'Draw from two bowls, match the pair.' },
  { id: 'chits-mayhem', game: 'chits', mode: 'mayhem', name: 'Chit Dare Reel', emoji: '🎰', min: 3, max: 8, group: 'chits', color: '#FF4B4B', blurb: 'Everyone writes a dare. Spin it, do it.' },
  { id: 'tambola', game: 'tambola', mode: '', name: 'Tambola', emoji: '🎱', min: 2, max: 50, group: 'big', color: '#58CC02', blurb: 'Real tickets, live number calls.' },
  { id: 'auction', game: 'auction', mode: 'ipl', name: 'IPL Auction', emoji: '🔨', min: 2, max: 12, group: 'big', color: '#FFC800', blurb: 'Build your IPL team. Play money only.' },
  { id: 'movie-auction', game: 'movie-auction', mode: '', name: 'Movie Auction', emoji: '🎬', min: 2, max: 4, group: 'big', color: '#CE82FF', blurb: 'Bid for films. Best box office wins.' },
  { id: 'atlas', game: 'atlas', mode: 'places', name: 'Atlas', emoji: '🌍', min: 2, max: 12, group: 'big', color: '#1CB0F6', blurb: 'Last letter, first letter. Name places in 10s.' },
  { id: 'guess', game: 'guess', mode: '', name: 'Guess Anything', emoji: '🤔', min: 2, max: 50, group: 'big', color: '#1899D6', blurb: 'Emoji, estimates, quick picks. Fastest wins.', settings: { packId: 'office' } },
  { id: 'bingo', game: 'bingo', mode: '', name: 'Family Function Bingo', emoji: '✅', min: 2, max: 50, group: 'big', color: '#FF6FB5', blurb: 'Spot the moment, tap the square, get a line.', settings: { deckId: 'family', size: 3 } },
  { id: 'xox', game: 'xox', mode: 'classic', name: 'XOX Live', emoji: '❌', min: 2, max: 2, group: 'duel', color: '#FF4B4B', blurb: 'Tic-tac-toe. Winner stays on.' },
  { id: 'snakes', game: 'snakes', mode: '', name: 'Snakes & Ladders', emoji: '🐍', min: 2, max: 4, group: 'duel', color: '#58CC02', blurb: 'Salary credited? Climb. Quick call? Slide.' },
  { id: 'ludo', game: 'ludo', mode: 'classic', name: 'Ludo', emoji: '🎲', min: 2, max: 4, group: 'duel', color: '#FF4B4B', blurb: 'Roll a 6, roast your friends, race home.' },
  { id: 'boxes', game: 'boxes', mode: '', name: 'Box Fight', emoji: '🥊', min: 2, max: 4, group: 'duel', color: '#FF9600', blurb: 'Dots and boxes, up to 4 fighters.', settings: { size: 9 } },
  { id: 'deck', game: 'deck', mode: '', name: 'Deck Battle', emoji: '🃏', min: 2, max: 16, group: 'more', color: '#CE82FF', blurb: 'Play any AI-made deck live.', lobby: { href: '/play-section/community', note: 'pick a deck' } },
  { id: 'roast-court', game: 'court', mode: '', name: 'Roast Court', emoji: '⚖️', min: 3, max: 12, group: 'more', color: '#FF4B4B', blurb: 'Put a friend on trial. The jury decides.', lobby: { href: '/court', note: 'pick a group' } },
  { id: 'cricket', game: 'cricket', mode: '', name: 'Guess the Next Ball', emoji: '🏏', min: 2, max: 50, group: 'more', color: '#58CC02', blurb: 'Predict every ball of a live match.', lobby: { href: '/cricket', note: 'pick a match' } },
];

/**
 * Null for an id that no pick has, such as a vote key that passed the pattern but names nothing
 * here.
 */
export const pickById = (id: string): SquadPick | null => SQUAD_PICKS.find((pick) => pick.id === id) ?? null;

/** The pick of a game that runs, also when it runs in a mode that no pick names. */
export function pickForActivity(game: string, mode: string): SquadPick | null {
  // Several picks may share a game: `party` has five here, `ludo` one.
  const picks = SQUAD_PICKS.filter((pick) => pick.game === game);
  // Without an exact mode the first pick listed for the game stands in, so the order of the
  // catalogue matters: `chits` in an unknown mode gives `chits-kqtp`. Null remains for a game
  // without picks.
  return picks.find((pick) => pick.mode === mode) ?? picks[0] ?? null;
}

/**
 * A pick with what depends on the squad at this moment.
 */
export interface PickRow extends SquadPick {
  fits: boolean;
  chip: string;
  votes: number;
  /** It leads the vote. */
  top: boolean;
}

/**
 * Position of the group in `SQUAD_PICK_GROUPS`, used as the first sort key.
 */
const groupOrder = ({ group }: SquadPick) => SQUAD_PICK_GROUPS.findIndex(({ id }) => id === group);

/** Every pick for a squad of that size, as the lobby lists them. */
export function pickRows(size: number, votes: SquadVotes, picks: readonly SquadPick[] = SQUAD_PICKS): PickRow[] {
  // A pick nobody voted for has no key in `votes`, hence the fallback to 0.
  const votesFor = ({ id }: SquadPick) => votes[id]?.length ?? 0;
  // The 0 keeps an empty list from yielding -Infinity. Only the given picks are looked at, so
  // votes for an unknown id can't take the lead from them.
  const best = Math.max(0, ...picks.map(votesFor));
  // Sorts by group, then fitting picks first, then votes, so votes never lift a pick above a
  // fitting one of its group. With two people and two votes for `chits-kqtp` (min 4), `chits-jodi`
  // still leads the chits and `chits-kqtp` comes second. Ties keep catalogue order, as the sort is
  // stable, and share `top`; with no votes at all, `best > 0` leaves every row without it.
  // `toSorted` works on a copy.
  return picks
    .map((pick): PickRow => ({ ...pick, ...fitFor(pick.min, pick.max, size), votes: votesFor(pick), top: best > 0 && votesFor(pick) === best }))
    .toSorted((a, b) => groupOrder(a) - groupOrder(b) || Number(b.fits) - Number(a.fits) || b.votes - a.votes);
}
