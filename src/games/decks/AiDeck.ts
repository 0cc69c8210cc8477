/*
 * Turns whatever the server sends for a deck into an `AiDeck` whose fields are all filled with
 * something a screen can use. `toDeck` reads the outer fields, `toCard` each card and `toScoring`
 * the scoring rules. Missing values get defaults, numbers are held within limits, and names
 * outside the known lists are dropped. A card without a prompt is left out, so a deck may end up
 * with no cards.
 */
import { clamp } from '@/core/clamp';
import { cutAt } from '@/core/cutAt';
import { isRecord, list, num, objectOf, type Raw, str, strArray, strOrNull, text } from '@/core/records/readers';
import { CARD_FORMATS, type CardFormat, COUPLES_FORMATS, LIFELINES, type Lifeline, PALETTE_IDS, type PaletteId, ROUND_STAGES, type RoundStage } from '../catalogue/spec/cardFormats';
import { orderAnswer } from '../catalogue/spec/validateRichCard';

export interface DeckCard {
  prompt: string;
  answer: string;
  options?: string[];
  forbidden?: string[];
  format?: CardFormat;
  difficulty?: number;
  explanation?: string;
  hint?: string;
  aliases?: string[];
  items?: string[];
  stage?: RoundStage;
}

/** A deck that somebody made from an idea, as the phone keeps it. */
export interface AiDeck {
  id: string;
  title: string;
  emoji: string;
  description: string;
  howToPlay: string[];
  kind: string;
  rounds: number;
  roundSeconds: number;
  minPlayers: number;
  maxPlayers: number;
  cards: DeckCard[];
  visibility: string;
  moderation_status: string;
  plays: number;
  likes: number;
  owner_username: string | null;
  language: string;
  coverUrl: string | null;
  palette: PaletteId | null;
  tagline: string;
  style: string;
  scoring: { streakMultiplier: boolean; timeBonus: boolean; lifelines: Lifeline[] } | null;
  /** Its answers already stand at mixed places. */
  shuffled: boolean;
}

/**
 * Returns the matching choice, not the value, so the result has the narrow type without a cast.
 * Anything unknown gives undefined.
 */
const oneOf = <Choice>(choices: readonly Choice[], value: unknown) => choices.find((choice) => choice === value);
const filled = (value: unknown) => strArray(value).map((item) => item.trim()).filter(Boolean);
/**
 * Works for texts and lists alike: an empty one becomes undefined, and `toCard` then leaves its
 * key out.
 */
const orNothing = <T extends { length: number }>(value: T) => (value.length ? value : undefined);

/** The first of these that says something. */
const firstText = (...values: unknown[]) => values.map((value) => str(value).trim()).find(Boolean) ?? '';

function toCard(raw: Raw): DeckCard | null {
  // The prompt may come under any of three names, and the first with visible text wins.
  const prompt = firstText(raw.prompt, raw.question, raw.q);
  if (!prompt) return null;
  const format = oneOf(CARD_FORMATS, raw.format);
  const options = filled(raw.options);
  const items = format === 'order' ? filled(raw.items).slice(0, 5) : [];
  // One item can't be put in order, so such a card keeps its plain answer and gets no `items`.
  const ordered = items.length >= 2;
  // A couples format may go without an answer. Elsewhere the first option stands in, then a dash,
  // so there is something to show. The wider type argument lets an undefined format be looked up
  // as well.
  const answer = firstText(raw.answer, raw.a) || (oneOf<string | undefined>(COUPLES_FORMATS, format) ? '' : (options[0] ?? '—'));
  // For an ordering card the answer is built from the items that were kept, replacing the one
  // sent. The two would disagree if items were dropped or cut at five.
  const card: DeckCard = {
    prompt,
    answer: ordered ? orderAnswer(items) : answer,
    options: orNothing(options),
    forbidden: orNothing(filled(raw.forbidden)),
    format,
    difficulty: oneOf([1, 2, 3], num(raw.difficulty)),
    explanation: orNothing(cutAt(str(raw.explanation).trim(), 160)),
    hint: orNothing(cutAt(str(raw.hint).trim(), 120)),
    aliases: orNothing(filled(raw.aliases).slice(0, 6)),
    items: ordered ? items : undefined,
    stage: oneOf(ROUND_STAGES, raw.stage),
  };
  // Removes keys that are undefined, so an absent field is truly absent. An empty answer stays,
  // because just undefined is filtered.
  return Object.fromEntries(Object.entries(card).filter(([, value]) => value !== undefined)) as unknown as DeckCard;
}

/**
 * Rounds first and limits afterwards, so the result is a whole number in range. For `rounds`, 2.6
 * becomes 3, 0 becomes 1 and 40 becomes 30.
 */
const whole = (value: unknown, fallback: number, least: number, most: number) => clamp(Math.round(num(value, fallback)), least, most);

function toScoring(value: unknown): AiDeck['scoring'] {
  if (!isRecord(value)) return null;
  const named = strArray(value.lifelines);
  // Filtering the known list drops unknown and repeated names, and the sort restores the order the
  // server gave. `filter` makes a new array, so sorting leaves `LIFELINES` as it is.
  return {
    streakMultiplier: value.streakMultiplier === true,
    timeBonus: value.timeBonus === true,
    lifelines: LIFELINES.filter((each) => named.includes(each)).sort((a, b) => named.indexOf(a) - named.indexOf(b)),
  };
}

/** Whatever the server sends becomes a deck that can be shown. */
export function toDeck(value: unknown): AiDeck {
  const raw = objectOf(value);
  const extras = objectOf(raw.extras);
  const look = objectOf(extras.deck);
  // Several fields are read under a camel case and a snake case name. `??` moves to the second
  // when the first is null or missing, but not when it is an empty text.
  const cover = str(raw.coverUrl ?? raw.cover_url);
  // Read before the rest because `maxPlayers` is raised to it: a minimum of 8 with a maximum of 4
  // gives 8 for both.
  const minPlayers = whole(raw.minPlayers ?? raw.min_players, 2, 1, 50);
  return {
    id: str(raw.id),
    title: str(raw.title).trim() || 'Untitled game',
    emoji: str(raw.emoji) || '🎲',
    description: str(raw.description),
    howToPlay: filled(raw.howToPlay ?? raw.how_to_play).slice(0, 3),
    kind: look.couples === true ? 'couples' : str(raw.kind, 'quiz'),
    rounds: whole(raw.rounds, 5, 1, 30),
    roundSeconds: whole(raw.roundSeconds ?? raw.round_seconds, 60, 10, 180),
    minPlayers,
    maxPlayers: Math.max(minPlayers, whole(raw.maxPlayers ?? raw.max_players, 12, 1, 50)),
    cards: list(raw.cards, toCard).filter((card) => card !== null),
    visibility: str(raw.visibility, 'private'),
    moderation_status: str(raw.moderation_status, 'approved'),
    plays: num(raw.plays),
    likes: num(raw.likes),
    owner_username: strOrNull(raw.owner_username),
    language: str(raw.language, 'en'),
    coverUrl: /^https?:\/\//i.test(cover) ? cover : null,
    palette: oneOf(PALETTE_IDS, look.palette) ?? null,
    tagline: cutAt(text(look.tagline), 100),
    style: text(look.style),
    scoring: toScoring(look.scoring),
    shuffled: extras.shuffled === true,
  };
}
