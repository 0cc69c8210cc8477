/*
 * Checks an unknown value against the rules for a deck and returns either that same object typed
 * as a GameSpec or a list of messages. One errors array is handed from checker to checker; each
 * adds messages with a path such as cards[0].answer and carries on, so a single run can report
 * many faults. The cards also share a set of answers, by which repeats are found. A card with a
 * format goes on to validateRichCard for the rules of that format.
 */
import { isRecord } from '@/core/records/readers';
import { COUPLES_FORMATS, PALETTE_IDS, RICH_CARD_KEYS, RICH_CARD_LIMITS } from './cardFormats';
import {
  ACCENTS,
  CELEBRATIONS,
  GAME_TYPES,
  type GameSpec,
  LANGUAGES,
  MAX_CARDS,
  MAX_DIVIDENDS,
  MAX_PAIR_DEFS,
  ROAST_COURT_SPEC_MAX,
  SAFETY_LEVELS,
  VALIDATION_DATASETS,
} from './GameSpec';
import { checkText, checkTexts, isOneOf, isWhole, plain } from './textCheck';
import { validateRichCard } from './validateRichCard';

type Raw = Record<string, unknown>;
/**
 * Test ok before reading on: spec exists only when it is true, and errors only when it is false,
 * with at least one message.
 */
type Checked = { ok: true; spec: GameSpec } | { ok: false; errors: string[] };

const SPEC_KEYS = [
  'schemaVersion', 'title', 'gameType', 'language', 'safety', 'minPlayers', 'maxPlayers', 'roundSeconds', 'rounds', 'cards', 'scoring', 'theme',
  'pairDefs', 'dividends', 'validationDataset', 'roastCourt', 'deck',
]; // prettier-ignore
const CARD_KEYS = ['prompt', 'answer', 'forbidden', 'options', 'correct', 'seconds', ...RICH_CARD_KEYS];
/**
 * checkCard refuses these on a card without a format. The allowed keys serve plain and rich cards
 * alike, so a hint on a plain card would get past checkKeys.
 */
const ONLY_WITH_FORMAT = ['explanation', 'hint', 'aliases', 'items', 'stage'];

const WORDS = { gameType: GAME_TYPES, language: LANGUAGES, safety: SAFETY_LEVELS };
const NUMBERS = { minPlayers: [2, 50], maxPlayers: [2, 50], roundSeconds: [15, 180], rounds: [1, 20] } as const;

function checkKeys(errors: string[], path: string, value: Raw, allowed: readonly string[]): void {
  for (const key of Object.keys(value)) if (!allowed.includes(key)) errors.push(`${path}${key} is not allowed`);
}

/**
 * Options that are missing or no array count as an empty list, so a correct index without options
 * is reported as out of range instead of throwing.
 */
function checkOptions(errors: string[], path: string, { options, correct, answer }: Raw): void {
  const list: unknown[] = Array.isArray(options) ? options : [];
  if (options !== undefined) {
    if (list.length < 2 || list.length > 4) errors.push(`${path}.options must be an array of 2–4 choices`);
    else list.forEach((option, j) => checkText(errors, `${path}.options[${j}]`, option, 80));
  }
  if (correct === undefined) return;
  // Both bounds are needed: with options A and B, an index of 2 lies within 0 to 3 but points at
  // nothing. Only a usable index is compared with the answer, and that comparison is exact, case
  // and spaces included.
  if (!isWhole(correct, 0, 3) || correct >= list.length) errors.push(`${path}.correct must index one of its options`);
  else if (list[correct] !== answer) errors.push(`${path}.correct must point at the answer`);
}

function checkCard(errors: string[], path: string, card: unknown, answers: Set<string>): void {
  // push returns a number, which void drops, so one statement can report and leave.
  if (!isRecord(card)) return void errors.push(`${path} must be an object`);
  const { prompt, answer, difficulty, seconds, format, forbidden } = card;
  const couples = isOneOf(COUPLES_FORMATS, format);
  checkKeys(errors, `${path}.`, card, CARD_KEYS);
  checkText(errors, `${path}.prompt`, prompt, 200);
  // A couples card may have an empty answer, and then checkText is not called at all. Otherwise
  // checkText must come first, as it proves that the answer is a string before plain trims it.
  // Only cards without a format enter the duplicate check, so two rich cards may share an answer.
  if (!(couples && answer === '') && checkText(errors, `${path}.answer`, answer, 80) && format === undefined) {
    if (answers.has(plain(answer))) errors.push(`${path}.answer duplicates an earlier card`);
    answers.add(plain(answer));
  }
  if (!isWhole(difficulty, 1, 3)) errors.push(`${path}.difficulty must be 1, 2 or 3`);
  checkOptions(errors, path, card);
  if (seconds !== undefined && !isWhole(seconds, 5, 180)) errors.push(`${path}.seconds must be an integer 5–180`);
  // The kind is worked out from the format: a couples format gives couples, anything else quiz, so
  // an unknown format is reported against the quiz formats. The difficulty is blanked because it
  // was checked above and would otherwise be reported twice.
  if (format === undefined) {
    for (const key of ONLY_WITH_FORMAT) if (card[key] !== undefined) errors.push(`${path}.${key} needs a format`);
  } else validateRichCard(errors, path, { ...card, difficulty: undefined }, couples ? 'couples' : 'quiz');
  if (forbidden === undefined) return;
  if (!Array.isArray(forbidden) || forbidden.length > 6) errors.push(`${path}.forbidden must be an array of up to 6 words`);
  else forbidden.forEach((word, j) => checkText(errors, `${path}.forbidden[${j}]`, word, 30));
}

function checkPairs(errors: string[], pairs: unknown): void {
  if (!Array.isArray(pairs) || pairs.length < 2 || pairs.length > MAX_PAIR_DEFS) return void errors.push(`pairDefs must be an array of 2–${MAX_PAIR_DEFS}`);
  const used = new Set<string>();
  pairs.forEach((pair: unknown, i) => {
    const path = `pairDefs[${i}]`;
    if (!isRecord(pair)) return void errors.push(`${path} must be an object`);
    checkKeys(errors, `${path}.`, pair, ['left', 'right']);
    const { left, right } = pair;
    // Both calls run before the result is looked at, so a pair with two bad names gets a message
    // for each.
    const named = [checkText(errors, `${path}.left`, left, 40), checkText(errors, `${path}.right`, right, 40)];
    if (named.includes(false)) return;
    const names = [plain(left as string), plain(right as string)];
    if (names[0] === names[1]) errors.push(`${path} left and right must differ`);
    if (names.some((name) => used.has(name))) errors.push(`${path} reuses a name from an earlier pair`);
    // Added only after the look-up, or each pair would find its own names and be reported as
    // reusing them.
    for (const name of names) used.add(name);
  });
}

function checkCourt(errors: string[], court: unknown): void {
  if (!isRecord(court)) return void errors.push('roastCourt must be an object');
  checkKeys(errors, 'roastCourt.', court, ['case', ...Object.keys(ROAST_COURT_SPEC_MAX)]);
  if (court.case !== undefined) checkText(errors, 'roastCourt.case', court.case, 100);
  // Each kind of line may be left out, but an empty list is refused.
  for (const [key, max] of Object.entries(ROAST_COURT_SPEC_MAX)) {
    const lines = court[key];
    if (lines === undefined) continue;
    if (!Array.isArray(lines) || lines.length < 1 || lines.length > max) errors.push(`roastCourt.${key} must be an array of 1–${max}`);
    else checkTexts(errors, `roastCourt.${key}`, lines, 100, 'duplicates an earlier line');
  }
}

function checkDeck(errors: string[], deck: unknown): void {
  if (!isRecord(deck)) return void errors.push('deck must be an object');
  checkKeys(errors, 'deck.', deck, ['palette', 'tagline', 'couples', 'scoring']);
  if (deck.palette !== undefined && !isOneOf(PALETTE_IDS, deck.palette)) errors.push(`deck.palette must be one of ${PALETTE_IDS.join(', ')}`);
  // An empty tagline passes here, whereas checkText would refuse it as blank.
  if (deck.tagline !== undefined && deck.tagline !== '') checkText(errors, 'deck.tagline', deck.tagline, RICH_CARD_LIMITS.tagline);
}

function checkTop(errors: string[], spec: Raw): void {
  const { schemaVersion, title, scoring, theme, dividends, validationDataset } = spec;
  checkKeys(errors, '', spec, SPEC_KEYS);
  if (schemaVersion !== 1) errors.push('schemaVersion must be 1');
  checkText(errors, 'title', title, 60);
  for (const [key, words] of Object.entries(WORDS)) if (!isOneOf(words, spec[key])) errors.push(`${key} must be one of ${words.join(', ')}`);
  for (const [key, [min, max]] of Object.entries(NUMBERS)) if (!isWhole(spec[key], min, max)) errors.push(`${key} must be an integer ${min}–${max}`);
  // Read from left to right, so the fields are touched only once scoring is known to be a record.
  // Leaving out skip fails, as it must be given as 0.
  if (!isRecord(scoring) || !isWhole(scoring.correct, 1, 5) || scoring.skip !== 0) errors.push('scoring must be {correct: 1–5, skip: 0}');
  if (!isRecord(theme) || !isOneOf(ACCENTS, theme.accent) || !isOneOf(CELEBRATIONS, theme.celebration)) {
    errors.push('theme needs one of the accents and one of the celebrations');
  }
  if (validationDataset !== undefined && !isOneOf(VALIDATION_DATASETS, validationDataset)) {
    errors.push(`validationDataset must be one of ${VALIDATION_DATASETS.join(', ')}`);
  }
  // This leaves the function, so a check added below it would be skipped for decks without
  // dividends.
  if (dividends === undefined) return;
  if (!Array.isArray(dividends) || dividends.length < 1 || dividends.length > MAX_DIVIDENDS) errors.push(`dividends must be an array of 1–${MAX_DIVIDENDS}`);
  else dividends.forEach((dividend, i) => checkText(errors, `dividends[${i}]`, dividend, 40));
}

/** Names everything that is wrong with a deck, whatever it is given. */
export function validateGameSpec(spec: unknown): Checked {
  if (!isRecord(spec)) return { ok: false, errors: ['spec must be an object'] };
  const errors: string[] = [];
  const { cards, pairDefs, roastCourt, deck } = spec;
  checkTop(errors, spec);
  if (!Array.isArray(cards) || cards.length < 3 || cards.length > MAX_CARDS) errors.push(`cards must be an array of 3–${MAX_CARDS}`);
  const answers = new Set<string>();
  // Runs even when the number of cards is wrong, so a deck of two still has both checked. The set
  // grows card by card, which is why the later of two equal answers gets the message.
  if (Array.isArray(cards)) cards.forEach((card, i) => checkCard(errors, `cards[${i}]`, card, answers));
  if (pairDefs !== undefined) checkPairs(errors, pairDefs);
  if (roastCourt !== undefined) checkCourt(errors, roastCourt);
  if (deck !== undefined) checkDeck(errors, deck);
  // The spec is the very object passed in, not a copy, so a later change to it shows in both.
  return errors.length > 0 ? { ok: false, errors } : { ok: true, spec: spec as unknown as GameSpec };
}
