/*
 * Holds the rules of Top Ten for a room: `start` deals one list per round, `guess` judges answers,
 * and `tick` moves on when a phase runs out. Each step returns a new match, or the same one when
 * nothing changed. `hunt` and `open` are the two ways into a phase, and both set the next `due`.
 * `view` decides what the players may see, while `tell` sends the reply to a single guess.
 */
import { line, oneOf } from '../../rooms/fields';
import { freshFirst } from '../../rooms/freshFirst';
import type { LiveGame } from '../../rooms/LiveGame';
import { plus, scores, seated } from '../../rooms/matchScores';
import { matchGuess } from '../../top-ten/matchGuess';
import { TT_CATEGORIES, type TtCategory } from '../../top-ten/topTenCategories';
import type { SeedList } from '../../top-ten/topTenSeed';
import { opening, partyLobby, type PartyMatch, partySettings, type PartyTable, partyView } from '../partyMatch';

interface TopTenMatch extends PartyMatch {
  /**
   * One for each round; round 1 plays `lists[0]`, hence the `round - 1` wherever a list is read.
   */
  lists: SeedList[];
  /** By slot: who found it. */
  found: Record<number, string>;
}

export const GUESS_MAX = 40;
const BOARD_MS = 10_000;

const settings = { ...partySettings('topten'), ttCat: oneOf<'any' | TtCategory>('any', ...TT_CATEGORIES) };
const frames = { guess: { text: line(GUESS_MAX) } };
type At = PartyTable<readonly SeedList[], { rounds: number; secs: number; ttCat: string }>;

/**
 * Empties what belongs to one round and leaves `score`, which runs through the match. With 60
 * seconds set, the hunt is due 60 000 ms from now.
 */
const hunt = (state: TopTenMatch, { now, settings: { secs } }: At): TopTenMatch => ({
  ...state,
  phase: 'hunt',
  turn: state.turn + 1,
  round: state.round + 1,
  due: now + secs * 1000,
  found: {},
  gained: {},
});

/**
 * Keeps `round`, `found` and `gained`, because the open board still shows who found what and what
 * it earned.
 */
const open = (state: TopTenMatch, { now }: At): TopTenMatch => ({ ...state, phase: 'board', turn: state.turn + 1, due: now + BOARD_MS });

export const topTenRoom: LiveGame<{ state: TopTenMatch; frames: typeof frames; settings: typeof settings; bank: readonly SeedList[] }> = {
  players: [2, 10],
  hosted: true,
  settings,
  frames,

  start(at) {
    const { ttCat, rounds } = at.settings;
    const all = freshFirst(at.bank, ({ id }) => id, at);
    // A small category is filled up from the others.
    const wanted = all.filter(({ category }) => category === ttCat);
    // With five rounds and two lists of the chosen category, those two come first and three others
    // follow. `any` matches no category, so the order of `all` stays. If the bank has fewer lists
    // than rounds, the match is shorter.
    const lists = [...wanted, ...all.filter((list) => !wanted.includes(list))].slice(0, rounds);
    return hunt({ ...opening(at.players), phase: 'hunt', lists, found: {} }, at);
  },

  act: {
    guess(state, { who, text }, at) {
      // A guess that arrives after the board has opened would otherwise still score.
      if (state.phase !== 'hunt') return state;
      const { answers } = state.lists[state.round - 1]!;
      const match = matchGuess(text, answers, (slot) => slot in state.found);
      const { name } = at.players.find(({ id }) => id === who)!;
      if (match.kind === 'taken') {
        const by = state.found[match.slot];
        // Told to the guesser alone. The name is undefined when the finder is no longer among the
        // players.
        at.tell({ type: 'taken', slot: match.slot, by: by === who ? 'you' : at.players.find(({ id }) => id === by)?.name }, { to: who });
        return state;
      }
      if (match.kind !== 'hit') {
        // Misses and vague guesses leave the match as it was and go back, with their text, to the
        // one who made them.
        at.tell({ type: match.kind, text }, { to: who });
        return state;
      }
      const { slot, close } = match;
      const { answer, points } = answers[slot]!;
      // Sent without `to`, unlike the other replies, as a hit concerns the whole room.
      at.tell({ type: 'claim', id: who, name, slot, pts: points, close, as: answer });
      const found = { ...state.found, [slot]: who };
      const next = { ...state, found, gained: plus(state.gained ?? {}, who, points), score: plus(state.score, who, points) };
      // The last hidden answer opens the board at once instead of letting the clock run out.
      return Object.keys(found).length === answers.length ? open(next, at) : next;
    },
  },

  // A hunt leads to the open board, and that to the next hunt or the end. With three lists, the
  // board of round 3 goes to `final`, where a null `due` leaves nothing to wait for.
  tick(state, at) {
    if (state.phase === 'hunt') return open(state, at);
    return state.round < state.lists.length ? hunt(state, at) : { ...state, phase: 'final', due: null };
  },

  join: seated,

  // An answer leaves here as null until it is found or the hunt is over, so no phone holds it
  // early. Its points are always sent.
  view(state, _, at) {
    const { prompt, emoji, answers } = state.lists[state.round - 1]!;
    const slots = answers.map(({ answer, points }, i) => ({
      pts: points,
      text: state.phase !== 'hunt' || i in state.found ? answer : null,
      by: state.found[i] ?? null,
    }));
    return { ...partyView(state, at), topten: { q: prompt, emoji, slots, gained: state.gained } };
  },

  scores,
  // The lists shown so far, with the current one; those of rounds not reached do not count as
  // dealt.
  dealt: ({ lists, round }) => lists.slice(0, round).map(({ id }) => id),
  lobby: (chosen) => ({ ...partyLobby('topten')(chosen), ttCat: chosen.ttCat }),
  // True for words that would give away a hidden answer during the hunt, or come near two of them.
  // An answer already found is judged `taken` and may be said.
  spoils: ({ phase, lists, round, found }, text) =>
    phase === 'hunt' && ['hit', 'vague'].includes(matchGuess(text, lists[round - 1]!.answers, (slot) => slot in found).kind),

  /** Finds what comes to mind first, and now and then nothing. */
  bot({ phase, topten }, _, { bank, chance }) {
    // Tries in about three of ten turns, and finds its list by the prompt, as the view carries no
    // list id.
    const list = phase === 'hunt' && chance.next() < 0.3 && bank.find(({ prompt }) => prompt === topten.q);
    const open = list ? list.answers.filter((_answer, i) => !topten.slots[i].text) : [];
    // Picks among the first three answers still hidden. With a single one left, a draw of 2 is cut
    // to index 0.
    return open.length ? { type: 'guess', text: open[Math.min(chance.below(3), open.length - 1)]!.answer } : null;
  },
};
