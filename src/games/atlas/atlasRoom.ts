/*
 * Holds the rules of Atlas on the server's side of a room: a word has to begin with the letter the
 * last one left, and whoever misses a turn loses a life. State is never changed in place; the
 * actions, the clock and a departure build a new one and mostly hand it to `next`, which picks the
 * player, lap and time of the coming turn or ends the game. A missed turn first opens a short
 * window in which the others may steal it. `view` turns the state into what phones see, and the
 * bot plays from such a view.
 */
import { rng, textSeed } from '@/core/chance';
import { type Values, line, oneOf } from '../rooms/fields';
import type { LiveGame, Match, Table } from '../rooms/LiveGame';
import { ATLAS_MODES, LIVES, STEAL_MS, TURN_TIMERS } from './atlasView';
import { firstLetter, lastLetter, type WordList } from './atlasWords';

/** The words of each mode. */
export type AtlasBank = (mode: string) => WordList;

interface Link {
  word: string;
  by: string;
  name: string;
  pts: number;
  rare: boolean;
  steal: boolean;
  lat: number | null;
  lon: number | null;
}

interface Player {
  lives: number;
  points: number;
  words: number;
  streak: number;
  hints: number;
  skips: number;
  /** The turn in which they went out; null while they are in. */
  out: number | null;
}

interface AtlasMatch extends Match {
  phase: 'playing' | 'final';
  order: string[];
  onTurn: string | null;
  letter: string | null;
  chain: Link[];
  /**
   * Ids of the words named so far, which is what rules out a repeat.
   */
  used: number[];
  /**
   * Set while others may answer in place of `from`; `onTurn` is null for that time.
   */
  steal: { from: string; endsAt: number } | null;
  bomb: boolean;
  turnTotal: number;
  lap: number;
  /** Turns until the next lap. */
  left: number;
  last: { kind: 'word' | 'timeout' | 'skip' | 'out' | 'steal'; name: string; at: number } | null;
  people: Record<string, Player>;
}

/**
 * 2 lives is put first although LIVES begins with 1; it is also what `toAtlas` falls back to.
 */
const settings = {
  mode: oneOf(...ATLAS_MODES.map(({ id }) => id)),
  lives: oneOf(2, ...LIVES.filter((lives) => lives !== 2)),
  timerMs: oneOf(...TURN_TIMERS),
};
const frames = { word: { text: line(60) }, hint: {}, pass: {} };

type At = Table<Values<typeof settings>, AtlasBank>;

const WORD_POINTS = 100;
const RARE_POINTS = 50;
const LAP_MS = 1000;
const SHORTEST_MS = 5000;
const BOMB_MS = 2000;
const BOMBS = 0.12;
/** With fewer left to name, any letter goes. */
const ENOUGH_KNOWN = 6;
const SHOWN = 30;

/**
 * Also false for an id without an entry, since undefined isn't null.
 */
const isIn = (state: AtlasMatch) => (id: string) => state.people[id]?.out === null;
const nameOf = ({ players }: At, id: string) => players.find((player) => player.id === id)?.name ?? 'roaster';
const withPlayer = (state: AtlasMatch, id: string, change: Partial<Player>): AtlasMatch => ({
  ...state,
  people: { ...state.people, [id]: { ...state.people[id]!, ...change } },
});

/** The turn of whoever comes after `who`, or the end. */
function next(state: AtlasMatch, who: string, { now, settings: { timerMs }, chance }: At): AtlasMatch {
  const { order } = state;
  const alive = order.filter(isIn(state));
  // No due time is set here, so a finished match has no clock left to run out.
  if (alive.length < 2) return { ...state, phase: 'final', due: null, onTurn: null, steal: null };
  const from = order.indexOf(who);
  // Starts behind `who` and wraps round. `order` keeps those who are out, so even a player who has
  // just gone still marks the place to go on from: after c in a, b, c, d with d out, it is a's
  // turn.
  const onTurn = [...order.slice(from + 1), ...order.slice(0, from + 1)].find(isIn(state))!;
  const lap = state.lap + Number(!state.left);
  // Six players start a lap with 5 turns left after the first. If four of them go at that point,
  // min(5, 2) - 1 leaves 1, so the lap shrinks with the table instead of running on for players
  // who are gone.
  const left = Math.min(state.left || alive.length, alive.length) - 1;
  const bomb = lap > 1 && chance.next() < BOMBS;
  // With a 10,000 ms timer, lap 3 gives 8,000 ms, or 6,000 with a bomb. The bomb is taken off
  // after the lower limit is applied, so a bomb turn can go down to 3,000 ms.
  const turnTotal = Math.max(SHORTEST_MS, timerMs - (lap - 1) * LAP_MS) - (bomb ? BOMB_MS : 0);
  return { ...state, turn: state.turn + 1, lap, left, bomb, turnTotal, onTurn, steal: null, due: now + turnTotal };
}

/** Null where hardly a known word is left: one Indian town in five ends in "i", and next to none begins with it. */
function letterAfter(name: string, used: readonly number[], words: WordList): string | null {
  const letter = lastLetter(name);
  // The caller has already added the word just named to `used`, so it doesn't count as one that is
  // left.
  const left = words.byLetter(letter).filter(({ id, known }) => known && !used.includes(id));
  return left.length >= ENOUGH_KNOWN ? letter : null;
}

export const atlasRoom: LiveGame<{ state: AtlasMatch; frames: typeof frames; settings: typeof settings; bank: AtlasBank }> = {
  players: [2, 12],
  settings,
  frames,

  start(at) {
    const { players, chance, settings: chosen } = at;
    const order = chance.shuffled(players.map(({ id }) => id));
    // One object can serve for everybody because `withPlayer` copies a player before changing
    // them.
    const fresh: Player = { lives: chosen.lives, points: 0, words: 0, streak: 0, hints: 2, skips: 1, out: null };
    const state: AtlasMatch = {
      phase: 'playing',
      turn: 0,
      due: null,
      order,
      onTurn: null,
      letter: null,
      chain: [],
      used: [],
      steal: null,
      bomb: false,
      turnTotal: chosen.timerMs,
      lap: 0,
      left: 0,
      last: null,
      people: Object.fromEntries(order.map((id) => [id, fresh])),
    };
    // Passing the last in the order makes the first one begin, and takes lap 0 to lap 1.
    return next(state, order.at(-1)!, at);
  },

  act: {
    word(state, { who, text }, at) {
      const { steal, onTurn, letter, used, people } = state;
      // The player who missed the turn can't win it back, and neither those who are out nor
      // watchers may take it.
      const stolen = steal !== null && steal.from !== who && isIn(state)(who);
      if (onTurn !== who && !stolen) return state;
      const words = at.bank(at.settings.mode);
      const found = words.find(text);
      if (!found) return at.refuse(`“${text}” is not on our list.`);
      // Either spelling will do, the one on the list or the one typed, as `find` may return a name
      // that differs from the text.
      if (letter && ![found.name, text].map(firstLetter).includes(letter)) return at.refuse(`It has to start with ${letter.toUpperCase()}.`);
      if (used.includes(found.id)) return at.refuse(`${found.name} is taken already.`);
      const rare = !found.known;
      const pts = WORD_POINTS + (rare ? RARE_POINTS : 0);
      const { points, words: count, streak } = people[who]!;
      const name = nameOf(at, who);
      const link: Link = { word: found.name, by: who, name, pts, rare, steal: stolen, lat: found.lat ?? null, lon: found.lon ?? null };
      at.tell({ type: 'link', userId: who, rare, steal: stolen });
      const nowUsed = [...used, found.id];
      const played: AtlasMatch = {
        ...withPlayer(state, who, { points: points + pts, words: count + 1, streak: streak + 1 }),
        chain: [...state.chain, link],
        used: nowUsed,
        letter: letterAfter(found.name, nowUsed, words),
        last: { kind: stolen ? 'steal' : 'word', name, at: at.now },
      };
      // Play goes on from whoever gave the word, so after a steal the turn passes to the player
      // behind the thief, not behind the one who was late.
      return next(played, who, at);
    },

    hint(state, { who }, at) {
      const { onTurn, letter, used, people } = state;
      const { hints } = people[who] ?? { hints: 0 };
      if (onTurn !== who || hints < 1) return state;
      const words = at.bank(at.settings.mode);
      // Without a letter the hint may be any known word that is still free.
      const known = (letter ? words.byLetter(letter) : words.all).filter((word) => word.known && !used.includes(word.id));
      if (!known.length) return at.refuse('Even we are out of ideas.');
      const { name } = at.chance.pick(known);
      // Keeps the first two letters, the last one and whatever isn't a plain letter: "Mumbai"
      // becomes "M u _ _ _ i".
      const shown = Array.from(name, (sign, i) => (i < 2 || i === name.length - 1 || !/[a-z]/i.test(sign) ? sign : '_')).join(' ');
      at.tell({ type: 'hint', hint: shown }, { to: who });
      return withPlayer(state, who, { hints: hints - 1 });
    },

    pass(state, { who }, at) {
      const { skips } = state.people[who] ?? { skips: 0 };
      if (state.onTurn !== who || skips < 1) return state;
      // A skip costs the streak but no life, and the letter stays for the next player.
      const passed = withPlayer(state, who, { skips: skips - 1, streak: 0 });
      return next({ ...passed, last: { kind: 'skip', name: nameOf(at, who), at: at.now } }, who, at);
    },
  },

  tick(state, at) {
    const { steal, onTurn, people } = state;
    // Nobody knew one: the next may begin anew.
    if (steal) return next({ ...state, letter: null }, steal.from, at);
    const who = onTurn!;
    const lives = people[who]!.lives - 1;
    // Stores the turn of going out, which later decides the final places.
    const late = withPlayer(state, who, { lives, streak: 0, out: lives > 0 ? null : state.turn });
    const told: AtlasMatch = { ...late, last: { kind: lives > 0 ? 'timeout' : 'out', name: nameOf(at, who), at: at.now } };
    // With one player left there is nobody to steal from, so the match ends without opening the
    // window.
    if (state.order.filter(isIn(told)).length < 2) return next(told, who, at);
    at.tell({ type: 'stealOpen', from: who });
    const endsAt = at.now + STEAL_MS;
    return { ...told, turn: state.turn + 1, onTurn: null, bomb: false, steal: { from: who, endsAt }, due: endsAt };
  },

  leave(state, who, at) {
    if (!isIn(state)(who)) return state;
    const gone = withPlayer(state, who, { lives: 0, out: state.turn });
    const isOver = state.order.filter(isIn(gone)).length < 2;
    // Someone who leaves out of turn doesn't disturb the running clock, unless their going ends
    // the match.
    return state.onTurn === who || isOver ? next(gone, who, at) : gone;
  },

  view({ people, chain, order, onTurn, letter, steal, bomb, due, turnTotal, lap, last, phase }, _, { players }) {
    // Players are listed by final place at the end and in turn order before that.
    const ids = phase === 'final' ? scores({ people }).map(({ id }) => id) : order;
    return {
      order: order.filter((id) => people[id]!.out === null),
      turn: onTurn,
      letter,
      chain: chain.slice(-SHOWN),
      chainLength: chain.length,
      steal,
      bomb,
      turnEndsAt: due ?? 0,
      turnTotal,
      lap,
      last,
      players: ids
        .filter((id) => players.some((player) => player.id === id))
        .map((id) => ({ id, ...people[id], playing: true, out: people[id]!.out !== null })),
    };
  },

  scores,

  /** Knows what everybody knows, and not always in time. */
  bot({ turn, steal, letter, turnSeq, turnEndsAt, turnTotal, chain }, who, { bank, settings: { mode }, chance, now }) {
    // Seeded by player and turn, so repeated calls within one turn come to the same decision
    // instead of rolling again until the bot plays.
    const mood = rng(textSeed(`${who}${turnSeq}`));
    const [wit, patience] = [mood(), 0.25 + 0.45 * mood()];
    if (steal ? steal.from === who || wit > 0.3 : turn !== who || wit > 0.88) return null;
    // If the second draw is 0.5, patience is 0.475, and in a turn of 10,000 ms the bot stays quiet
    // until 5,250 ms or less are left. A steal skips this wait.
    if (!steal && turnEndsAt - now > turnTotal * (1 - patience)) return null;
    const words = bank(mode);
    const said = new Set(chain.map(({ word }: Link) => word));
    const known = (letter ? words.byLetter(letter) : words.all).filter((word) => word.known && !said.has(word.name));
    return known.length ? { type: 'word', text: chance.pick(known).name } : null;
  },
};

/** Whoever stayed longest comes first, whatever the points. */
function scores({ people }: Pick<AtlasMatch, 'people'>) {
  const stayed = ({ out }: Player) => out ?? Infinity;
  // Compared rather than subtracted, because Infinity minus Infinity is NaN. Points decide between
  // players who went out in the same turn.
  const byPlace = Object.entries(people).sort(([, a], [, b]) => (stayed(a) === stayed(b) ? b.points - a.points : stayed(b) > stayed(a) ? 1 : -1));
  return byPlace.map(([id, { points }], i) => ({ id, score: points, rank: i + 1 }));
}
