import { type Field, fitting, flag, line, maybe, oneOf, whole } from '@/games/rooms/fields';
import { BOUNDARIES, isBoundary } from '../rules/boundaries';
import type { LiveCard } from '../rules/cardTexts';
import { DUO_NOTE_MAX, DUO_REACTIONS, type DuoGame, type DuoMode, type DuoTier } from '../rules/duo';
import type { TogetherScore, TogetherView } from '../rules/together';
import { TG_GAMES, type TgGame, type TgHeat } from '../rules/togetherGames';

/** What the two phones of a couple and their room say to each other. */

export const COUPLES_LIVE_GAMES = ['daily', 'kitna', 'likely', 'truth', 'raat', 'fantasy', 'dates', 'deck', 'envelope', 'cups', 'futuremap'] as const;
export type CouplesLiveGame = (typeof COUPLES_LIVE_GAMES)[number];

export const COUPLES_LIVE_ADULT: Readonly<Partial<Record<CouplesLiveGame, boolean>>> = {
  daily: false, kitna: false, likely: false, truth: true, raat: true, fantasy: true, dates: false, envelope: true, cups: true, futuremap: false,
}; // prettier-ignore

export const DUO_LIVE_GAMES: readonly DuoGame[] = ['kitna', 'daily', 'likely', 'envelope', 'cups', 'futuremap'];
export const isDuoLiveGame = (value: unknown): value is DuoGame => DUO_LIVE_GAMES.some((game) => game === value);

export const COUPLES_LIVE_REACTIONS = ['❤️', '🥰', '😂', '🥺', '😘', '🙈'] as const;
export const COUPLES_BOUNDARIES: readonly string[] = BOUNDARIES.map(({ id }) => id);
export const COUPLES_REPLY_MAX = 120;
/** Scenes that are only dreamt of, told to each other with closed eyes. */
export const FANTASY_DREAM_ONLY: readonly number[] = [1, 4];

export const COUPLES_PHASES = ['lobby', 'consent', 'play', 'paused', 'over', 'answer', 'guess', 'result', 'together'] as const;
export type CouplesPhase = (typeof COUPLES_PHASES)[number];

const UNDER_WAY: readonly CouplesPhase[] = ['consent', 'play', 'answer', 'guess', 'together'];
interface Moment {
  phase: CouplesPhase;
  tg: { step: TogetherView['step'] } | null;
  duo: { mode: DuoMode } | null;
}
/** Whether a round waits for both of them. */
export const isUnderWay = ({ phase, tg }: Moment): boolean => UNDER_WAY.includes(phase) && tg?.step !== 'over';
/** Whether the safe word has something to stop. The board of sealed dares is a result where the playing only begins. */
export const isStoppable = (moment: Moment): boolean => isUnderWay(moment) || (moment.phase === 'result' && moment.duo?.mode === 'seal');

const bounds: Field<string[]> = fitting<string[]>([], (value) => Array.isArray(value) && value.length <= BOUNDARIES.length && value.every(isBoundary));
/** The card that the sender saw. Once the room has moved on, the tap counts for nothing. */
const card = maybe(whole(0, 999));

/**
 * Every frame also names the `turn` of the state that its sender saw: a tap for the last round never lands in the next. Reactions
 * are those of all rooms.
 */
export const coupleFrames = {
  /** The host's: only what changes. */
  settings: {
    game: maybe(oneOf(...COUPLES_LIVE_GAMES, ...TG_GAMES)),
    heat: maybe(oneOf<TgHeat>(1, 2, 3)),
    level: maybe(whole(1, 3)),
    scene: maybe(whole(0, 7)),
    cup: maybe(whole(0, 3)),
  },
  ready: { on: flag },
  start: {},
  consent: { ok: flag, bounds: maybe(bounds) },
  pause: {},
  resume: {},
  end: {},
  again: {},
  lobby: {},
  duo: { v: whole(0, 3), i: card },
  undo: { i: card },
  seal: { text: line(200) },
  sealDone: {},
  /** An emoji, null to take it back; or a text. */
  note: { i: whole(0, 99), e: maybe(oneOf(...DUO_REACTIONS)), text: maybe(line(2 * DUO_NOTE_MAX)) },
  open: { k: whole(0, 5), board: card },
  shuffle: { board: card },
  swap: {},
  rematch: {},
  tg: { a: oneOf('pick', 'done', 'heart', 'next', 'skip', 'again', 'lobby'), v: maybe(whole(0, 9)), i: card },
  card: { a: oneOf('pick', 'reply', 'next', 'skip'), i: whole(0, 99), v: maybe(whole(0, 9)), text: maybe(line(200)) },
};

export interface CouplesPartner {
  id: string;
  name: string;
  photo?: string | null;
  emoji: string;
  adultOk: boolean;
  ageLocked: boolean;
  ageKnown: boolean;
}

export interface CouplesDeck {
  id: string;
  title: string;
  emoji: string;
  adult: boolean;
  /** How many. */
  cards: number;
}

/** By the card's place in the deal, then by person. */
export type AnswerNotes = Record<number, Record<string, { e?: string; text?: string }>>;

export interface DuoResult {
  pct: number;
  matches: number;
  total: number;
  marks: boolean[];
  tier: DuoTier;
  answers: number[] | null;
  guesses: number[] | null;
  quickA: number;
  quickG: number;
  overlap: { k: number; both: boolean }[];
  dares: { text: string; by: string }[];
  seed: number;
  board: number;
  opened: number[];
  bounds: string[];
  notes: AnswerNotes;
}

export interface CouplesDuo {
  game: DuoGame;
  mode: DuoMode;
  options: number;
  answererId: string;
  guesserId: string;
  refs: number[];
  total: number;
  answered: number;
  guessed: number;
  mine: number[];
  mySeals: string[];
  cardAt: number;
  level: number;
  /** Both play at once. */
  sim: boolean;
  partnerDone: boolean;
  meDone: boolean;
  /** Tonight's. */
  rounds: { game: DuoGame; pct: number }[];
  result: DuoResult | null;
}

export interface LiveTogetherView extends Omit<TogetherView, 'log'> {
  score: TogetherScore | null;
  seats: [string, string | null];
}

/** The room as one of the two may see it. */
export interface CouplesRoom {
  code: string;
  hostId: string;
  phase: CouplesPhase;
  serverNow: number;
  game: CouplesLiveGame;
  adult: boolean;
  settings: { level: 1 | 2 | 3; scene: number; cup: number };
  seats: [string, string | null];
  partners: CouplesPartner[];
  deck: CouplesDeck | null;
  consent: string[];
  bounds: string[];
  i: number;
  total: number;
  turnId: string | null;
  card: LiveCard | null;
  picked: string[];
  myPick: number | null;
  partnerPick: number | null;
  revealed: boolean;
  reply: { by: string; text: string } | null;
  tally: { played: number; matches: number; skipped: number };
  /** A scorecard of this evening is kept. */
  saved: boolean;
  /** Date ideas that both love, by their place in the bank. */
  liked: number[];
  pausedBy: string | null;
  resume: string[];
  pausedFrom: string | null;
  v2: boolean;
  sim: boolean;
  ready: string[];
  notice: string | null;
  away: { id: string; since: number }[];
  duo: CouplesDuo | null;
  v3: boolean;
  heat: TgHeat;
  tgGame: TgGame | null;
  tg: LiveTogetherView | null;
  /** Counts what is dealt; frames name it. */
  turn: number;
}
