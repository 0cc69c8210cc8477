/*
 * Turns an untyped room payload into a `PartyState` with a value for each declared field.
 * `toPartyState` settles the mode first, because the default settings and the choice of game block
 * both hang on it. The block of that mode then goes through its own reader, built from the small
 * field readers and `mapOf`, while the other games' blocks come out null. Nothing is kept between
 * calls, so each payload yields a whole new state.
 */
import { isObject, isRecord, list, num, objectOf, type Raw, str, strOrNull, text, texts } from '@/core/records/readers';
import { TT_CATEGORIES, type TtCategory } from '../top-ten/topTenCategories';
import { isPartyMode, modeMeta, NPAT_CATS, type NpatCat, PARTY_PHASES, type PartyModeId, type PartyPhase } from './partyModes';

type Points = Record<string, number>;
export type AnswerMap = Partial<Record<NpatCat, string>>;

export interface PartyPlayer {
  id: string;
  name: string;
  score: number;
  /** 1 leads. */
  rank: number;
}

export interface NpatState {
  letter: string;
  mine: AnswerMap;
  /** Locked in while all write, content while all vote. */
  done: string[];
  stopBy: string | null;
  /**
   * By owner, then by category. The owner keys are taken as they come, while the inner keys can
   * only be those in `NPAT_CATS`.
   */
  answers: Record<string, AnswerMap>;
  results: Record<string, Partial<Record<NpatCat, { text: string; status: string; pts: number }>>>;
  /** By `<owner>|<category>`. */
  flags: Points;
  myFlags: string[];
  gained: Points | null;
}

export interface ImposterState {
  /** Null for whoever came after the words were dealt. */
  word: string | null;
  speaker: string | null;
  order: string[];
  clues: { id: string; lap: number; text: string }[];
  myVote: string | null;
  voted: string[];
  result: { imposterId: string; word: string; odd: string; votes: Record<string, string>; caught: boolean; gained: Points } | null;
}

export interface TopTenBoardState {
  q: string;
  emoji: string;
  slots: { pts: number; text: string | null; by: string | null }[];
  /**
   * Always a map here, never null as in the other games, so a board without points reads as `{}`.
   */
  gained: Points;
}

export interface DoodleState {
  drawerId: string;
  turn: number;
  turns: number;
  /** For the drawer alone. */
  choices: string[];
  /** Null for those who have yet to find it. */
  word: string | null;
  mask: string;
  guessed: string[];
  gained: Points | null;
}

export interface TransifyState {
  lang: string;
  clue: string;
  mask: string[];
  title: string | null;
  solved: string[];
  gained: Points | null;
}

export interface BombState {
  cat: string;
  emoji: string;
  holder: string;
  order: string[];
  passes: number;
  startedAt: number;
  boomId: string | null;
  log: { id: string; text: string }[];
  gained: Points | null;
}

/** A party room as one player sees it. Times are the server's. */
export interface PartyState {
  code: string;
  mode: PartyModeId;
  phase: PartyPhase;
  hostId: string;
  /** In the end the best come first. */
  players: PartyPlayer[];
  ready: string[];
  minPlayers: number;
  maxPlayers: number;
  /**
   * Null unless the payload holds a number; there is no default size.
   */
  roomSize: number | null;
  settings: { rounds: number; secs: number };
  round: number;
  totalRounds: number;
  endsAt: number;
  /** When the countdown is over; 0 for none. */
  startsAt: number;
  serverNow: number;
  /** Games finished in this room. */
  games: number;
  /** In the end: what was played, for whoever wants to keep it. */
  cards: { prompt: string; answer: string }[];
  /** Null takes any. */
  ttCat: TtCategory | null;
  /**
   * At most one of these six blocks is set, the one that belongs to `mode`. It is null as well
   * when the payload's block isn't a record, so the mode alone doesn't prove that its block is
   * there.
   */
  npat: NpatState | null;
  imp: ImposterState | null;
  doodle: DoodleState | null;
  topten: TopTenBoardState | null;
  transify: TransifyState | null;
  bomb: BombState | null;
}

/**
 * Keeps the keys and runs `read` over the values. An entry with a bad value stays in under
 * whatever `read` makes of it; only an input that is no record at all gives an empty map.
 */
const mapOf = <Value>(value: unknown, read: (item: unknown) => Value): Record<string, Value> =>
  isRecord(value) ? Object.fromEntries(Object.entries(value).map(([key, item]) => [key, read(item)])) : {};
const points = (value: unknown): Points => mapOf(value, (item) => num(item));
/**
 * Keeps "no points given" apart from "nobody gained": a missing map stays null, an empty one stays
 * `{}`.
 */
const pointsOrNull = (value: unknown) => (isRecord(value) ? points(value) : null);

/**
 * Walks the known categories and not the input's keys, so a foreign key can't get in. A value that
 * is no string yields an empty list, which `flatMap` swallows, leaving the category out
 * altogether. An empty string is still a string and is kept.
 */
export const strMap = (value: unknown): AnswerMap =>
  Object.fromEntries(NPAT_CATS.flatMap((cat) => (typeof objectOf(value)[cat] === 'string' ? [[cat, objectOf(value)[cat]]] : [])));

const toNpat = (raw: Raw): NpatState => ({
  letter: str(raw.letter),
  mine: strMap(raw.mine),
  done: texts(raw.done),
  stopBy: strOrNull(raw.stopBy),
  answers: mapOf(raw.answers, strMap),
  results: mapOf(raw.results, (own) =>
    Object.fromEntries(
      NPAT_CATS.flatMap((cat) => {
        // A category without a result object is left out, so a lookup may find nothing. One with
        // an object stays even where its fields are bad, since those take the readers' fallbacks.
        const result = objectOf(own)[cat];
        return isObject(result) ? [[cat, { text: str(result.text), status: str(result.status), pts: num(result.pts) }]] : [];
      }),
    ),
  ),
  flags: points(raw.flags),
  myFlags: texts(raw.myFlags),
  gained: pointsOrNull(raw.gained),
});

/**
 * `result` stays null until the payload carries a record for it. Within it `caught` must be
 * exactly `true`: a 1 or the string 'true' counts as not caught.
 */
const toImposter = (raw: Raw): ImposterState => ({
  word: strOrNull(raw.word),
  speaker: strOrNull(raw.speaker),
  order: texts(raw.order),
  clues: list(raw.clues, (clue) => ({ id: str(clue.id), lap: num(clue.lap), text: text(clue.text) })),
  myVote: strOrNull(raw.myVote),
  voted: texts(raw.voted),
  result: isRecord(raw.result)
    ? {
        imposterId: str(raw.result.imposterId),
        word: str(raw.result.word),
        odd: str(raw.result.odd),
        votes: mapOf(raw.result.votes, (id) => str(id)),
        caught: raw.result.caught === true,
        gained: points(raw.result.gained),
      }
    : null,
});

/**
 * The mask is a single string here, unlike the list of strings in `toTransify`. `word` keeps its
 * null, so whoever shows it can tell a hidden word from a known one.
 */
const toDoodle = (raw: Raw): DoodleState => ({
  drawerId: str(raw.drawerId),
  turn: num(raw.turn),
  turns: num(raw.turns),
  choices: texts(raw.choices),
  word: strOrNull(raw.word),
  mask: str(raw.mask),
  guessed: texts(raw.guessed),
  gained: pointsOrNull(raw.gained),
});

/**
 * A slot that only has points is kept with null for `text` and `by`: `{ pts: 10 }` becomes `{ pts:
 * 10, text: null, by: null }`.
 */
const toTopTen = (raw: Raw): TopTenBoardState => ({
  q: str(raw.q),
  emoji: str(raw.emoji, '🔟'),
  slots: list(raw.slots, (slot) => ({ pts: num(slot.pts), text: strOrNull(slot.text), by: strOrNull(slot.by) })),
  gained: points(raw.gained),
});

const toTransify = (raw: Raw): TransifyState => ({
  lang: str(raw.lang),
  clue: str(raw.clue),
  mask: texts(raw.mask),
  title: strOrNull(raw.title),
  solved: texts(raw.solved),
  gained: pointsOrNull(raw.gained),
});

const toBomb = (raw: Raw): BombState => ({
  cat: str(raw.cat),
  emoji: str(raw.emoji, '💣'),
  holder: str(raw.holder),
  order: texts(raw.order),
  passes: num(raw.passes),
  startedAt: num(raw.startedAt),
  boomId: strOrNull(raw.boomId),
  log: list(raw.log, (line) => ({ id: str(line.id), text: text(line.text) })),
  gained: pointsOrNull(raw.gained),
});

/**
 * The way in for payloads whose shape nobody has checked. Unknown names fall back and don't throw:
 * mode 'ludo' with phase 'lunch' becomes an 'npat' room in the lobby.
 */
export function toPartyState(value: unknown): PartyState {
  const raw = objectOf(value);
  const settings = objectOf(raw.settings);
  // Everything below uses this checked mode, not `raw.mode`. After a fallback to 'npat', an `npat`
  // block in the payload is therefore read as well.
  const mode = isPartyMode(raw.mode) ? raw.mode : 'npat';
  // Supplies the settings the payload lacks: the first entry of `rounds` and the second of `secs`.
  // Reordering either list changes those defaults.
  const meta = modeMeta(mode);
  // Reads a block only if it belongs to the current mode and is a record. In a 'topten' room even
  // a well-formed `bomb` block gives null. The id is the mode's, which can differ from the field's
  // name: 'imposter' goes with `imp`.
  const part = <Part>(id: PartyModeId, from: unknown, read: (part: Raw) => Part) => (mode === id && isRecord(from) ? read(from) : null);
  // A missing `serverNow` is taken from this device's clock, the one fallback here that differs
  // from call to call. An unknown `ttCat` becomes null and so takes any category.
  return {
    code: str(raw.code),
    mode,
    phase: PARTY_PHASES.find((phase) => phase === raw.phase) ?? 'lobby',
    hostId: str(raw.hostId),
    players: list(raw.players, (player) => ({
      id: str(player.id),
      name: str(player.name, 'roaster'),
      score: num(player.score),
      rank: num(player.rank, 1),
    })),
    ready: texts(raw.ready),
    minPlayers: num(raw.minPlayers, 2),
    maxPlayers: num(raw.maxPlayers, 10),
    roomSize: typeof raw.roomSize === 'number' ? raw.roomSize : null,
    settings: { rounds: num(settings.rounds, meta.rounds[0]), secs: num(settings.secs, meta.secs[1]) },
    round: num(raw.round),
    totalRounds: num(raw.totalRounds),
    endsAt: num(raw.endsAt),
    startsAt: num(raw.startsAt),
    serverNow: num(raw.serverNow, Date.now()),
    games: num(raw.games),
    cards: list(raw.cards, (card) => ({ prompt: str(card.prompt), answer: str(card.answer) })),
    ttCat: TT_CATEGORIES.find((id) => id === raw.ttCat) ?? null,
    npat: part('npat', raw.npat, toNpat),
    imp: part('imposter', raw.imp, toImposter),
    doodle: part('doodle', raw.doodle, toDoodle),
    topten: part('topten', raw.topten, toTopTen),
    transify: part('transify', raw.transify, toTransify),
    bomb: part('bomb', raw.bomb, toBomb),
  };
}
