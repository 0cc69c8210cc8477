/*
 * Turns the raw state from the room into a typed `CouplesRoom`, reading it field by field instead
 * of casting the whole. Broken single values take a default, and lists mostly drop the items they
 * can't use. Nested parts such as the deck, the card, `duo` and `tg` become null when they are
 * missing or can't be recognised, so views have to allow for that. `toCouplesRoom` is the way in
 * and hands those parts to the converters above it.
 */
import { isRecord, num, objectOf, type Raw, str, strOrNull, texts } from '@/core/records/readers';
import { toLobbyPlayers } from '@/games/rooms/lobby/toLobbyPlayers';
import type { LiveCard } from '../rules/cardTexts';
import { type TogetherLogEntry, tgScore } from '../rules/together';
import { isTgGame, isTgHeat } from '../rules/togetherGames';
import {
  type AnswerNotes,
  COUPLES_BOUNDARIES,
  COUPLES_LIVE_GAMES,
  COUPLES_PHASES,
  type CouplesDeck,
  type CouplesDuo,
  type CouplesPartner,
  type CouplesRoom,
  type DuoResult,
  isDuoLiveGame,
  type LiveTogetherView,
} from './protocol';

/**
 * Only a literal `true` counts. A 1 or the text "true" reads as false, so a malformed `adultOk`
 * never passes for consent to adult games.
 */
const flag = (value: unknown) => value === true;
/**
 * Hands back the item from `all`, which gives the narrow type without a cast. `??` matters for
 * numbers: a `turn` of 0 is found and stays 0, where `||` would turn it into the fallback.
 */
const oneIn = <Item extends string | number, Other>(all: readonly Item[], value: unknown, other: Other): Item | Other => all.find((item) => item === value) ?? other;
const list = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);
/**
 * Drops what isn't an integer rather than replacing it, so [2, 'x', 1] becomes [2, 1] and later
 * items move up.
 */
const wholes = (value: unknown): number[] => list(value).filter((item): item is number => Number.isInteger(item));
const objects = (value: unknown): Raw[] => list(value).filter(isRecord);
/**
 * 0 is a real pick and is kept; fractions, NaN and text become null. The cast is needed because
 * `Number.isInteger` doesn't narrow the type.
 */
const wholeOrNull = (value: unknown): number | null => (Number.isInteger(value) ? (value as number) : null);
const numberOrNull = (value: unknown): number | null => (typeof value === 'number' ? value : null);
/**
 * Null leaves the fallback to the caller: a card may have no level, while the settings fall back
 * to 1.
 */
const levelOf = (value: unknown): 1 | 2 | 3 | null => oneIn([1, 2, 3] as const, value, null);
/**
 * Gives a pair whatever arrives; a missing second entry is null, which stands for the empty seat.
 */
const seatsOf = (value: unknown): [string, string | null] => [str(list(value)[0]), strOrNull(list(value)[1])];

/**
 * The photo isn't read here: `toCouplesRoom` adds it from the list of players.
 */
const toPartner = (raw: Raw): CouplesPartner => ({
  id: str(raw.id),
  name: str(raw.name, 'partner'),
  emoji: str(raw.emoji, '💞'),
  adultOk: flag(raw.adultOk),
  ageLocked: flag(raw.ageLocked),
  ageKnown: flag(raw.ageKnown),
});

const toCouplesDeck = (raw: Raw): CouplesDeck => ({
  id: str(raw.id),
  title: str(raw.title, 'Our deck'),
  emoji: str(raw.emoji, '💞'),
  adult: flag(raw.adult),
  cards: num(raw.cards),
});

/**
 * A missing `ref` becomes -1, so it can't be mistaken for card 0. An unknown `kind` is shown as a
 * plain prompt, and `options` stays null unless a list came, which keeps "no options" apart from
 * an empty list.
 */
const toCard = (raw: Raw): LiveCard => ({
  kind: oneIn(['both', 'guess', 'prompt', 'swipe'] as const, str(raw.kind), 'prompt'),
  ref: num(raw.ref, -1),
  lvl: levelOf(raw.lvl),
  tod: oneIn(['truth', 'dare'] as const, raw.tod, null),
  prompt: typeof raw.prompt === 'string' ? raw.prompt : null,
  options: Array.isArray(raw.options) ? texts(raw.options) : null,
  count: num(raw.count),
});

function toNotes(x: unknown): AnswerNotes {
  const notes: AnswerNotes = {};
  for (const [place, byPerson] of Object.entries(objectOf(x))) {
    // Keys of an object arrive as text, and only plain digits are taken as a card's place: "3"
    // passes, "-1" and "1.5" don't. A bad entry is skipped and the others are kept.
    if (!/^\d+$/.test(place) || !isRecord(byPerson)) continue;
    // Spreading `false` adds nothing, so a missing emoji or text leaves its key out instead of
    // setting it to undefined. An empty list from `flatMap` drops a note that isn't an object.
    notes[Number(place)] = Object.fromEntries(
      Object.entries(byPerson).flatMap(([id, note]) =>
        isRecord(note) ? [[id, { ...(typeof note.e === 'string' && { e: note.e }), ...(typeof note.text === 'string' && { text: note.text }) }]] : [],
      ),
    );
  }
  return notes;
}

function toResult(raw: Raw): DuoResult {
  const tier = objectOf(raw.tier);
  // `answers` and `guesses` stay null when the room holds them back, as it does after sorting and
  // sealing; an empty list would say something else. Marks are mapped, not filtered: a broken one
  // counts as a miss and the rest keep their card's place. An overlap item without a usable `k`
  // gets -1 and is then filtered out.
  return {
    pct: num(raw.pct),
    matches: num(raw.matches),
    total: num(raw.total),
    marks: list(raw.marks).map((mark) => mark === true),
    tier: { emoji: str(tier.emoji, '💞'), title: str(tier.title), line: str(tier.line), stars: num(tier.stars) },
    answers: Array.isArray(raw.answers) ? wholes(raw.answers) : null,
    guesses: Array.isArray(raw.guesses) ? wholes(raw.guesses) : null,
    quickA: num(raw.quickA),
    quickG: num(raw.quickG),
    overlap: objects(raw.overlap).map(({ k, both }) => ({ k: num(k, -1), both: flag(both) })).filter(({ k }) => k >= 0),
    dares: objects(raw.dares).flatMap(({ text, by }) => (typeof text === 'string' ? [{ text, by: str(by) }] : [])),
    seed: num(raw.seed),
    board: num(raw.board),
    opened: wholes(raw.opened),
    bounds: texts(raw.bounds),
    notes: toNotes(raw.notes),
  };
}

export function toDuo(x: unknown): CouplesDuo | null {
  // Without a known game the rest can't be interpreted, so the whole part is null instead of a
  // round made of defaults.
  if (!isRecord(x) || !isDuoLiveGame(x.game)) return null;
  return {
    game: x.game,
    mode: oneIn(['guess', 'both', 'sort', 'seal'] as const, str(x.mode), 'guess'),
    options: num(x.options),
    answererId: str(x.answererId),
    guesserId: str(x.guesserId),
    refs: wholes(x.refs),
    total: num(x.total),
    answered: num(x.answered),
    guessed: num(x.guessed),
    mine: wholes(x.mine),
    mySeals: texts(x.mySeals),
    cardAt: num(x.cardAt),
    level: num(x.level),
    sim: flag(x.sim),
    partnerDone: flag(x.partnerDone),
    meDone: flag(x.meDone),
    rounds: objects(x.rounds).flatMap(({ game, pct }) => (isDuoLiveGame(game) ? [{ game, pct: num(pct) }] : [])),
    result: isRecord(x.result) ? toResult(x.result) : null,
  };
}

/**
 * An entry has to carry all of these names. Only their presence is tested, so `a: null` passes,
 * and an entry with a name missing is left out of the score.
 */
const LOGGED = ['ref', 'turn', 'a', 'b', 'skip', 'heart'];

const toLog = (value: unknown): TogetherLogEntry[] =>
  objects(value).flatMap((entry) =>
    LOGGED.every((name) => name in entry)
      ? [{ ref: num(entry.ref), turn: entry.turn === 1 ? 1 : 0, a: wholeOrNull(entry.a), b: wholeOrNull(entry.b), skip: flag(entry.skip), heart: flag(entry.heart) }]
      : [],
  );

/** The score is worked out here, from what both have seen by then. */
export function toTg(x: unknown): LiveTogetherView | null {
  if (!isRecord(x) || !isTgGame(x.game) || !isTgHeat(x.heat)) return null;
  // Taken after the guards, so both already have the narrow types that `tgScore` and the result
  // need.
  const { game, heat } = x;
  // An unknown step counts as `pick`, which leaves the score null; it is worked out only at
  // `over`.
  const step = oneIn(['reveal', 'over'] as const, x.step, 'pick');
  // Read by position, so a missing or short list leaves that seat unlocked.
  const pair = list(x.locked);
  return {
    game,
    heat,
    mode: oneIn(['guess', 'talk'] as const, x.mode, 'match'),
    refs: wholes(x.refs),
    i: num(x.i),
    step,
    turn: oneIn([0, 1] as const, x.turn, null),
    total: num(x.total),
    heart: flag(x.heart),
    locked: [pair[0] === true, pair[1] === true],
    mine: wholeOrNull(x.mine),
    picks: Array.isArray(x.picks) ? [wholeOrNull(x.picks[0]), wholeOrNull(x.picks[1])] : null,
    score: step === 'over' ? tgScore({ game, heat, log: toLog(x.log) }) : null,
    seats: seatsOf(x.seats),
  };
}

/** What the room shows to this phone; whatever is broken or missing takes its default. */
export function toCouplesRoom(state: Raw): CouplesRoom {
  const settings = objectOf(state.settings);
  const tally = objectOf(state.tally);
  // Kept null when there is none, so that views can tell no reply from an empty one.
  const reply = isRecord(state.reply) ? state.reply : null;
  // Photos come with the players, not with `partners`; the two lists are joined by id below, and
  // somebody without a match has no photo.
  const people = toLobbyPlayers(state.players);
  // `state.game` is read twice: `game` takes it if it is a live game and `tgGame` if it is a
  // together game. `turn` comes from `turnSeq`, and frames have to name it. Boundaries unknown to
  // this app are dropped, and a missing server time falls back to the phone's clock.
  return {
    code: str(state.code),
    hostId: str(state.hostId),
    phase: oneIn(COUPLES_PHASES, str(state.phase), 'lobby'),
    serverNow: num(state.serverNow, Date.now()),
    game: oneIn(COUPLES_LIVE_GAMES, str(state.game), 'daily'),
    adult: flag(state.adult),
    settings: { level: levelOf(settings.level) ?? 1, scene: num(settings.scene), cup: num(settings.cup) },
    seats: seatsOf(state.seats),
    partners: objects(state.partners).map((raw) => ({ ...toPartner(raw), photo: people.find(({ id }) => id === raw.id)?.photo })),
    deck: isRecord(state.deck) ? toCouplesDeck(state.deck) : null,
    consent: texts(state.consent),
    bounds: texts(state.bounds).filter((bound) => COUPLES_BOUNDARIES.includes(bound)),
    i: num(state.i),
    total: num(state.total),
    turnId: strOrNull(state.turnId),
    card: isRecord(state.card) ? toCard(state.card) : null,
    picked: texts(state.picked),
    myPick: numberOrNull(state.myPick),
    partnerPick: numberOrNull(state.partnerPick),
    revealed: flag(state.revealed),
    reply: reply && { by: str(reply.by), text: str(reply.text) },
    tally: { played: num(tally.played), matches: num(tally.matches), skipped: num(tally.skipped) },
    saved: flag(state.saved),
    liked: wholes(state.liked),
    pausedBy: strOrNull(state.pausedBy),
    resume: texts(state.resume),
    pausedFrom: typeof state.pausedFrom === 'string' ? state.pausedFrom : null,
    v2: flag(state.v2),
    sim: flag(state.sim),
    ready: texts(state.ready),
    notice: strOrNull(state.notice),
    away: objects(state.away).flatMap(({ id, since }) => (typeof id === 'string' ? [{ id, since: num(since) }] : [])),
    duo: toDuo(state.duo),
    v3: flag(state.v3),
    heat: isTgHeat(state.heat) ? state.heat : 1,
    tgGame: isTgGame(state.game) ? state.game : null,
    tg: toTg(state.tg),
    turn: num(state.turnSeq),
  };
}
