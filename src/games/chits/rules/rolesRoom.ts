/*
 * Builds two games from one set of rules: a seeker, whose role is open to all, must point out the
 * hidden role at their table. Each round deals, lets people peek, then guess, and ends in a reveal
 * that scores all tables at once. tables hold who sits where and roles maps an id to its chit;
 * somebody who leaves is taken out of both, and a role without a holder is how the rest of the
 * code notices.
 */
import { line } from '../../rooms/fields';
import type { LiveGame } from '../../rooms/LiveGame';
import { dealtIn, type Points, scores, sum } from '../../rooms/matchScores';
import { ROLE_META } from '../chitGames';
import { type ChitBank, chitLobby, type ChitMatch, chitSettings, type ChitTable, chitView, opening, phase } from './chitMatch';

interface Table {
  ids: string[];
  /** Whom the guesser points at; null when the clock ran out. */
  target?: string | null;
}

interface RolesMatch extends ChitMatch {
  tables: Table[];
  roles: Record<string, string>;
  deltas: Points;
}

interface Cast {
  mode: 'kqtp' | 'sitarama';
  /** Shown to all: this one guesses. */
  seeker: string;
  hidden: string;
  /** By the number of players; the first four always play. */
  order: readonly string[];
  /** From here on there are two tables. */
  splitAt: number;
}

const PEEK_MS = 7000;
const GUESS_MS = 20_000;
const REVEAL_MS = 9000;
const frames = { guess: { target: line(60) } };
const worth = (role: string) => Number(ROLE_META[role]!.points);

function createRolesRoom({ mode, seeker, hidden, order, splitAt }: Cast) {
  const settings = chitSettings(mode);
  // null means that whoever held the role has left, or that it wasn't dealt at this table.
  const holderOf = (role: string, { roles }: RolesMatch, { ids }: Table) => ids.find((id) => roles[id] === role) ?? null;
  const seekerOf = (state: RolesMatch, table: Table) => holderOf(seeker, state, table);
  const hasFled = (state: RolesMatch, table: Table) => holderOf(hidden, state, table) === null;
  /** Whoever runs is found. */
  const isRight = (state: RolesMatch, table: Table) => hasFled(state, table) || (!!table.target && state.roles[table.target] === hidden);
  // Somebody who sits at no table gets index 0 and so watches the first one.
  const tableOf = ({ tables }: RolesMatch, who: string) => Math.max(0, tables.findIndex(({ ids }) => ids.includes(who)));

  /** Who seeks has to be here: everybody else waits for them. */
  function cardsFor(ids: readonly string[], { players, chance }: ChitTable): string[] {
    // Takes the first roles in order, so a table of four in kqtp gets King, Queen, Police and
    // Thief.
    const cards = chance.shuffled(order.slice(0, ids.length));
    const isHere = (who: string) => players.some(({ id, away }) => id === who && !away);
    const seeks = cards.indexOf(seeker);
    // −1 leaves the cards as they are: the seeker is here, or nobody at the table is.
    const other = isHere(ids[seeks]!) ? -1 : ids.findIndex(isHere);
    if (other >= 0) [cards[seeks], cards[other]] = [cards[other]!, seeker];
    return cards;
  }

  function deal(state: RolesMatch, at: ChitTable): RolesMatch {
    const ids = at.chance.shuffled(at.players.map(({ id }) => id));
    // Eight in kqtp sit as four and four, while seven still share one table; a splitAt of Infinity
    // rules out a second one.
    const half = ids.length >= splitAt ? Math.ceil(ids.length / 2) : ids.length;
    const tables = [ids.slice(0, half), ids.slice(half)].filter(({ length }) => length > 0).map((all) => ({ ids: all }));
    const roles = Object.fromEntries(
      tables.flatMap((table) => {
        const cards = cardsFor(table.ids, at);
        return table.ids.map((id, i) => [id, cards[i]!]);
      }),
    );
    return { ...state, ...phase(state, 'peek', PEEK_MS, at), round: state.round + 1, tables, roles, deltas: {}, score: dealtIn(state.score, at.players) };
  }

  /** Found, everybody has what their chit says; if not, the hidden one takes the seeker's points. */
  function reveal(state: RolesMatch, at: ChitTable): RolesMatch {
    const deltas = Object.fromEntries(
      state.tables.flatMap((table) =>
        table.ids.map((id) => {
          const role = state.roles[id]!;
          // The guess only matters to the seeker and the hidden one; the others are paid for their
          // role either way.
          if (isRight(state, table) || (role !== seeker && role !== hidden)) return [id, worth(role)];
          // A guess that didn't come in time counts as a wrong one: the seeker gets 0 and the
          // hidden one the seeker's points.
          return [id, role === hidden ? worth(seeker) : 0];
        }),
      ),
    );
    return { ...state, ...phase(state, 'reveal', REVEAL_MS, at), deltas, score: sum(state.score, deltas) };
  }

  // A table is done when its guess is in, but also when the hidden one or the seeker has left;
  // otherwise everybody would wait for the clock.
  const isDecided = (state: RolesMatch) => (table: Table) =>
    table.target !== undefined || hasFled(state, table) || seekerOf(state, table) === null;
  const unlessAllLocked = (state: RolesMatch, at: ChitTable) =>
    state.phase === 'guess' && state.tables.every(isDecided(state)) ? reveal(state, at) : state;

  const room: LiveGame<{ state: RolesMatch; frames: typeof frames; settings: typeof settings; bank: ChitBank }> = {
    players: [4, 8],
    hosted: true,
    settings,
    frames,

    start: (at) => deal({ ...opening(at), phase: 'peek', tables: [], roles: {}, deltas: {} }, at),

    act: {
      guess(state, { who, target }, at) {
        const table = state.tables.find((other) => seekerOf(state, other) === who);
        // One guess per table, made by its seeker, at somebody else from the same table.
        if (state.phase !== 'guess' || !table || isDecided(state)(table) || who === target || !table.ids.includes(target)) return state;
        return unlessAllLocked({ ...state, tables: state.tables.map((other) => (other === table ? { ...table, target } : other)) }, at);
      },
    },

    tick(state, at) {
      // The phase is changed first, because unlessAllLocked acts only during the guess. If people
      // left while peeking, this can go straight on to the reveal.
      if (state.phase === 'peek') return unlessAllLocked({ ...state, ...phase(state, 'guess', GUESS_MS, at) }, at);
      if (state.phase === 'guess') return reveal(state, at);
      return state.round < at.settings.rounds ? deal(state, at) : { ...state, phase: 'final', due: null };
    },

    /** The next round has a chit for them. */
    join: (state) => state,
    leave(state, who, at) {
      // The round is already scored, and the result on screen needs its tables and roles whole.
      if (state.phase === 'reveal') return state;
      // Without their entry holderOf finds nobody, which makes the hidden one count as fled or the
      // table as having no seeker.
      const roles = Object.fromEntries(Object.entries(state.roles).filter(([id]) => id !== who));
      return unlessAllLocked({ ...state, roles, tables: state.tables.map((table) => ({ ...table, ids: table.ids.filter((id) => id !== who) })) }, at);
    },

    view(state, who, at) {
      const { tables, roles, deltas } = state;
      const over = state.phase === 'reveal' || state.phase === 'final';
      const myTable = tableOf(state, who);
      const table = tables[myTable]!;
      const guesser = seekerOf(state, table);
      // Before the reveal a phone gets its owner's chit and those of the seekers; the whole map
      // would give the hidden one away.
      return {
        ...chitView(state, at),
        roles: over ? roles : Object.fromEntries(Object.entries(roles).filter(([id, role]) => id === who || role === seeker)),
        guesser,
        suspects: table.ids.filter((id) => id !== guesser),
        tables: tables.map(({ ids }) => ids),
        myTable,
        guessers: tables.flatMap((each) => seekerOf(state, each) ?? []),
        locked: tables.flatMap((each, i) => (isDecided(state)(each) ? [i] : [])),
        fled: hasFled(state, table),
        // Whoever was accused before the hidden one ran is neither right nor wrong.
        last: over ? { deltas, roles, correct: isRight(state, table), guesser, target: hasFled(state, table) ? null : (table.target ?? null) } : null,
      };
    },

    scores,
    lobby: chitLobby(mode),
    // Rolls at each call with a chance of 35 in 100, and only for the seeker of a table that is
    // still open.
    bot: ({ phase: now, guesser, suspects, locked, myTable }, who, { chance }) =>
      now === 'guess' && guesser === who && !locked.includes(myTable) && chance.next() < 0.35 ? { type: 'guess', target: chance.pick(suspects as string[]) } : null,
  };
  return room;
}

/**
 * Seven roles are enough, since eight people make two tables of four.
 */
export const kqtpRoom = createRolesRoom({
  mode: 'kqtp',
  seeker: 'Police',
  hidden: 'Thief',
  order: ['King', 'Queen', 'Police', 'Thief', 'Queen', 'King', 'Queen'],
  splitAt: 8,
});

/**
 * One role each for up to eight people at a single table.
 */
export const sitaRamaRoom = createRolesRoom({
  mode: 'sitarama',
  seeker: 'Rama',
  hidden: 'Sita',
  order: ['Rama', 'Sita', 'Lakshmana', 'Ravana', 'Hanuman', 'Bharata', 'Shatrughna', 'Jambavan'],
  splitAt: Infinity,
});
