/*
 * Describes a deck room as a phone shows it, and reads it from whatever the server sends.
 * toDeckRoom goes through the reply field by field and puts a default or null where a value is
 * missing or has the wrong type, so screens can rely on the shape. The choices for rounds and
 * seconds and the length of the reveal are kept here too.
 */
import { isRecord, list, num, objectOf, type Raw, str, strOrNull, texts } from '@/core/records/readers';
import { LIVE_CARD_TYPES, type LiveCardType } from './liveCard';

/**
 * These and the seconds below match the values that deckSettings accepts, so a change has to be
 * made in both places.
 */
export const DECK_ROOM_ROUNDS = [5, 10, 15, 20] as const;
/** 0: as long as each card needs. */
export const DECK_ROOM_SECS = [0, 10, 20, 30] as const;
/** How long everybody looks back at a card. */
export const DECK_REVEAL_MS = 7000;

const PHASES = ['lobby', 'question', 'reveal', 'final'] as const;

export interface DeckRoomCard {
  t: LiveCardType;
  tag: string;
  prompt: string;
  options: string[];
  /**
   * Filled for typed answers once the question is over, null before.
   */
  answerText: string | null;
  explain: string | null;
  answer: number | null;
  /**
   * Where each item lies on the screen, listed in the right sequence; null for other cards and
   * while the question is open.
   */
  order: number[] | null;
}

export interface DeckRoomPlayer {
  id: string;
  name: string;
  emoji: string;
  score: number;
  streak: number;
  best: number;
  correct: number;
  rank: number;
}

export interface DeckRoomLast {
  gained: Record<string, number>;
  right: Record<string, boolean>;
  votes: number[] | null;
  winners: number[] | null;
}

/** A deck battle as one player sees it. */
export interface DeckRoom {
  code: string;
  hostId: string;
  phase: (typeof PHASES)[number];
  serverNow: number;
  games: number;
  deck: { id: string; title: string; emoji: string; kind: string; cards: number };
  settings: { rounds: number; secs: number };
  round: number;
  rounds: number;
  startsAt: number;
  endsAt: number;
  card: DeckRoomCard | null;
  answered: string[];
  /**
   * An option's index, a typed text or a list of places, depending on the card; null when this
   * player hasn't answered.
   */
  mine: number | string | number[] | null;
  last: DeckRoomLast | null;
  players: DeckRoomPlayer[];
  maxPlayers: number;
}

/**
 * Null means there was no list, which differs from an empty one. Items that aren't whole numbers
 * are dropped, so 1, "x", 2 becomes 1, 2.
 */
const wholes = (value: unknown): number[] | null => (Array.isArray(value) ? value.filter((item): item is number => Number.isInteger(item)) : null);
const numberOrNull = (value: unknown) => (typeof value === 'number' ? value : null);

/**
 * A card type this app doesn't know is shown as a choice among options.
 */
const toCard = (raw: Raw): DeckRoomCard => ({
  t: LIVE_CARD_TYPES.find((type) => type === str(raw.t)) ?? 'mcq',
  tag: str(raw.tag, 'QUESTION'),
  prompt: str(raw.prompt),
  options: texts(raw.options),
  answerText: strOrNull(raw.answerText),
  explain: strOrNull(raw.explain),
  answer: numberOrNull(raw.answer),
  order: wholes(raw.order),
});

/**
 * Keeps the ids as keys and runs each value through read; gained and right both use it.
 */
const mapped = <T>(value: unknown, read: (item: unknown) => T): Record<string, T> =>
  Object.fromEntries(Object.entries(objectOf(value)).map(([id, item]) => [id, read(item)]));

const toPlayer = (raw: Raw): DeckRoomPlayer => ({
  id: str(raw.id),
  name: str(raw.name, 'roaster'),
  emoji: str(raw.emoji, '🔥'),
  score: num(raw.score),
  streak: num(raw.streak),
  best: num(raw.best),
  correct: num(raw.correct),
  rank: num(raw.rank),
});

/**
 * An unknown phase counts as the lobby, and without a server time the phone's own clock is used.
 * The card and the last result are null unless they come as records.
 */
export function toDeckRoom(value: unknown): DeckRoom {
  const raw = objectOf(value);
  const [deck, settings] = [objectOf(raw.deck), objectOf(raw.settings)];
  // mine is tested by type further down, because 0 is a real answer, the first option, and must
  // not turn into null.
  const { mine, last } = raw;
  return {
    code: str(raw.code),
    hostId: str(raw.hostId),
    phase: PHASES.find((phase) => phase === raw.phase) ?? 'lobby',
    serverNow: num(raw.serverNow, Date.now()),
    games: num(raw.games),
    deck: { id: str(deck.id), title: str(deck.title, 'Deck'), emoji: str(deck.emoji, '🎲'), kind: str(deck.kind), cards: num(deck.cards) },
    settings: { rounds: num(settings.rounds, 10), secs: num(settings.secs) },
    round: num(raw.round),
    rounds: num(raw.rounds),
    startsAt: num(raw.startsAt),
    endsAt: num(raw.endsAt),
    card: isRecord(raw.card) ? toCard(raw.card) : null,
    answered: texts(raw.answered),
    mine: typeof mine === 'number' || typeof mine === 'string' ? mine : wholes(mine),
    last: isRecord(last) ? { gained: mapped(last.gained, (item) => num(item)), right: mapped(last.right, (item) => item === true), votes: wholes(last.votes), winners: wholes(last.winners) } : null,
    players: list(raw.players, toPlayer),
    maxPlayers: num(raw.maxPlayers, 16),
  };
}
