import { flag, oneOf, type Values, whole } from '../rooms/fields';
import type { LiveGame, Match, Table } from '../rooms/LiveGame';
import { dealTicket, numbersOn, patternComplete, PRIZE_LABELS, PRIZE_POINTS, type Ticket } from './tambolaRules';
import { TAMBOLA_PRIZES, type TambolaPrizeId, toTambola } from './tambolaView';

/** What the caller says with each number. */
export type TambolaBank = Record<string, readonly string[]>;

interface Card {
  ticket: number[][];
  points: number;
  bogeys: number;
  free: number | null;
  /** The last wrong claim, and at which call it came. */
  missed?: string;
}

interface Won {
  winners: { id: string; name: string }[];
  atCall: number;
}

interface FeedLine {
  kind: 'win' | 'bogey' | 'free';
  who: string;
  name: string;
  prize?: TambolaPrizeId;
  at: number;
}

export const tambolaSettings = {
  auto: { ...flag, first: true },
  intervalMs: oneOf(5000, 4000, 6000, 9000),
};

interface TambolaMatch extends Match, Values<typeof tambolaSettings> {
  phase: 'playing' | 'final';
  /** Numbers still to come, next one last. */
  bag: number[];
  called: number[];
  line: string | null;
  /** Which of its lines each number gets; the next match takes the others. */
  lines: number;
  paused: boolean;
  cards: Record<string, Card>;
  won: Partial<Record<TambolaPrizeId, Won>>;
  feed: FeedLine[];
}

export const tambolaFrames = {
  claim: { prize: oneOf(...TAMBOLA_PRIZES) },
  /** The bonus mark. */
  free: { n: whole(1, 90) },
  pause: { on: flag },
  pace: tambolaSettings,
};

type At = Table<Values<typeof tambolaSettings>, TambolaBank>;

const MAX_BOGEYS = 3;
/** To look at one's ticket before the first number. */
const FIRST_MS = 3000;
/** After a full house others may still tie, after the last number everybody may still claim. */
const LAST_TIE_MS = 5000;
const LAST_CLAIMS_MS = 15_000;
/** While the host calls, the clock only keeps the room awake. */
const STILL_MS = 10 * 60_000;
const FEED = 12;

const isOver = ({ won, bag }: TambolaMatch) => won.full !== undefined || !bag.length;
const runs = ({ auto, paused }: TambolaMatch) => auto && !paused;
const withClock = (state: TambolaMatch, now: number): TambolaMatch =>
  isOver(state) ? state : { ...state, due: now + (runs(state) ? state.intervalMs : STILL_MS) };
const withFeed = (state: TambolaMatch, line: FeedLine): FeedLine[] => [line, ...state.feed].slice(0, FEED);
const newCard = (at: At): Card => ({ ticket: dealTicket(at.chance), points: 0, bogeys: 0, free: null });

function callNext(state: TambolaMatch, { bank, now }: At): TambolaMatch {
  const bag = state.bag.slice(0, -1);
  const n = state.bag.at(-1)!;
  const lines = bank[n] ?? [];
  const next = { ...state, bag, called: [...state.called, n], line: lines[(n + state.lines) % lines.length] ?? null };
  return bag.length ? withClock(next, now) : { ...next, due: now + LAST_CLAIMS_MS };
}

const scores = ({ cards }: TambolaMatch) => Object.entries(cards).map(([id, { points }]) => ({ id, score: points })).sort((a, b) => b.score - a.score);

export const tambolaRoom: LiveGame<{ state: TambolaMatch; frames: typeof tambolaFrames; settings: typeof tambolaSettings; bank: TambolaBank }> = {
  players: [2, 50],
  hosted: true,
  hostOnly: ['pause', 'pace'],
  settings: tambolaSettings,
  frames: tambolaFrames,

  start(at, last) {
    const { players, chance, now, settings } = at;
    return {
      phase: 'playing',
      turn: (last?.turn ?? 0) + 1,
      due: now + FIRST_MS,
      bag: chance.shuffled(Array.from({ length: 90 }, (_, i) => i + 1)),
      called: [],
      line: null,
      lines: last ? 1 - last.lines : chance.below(2),
      ...settings,
      paused: false,
      cards: Object.fromEntries(players.map(({ id }) => [id, newCard(at)])),
      won: {},
      feed: [],
    };
  },

  act: {
    claim(state, { who, prize }, at) {
      const card = state.cards[who];
      const won = state.won[prize];
      if (!card || won?.winners.some(({ id }) => id === who)) return state;
      if (card.bogeys >= MAX_BOGEYS) return at.refuse('No more claims for you in this game. You can still watch.');
      const count = state.called.length;
      // The next number may have come while the tap was on its way: that is bad luck, no mistake.
      if (won && won.atCall !== count) return at.refuse(`${PRIZE_LABELS[prize]} has gone to @${won.winners[0]!.name} already.`);
      const { name = '' } = at.players.find(({ id }) => id === who) ?? {};
      const marked = new Set(card.free === null ? state.called : [...state.called, card.free]);
      const isRight = patternComplete(card.ticket, marked, prize);
      const missed = `${prize} ${count}`;
      // A second tap on the same chip is no second mistake.
      if (!isRight && card.missed === missed) return state;
      const feed = withFeed(state, { kind: isRight ? 'win' : 'bogey', who, name, prize, at: at.now });
      if (!isRight) {
        const bogeys = card.bogeys + 1;
        at.tell({ type: 'bogey', bogeys }, { to: who });
        return { ...state, feed, cards: { ...state.cards, [who]: { ...card, bogeys, missed } } };
      }
      at.tell({ type: 'win', prize, userId: who, name, shared: won !== undefined });
      return {
        ...state,
        feed,
        due: prize === 'full' && !won ? at.now + LAST_TIE_MS : state.due,
        won: { ...state.won, [prize]: { atCall: count, winners: [...(won?.winners ?? []), { id: who, name }] } },
        cards: { ...state.cards, [who]: { ...card, points: card.points + PRIZE_POINTS[prize] } },
      };
    },
    free(state, { who, n }, at) {
      const card = state.cards[who];
      if (!card || card.free !== null || state.called.includes(n) || !numbersOn(card.ticket).includes(n)) return state;
      const { name = '' } = at.players.find(({ id }) => id === who) ?? {};
      return { ...state, cards: { ...state.cards, [who]: { ...card, free: n } }, feed: withFeed(state, { kind: 'free', who, name, at: at.now }) };
    },
    pause: (state, { on }, { now }) => (on === state.paused ? state : withClock({ ...state, paused: on }, now)),
    pace: (state, { auto, intervalMs }, { now }) => withClock({ ...state, auto, intervalMs }, now),
  },

  /** Before its time it is the host who calls. */
  tick(state, at) {
    if (isOver(state)) return at.now < state.due! ? state : { ...state, phase: 'final', due: null };
    return runs(state) || at.now < state.due! ? callNext(state, at) : withClock(state, at.now);
  },

  join: (state, who, at) => ({ ...state, cards: { ...state.cards, [who]: state.cards[who] ?? newCard(at) } }),

  view(state, who) {
    const { called, line, cards, won, feed, auto, intervalMs, paused, due } = state;
    const mine = cards[who];
    return {
      settings: { auto, intervalMs },
      paused,
      called,
      last: called.at(-1) ?? null,
      lastCall: line,
      nextCallAt: runs(state) && !isOver(state) ? due : 0,
      prizes: TAMBOLA_PRIZES.map((id) => ({
        id,
        label: PRIZE_LABELS[id],
        points: PRIZE_POINTS[id],
        winners: won[id]?.winners.map(({ name }) => name) ?? [],
        winnerIds: won[id]?.winners.map((winner) => winner.id) ?? [],
        atCall: won[id]?.atCall ?? null,
      })),
      // Wrong claims are nobody else's business.
      players: scores(state).map(({ id, score }) => ({ id, points: score, bogeys: id === who ? mine!.bogeys : 0 })),
      feed: feed.filter((item) => item.kind !== 'bogey' || item.who === who).map(({ kind, name, prize, at }) => ({ kind, name, prize, at })),
      ticket: mine?.ticket ?? null,
      bogeys: mine?.bogeys ?? 0,
      maxBogeys: MAX_BOGEYS,
      freeDaub: mine?.free ?? null,
    };
  },

  scores,
  chosen: ({ auto, intervalMs }) => ({ auto, intervalMs }),

  /** Claims late in the pause between two numbers, so that a person with an eye on the ticket is first. */
  bot(view, who, { chance, now }) {
    const { phase, ticket, called, freeDaub, prizes, bogeys, maxBogeys, nextCallAt, settings } = toTambola(view);
    if (phase !== 'playing' || !ticket || bogeys >= maxBogeys) return null;
    const open = numbersOn(ticket as Ticket).filter((n) => !called.includes(n));
    if (freeDaub === null && open.length) return { type: 'free', n: chance.pick(open) };
    const isLate = nextCallAt - now < settings.intervalMs * 0.4;
    const marked = new Set([...(isLate ? called : called.slice(0, -1)), ...(freeDaub === null ? [] : [freeDaub])]);
    const prize = prizes.find(({ id, winnerIds, atCall }) => {
      const isFree = !winnerIds.length || (atCall === called.length && !winnerIds.includes(who));
      return isFree && patternComplete(ticket, marked, id);
    });
    return prize ? { type: 'claim', prize: prize.id } : null;
  },
};
