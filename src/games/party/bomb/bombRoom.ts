import { type IndexedAnswer, indexAnswer, initials, ttKey, ttMatch, type TtMatchResult, ttWords } from '../../answers/ttMatch';
import { line } from '../../rooms/fields';
import { freshFirst } from '../../rooms/freshFirst';
import type { LiveGame } from '../../rooms/LiveGame';
import { masked } from '../../rooms/masked';
import { plus, scores, seated, sum } from '../../rooms/matchScores';
import { opening, partyLobby, type PartyMatch, partySettings, type PartyTable, partyView } from '../partyMatch';
import { after } from './passOrder';

export interface BombDeck {
  id: string;
  cat: string;
  emoji: string;
  /** Each with its other spellings after a `|`. */
  answers: readonly string[];
  /** What sounds like an answer and is none: Kerala is no town, and Africa no country. */
  others?: readonly string[];
  /** The dish that a text names; one that no deck lists has an id below zero, and says what `kind` of dish it is. */
  dish?: (text: string) => { id: number; names: string; kind?: string } | null;
}

interface BombMatch extends PartyMatch {
  decks: string[];
  order: string[];
  holder: string;
  passes: number;
  startedAt: number;
  boomId: string | null;
  /** Answers of the deck that were given, and how they were written. */
  used: number[];
  log: { id: string; text: string }[];
}

type At = PartyTable<readonly BombDeck[]>;

export const ANSWER_MAX = 40;
const BOOM_MS = 8000;
const PASS_POINTS = 10;
const SAFE_POINTS = 25;

const settings = partySettings('bomb');
const frames = { answer: { text: line(ANSWER_MAX) } };

const indexes = new WeakMap<BombDeck, IndexedAnswer[]>();

/** A saree is a sari, and idlee is idli. */
const asHeard = (text: string) => text.replace(/(?<!\bthr)ee\b/gi, 'i');

/** The deck as guesses are held against it; some have thousands of answers. */
function indexOf(deck: BombDeck): IndexedAnswer[] {
  const known = indexes.get(deck);
  if (known) return known;
  const answers = [...deck.answers, ...(deck.others ?? [])].map((spellings) => spellings.split('|').map(asHeard));
  const named = new Set(answers.flat().map(ttKey));
  const index = answers.map((names) => {
    // RRR is RRR, not Run Raja Run.
    const short = names.map(initials).filter((name) => !named.has(ttKey(name)));
    // "Rockon" is "Rock On", though "on" alone says nothing.
    return indexAnswer({ answer: names[0]!, aliases: [...names, ...names.map((name) => ttWords(name).join('')), ...short] });
  });
  indexes.set(deck, index);
  return index;
}

/** What isn't known as it was typed may be written in one piece or be many: "x mas", "kutte" for kutta. */
function answerIn(deck: BombDeck, text: string, used: readonly number[]): TtMatchResult {
  for (const each of new Set([text, ttWords(text).join(''), text.toLowerCase().replace(/e\b/g, 'a')].map(asHeard))) {
    const match = ttMatch(each, indexOf(deck), (slot) => used.includes(slot));
    if (match.kind !== 'miss') return match;
  }
  return { kind: 'miss' };
}

/** The answer that is meant. Ragi dosa is one of its own wherever dosa is one, and tadka dal is dal tadka. */
function meant(deck: BombDeck, text: string, used: readonly number[]): TtMatchResult {
  const match = answerIn(deck, text, used);
  const dish = match.kind === 'hit' && !match.close ? null : deck.dish?.(text);
  if (!dish) return match;
  if (!dish.kind) return match.kind === 'miss' ? answerIn(deck, dish.names.split('|')[0]!, used) : match;
  const kind = answerIn(deck, dish.kind, []);
  if (kind.kind !== 'hit' || kind.close) return match;
  return used.includes(dish.id) ? { kind: 'taken', slot: dish.id } : { kind: 'hit', slot: dish.id, close: false };
}

const deckOf = ({ decks, round }: BombMatch, bank: At['bank']) => bank.find(({ id }) => id === decks[round - 1]) ?? bank[0]!;

function nextHolder({ order, holder }: BombMatch, { players }: At): string {
  const others = after(order, holder).flatMap((id) => players.find((player) => player.id === id) ?? []);
  return (others.find(({ away }) => !away) ?? others[0])?.id ?? holder;
}

/** The fuse is drawn when it is lit: from half to one and a half times what the host chose. */
function light(state: BombMatch, at: At): BombMatch {
  const order = at.players.map(({ id }) => id);
  const holder = state.round && order.includes(state.holder) ? nextHolder({ ...state, order }, at) : at.chance.pick(order);
  const fuse = at.settings.secs * 1000 * (0.5 + at.chance.next());
  const round = { round: state.round + 1, turn: state.turn + 1, startedAt: at.now, due: Math.round(at.now + fuse) };
  return { ...state, ...round, phase: 'fuse', order, holder, passes: 0, boomId: null, used: [], log: [], gained: {} };
}

function burst(state: BombMatch, { players, now }: At): BombMatch {
  const safe = Object.fromEntries(players.flatMap(({ id }) => (id === state.holder ? [] : [[id, SAFE_POINTS]])));
  return {
    ...state,
    phase: 'boom',
    turn: state.turn + 1,
    due: now + BOOM_MS,
    boomId: state.holder,
    gained: sum(state.gained ?? {}, safe),
    score: sum(state.score, safe),
  };
}

export const bombRoom: LiveGame<{ state: BombMatch; frames: typeof frames; settings: typeof settings; bank: readonly BombDeck[] }> = {
  players: [2, 10],
  hosted: true,
  standIn: true,
  settings,
  frames,

  start(at) {
    const decks = freshFirst(at.bank, ({ id }) => id, at).slice(0, at.settings.rounds).map(({ id }) => id); // prettier-ignore
    const none = { order: [], holder: '', passes: 0, startedAt: 0, boomId: null, used: [], log: [] };
    return light({ ...opening(at.players), phase: 'fuse', decks, ...none }, at);
  },

  act: {
    answer(state, { who, text }, at) {
      if (state.phase !== 'fuse' || state.holder !== who) return state;
      const deck = deckOf(state, at.bank);
      const match = meant(deck, text, state.used);
      // Half a name that several share is one of them.
      const slot = match.kind === 'vague' ? match.slots[0]! : match.kind === 'hit' ? match.slot : null;
      if (slot === null || slot >= deck.answers.length) {
        at.tell({ type: 'nope', reason: match.kind === 'taken' ? 'used' : 'unknown', text: masked(text) }, { to: who });
        return state;
      }
      const log = [...state.log, { id: who, text: masked(text) }];
      const passed = { turn: state.turn + 1, passes: state.passes + 1, holder: nextHolder(state, at), used: [...state.used, slot], log };
      return { ...state, ...passed, gained: plus(state.gained ?? {}, who, PASS_POINTS), score: plus(state.score, who, PASS_POINTS) };
    },
  },

  tick(state, at) {
    if (state.phase === 'fuse') return burst(state, at);
    return state.round < state.decks.length ? light(state, at) : { ...state, phase: 'final', due: null };
  },

  join: (state, who) => ({ ...seated(state, who), order: [...state.order, who] }),
  leave(state, who, at) {
    const left = { ...state, order: state.order.filter((id) => id !== who) };
    return state.phase === 'fuse' && state.holder === who ? { ...left, turn: state.turn + 1, holder: nextHolder(state, at) } : left;
  },

  view(state, _, at) {
    const { phase, holder, order, passes, startedAt, boomId, log, gained } = state;
    const { cat, emoji } = deckOf(state, at.bank);
    return {
      ...partyView(state, at),
      // When it bursts is nobody's business.
      endsAt: 0,
      bomb: { cat, emoji, holder, order, passes, startedAt, boomId, log, gained: phase === 'fuse' ? null : gained },
    };
  },

  scores,
  dealt: ({ decks, round }) => decks.slice(0, round),
  lobby: partyLobby('bomb'),

  bot({ phase, bomb }, who, { bank, chance }) {
    const deck = phase === 'fuse' && bomb.holder === who && bank.find(({ cat }) => cat === bomb.cat);
    return deck ? { type: 'answer', text: chance.pick(deck.answers).split('|')[0]!.slice(0, ANSWER_MAX) } : null;
  },
};
