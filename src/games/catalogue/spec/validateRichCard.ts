/*
 * Checks what a format adds to a card, and the look and scoring of a deck. The functions add
 * messages to the caller's array and give no verdict, so the caller judges by what was added.
 * validateRichCard tests the fields that formats share, then sends quiz and trivia cards to
 * checkQuizCard and couples cards to couplesProblem, which know what each format needs. Whether
 * prompt and answer are proper texts is not settled here; validateGameSpec does that before it
 * calls in.
 */
import { isRecord } from '@/core/records/readers';
import {
  COUPLES_FORMATS,
  COUPLES_STYLES,
  DECK_DIFFICULTIES,
  LIFELINES,
  PALETTE_IDS,
  QUIZ_FORMATS,
  QUIZ_STYLES,
  RICH_CARD_LIMITS as MOST,
  ROUND_STAGES,
} from './cardFormats';
import { checkText, checkTexts, isOneOf, isWhole } from './textCheck';

type Raw = Record<string, unknown>;

const STYLES = [...QUIZ_STYLES, ...COUPLES_STYLES];
const TYPED = ['fill_blank', 'emoji_riddle'];
const NO_OPTIONS = ['truth', 'dare', 'date_scenario', 'compliment'];

/** The items of an order card as its answer writes them. */
export const orderAnswer = (items: readonly string[]): string => items.join(' → ');

/**
 * The steps depend on their order: first the array and its length, then the texts, and the answer
 * only if all of them are sound, since joining needs strings. Items a, b and c call for exactly "a
 * → b → c"; an answer with "->" fails.
 */
function checkOrder(errors: string[], path: string, { items, answer }: Raw): void {
  if (!Array.isArray(items) || items.length < MOST.itemsMin || items.length > MOST.itemsMax) {
    errors.push(`${path}.items must be an array of ${MOST.itemsMin}–${MOST.itemsMax}`);
  } else if (checkTexts(errors, `${path}.items`, items, MOST.item, 'repeats an earlier entry') && answer !== orderAnswer(items as string[])) {
    errors.push(`${path}.answer must be the items joined with " → "`);
  }
}

function checkQuizCard(errors: string[], path: string, card: Raw): void {
  // A card without a format is held to the rules of mcq.
  const { prompt, answer, options, format = 'mcq' } = card;
  const count = Array.isArray(options) ? options.length : 0;
  // Path and text are joined with nothing between, so a text starts with a dot to name a field or
  // with a space to go on as a sentence.
  const fail = (text: string) => void errors.push(path + text);
  const mustOffer = () => (Array.isArray(options) && options.includes(answer) ? undefined : fail('.answer must be one of its options'));
  // Passes over an answer that is no string, for which validateGameSpec has its own message.
  const mustBeShort = () =>
    typeof answer === 'string' && answer.length > MOST.blankAnswer ? fail(`.answer is too long to type (max ${MOST.blankAnswer})`) : undefined;
  // There is no default, as validateRichCard has already reported an unknown format by the time it
  // gets here.
  switch (format) {
    case 'mcq':
    case 'not':
    case 'odd_one_out':
      return count < 3 || count > 4 ? fail(` needs 3–4 options for ${format}`) : mustOffer();
    case 'emoji_riddle':
      // Without options the riddle is typed, so the limit on length replaces the rule that the
      // answer be among the options. One or two options fit neither way and fail.
      if (count === 0) return mustBeShort();
      return count < 3 || count > 4 ? fail(' emoji_riddle needs 3–4 options or none (typed)') : mustOffer();
    case 'true_false':
    case 'this_or_that':
      return count === 2 ? mustOffer() : fail(` needs exactly 2 options for ${format}`);
    case 'order':
      // Does not return, so a card with both options and bad items gets both messages.
      if (count > 0) fail(' order cards use items, not options');
      return checkOrder(errors, path, card);
    case 'fill_blank':
      if (count > 0) fail(' fill_blank cards have no options');
      if (typeof prompt === 'string' && !prompt.includes('___')) fail('.prompt needs a ___ blank');
      return mustBeShort();
  }
}

/**
 * Returns only the first broken rule, as text that validateRichCard puts straight behind the path.
 * An unknown format gives undefined here, having been reported before.
 */
function couplesProblem({ format, options }: Raw): string | undefined {
  const count = Array.isArray(options) ? options.length : 0;
  if (format === undefined) return '.format is required for couples cards';
  if (format === 'would_you_rather' && count !== 2) return ' needs exactly 2 options for would_you_rather';
  // No options at all count as 0 and pass; 1 and 5 are refused.
  if (format === 'know_me' && (count === 1 || count > 4)) return ' know_me needs 2–4 options or none';
  if (format === 'most_likely' && count > 0) return ' most_likely cards have no options (the partners are the choices)';
  return typeof format === 'string' && NO_OPTIONS.includes(format) && count > 0 ? ` ${format} cards have no options` : undefined;
}

/** Adds every rule that a card of a quiz, trivia or couples deck breaks. */
export function validateRichCard(errors: string[], path: string, card: Raw, kind: string): void {
  const { format, difficulty, explanation, hint, stage, aliases, items } = card;
  const quiz = kind === 'quiz' || kind === 'trivia';
  const couples = kind === 'couples';
  if (format !== undefined) {
    // For any other kind of deck this list goes unused, since the mere presence of a format is the
    // error.
    const formats: readonly string[] = quiz ? QUIZ_FORMATS : COUPLES_FORMATS;
    if (!quiz && !couples) errors.push(`${path}.format is only allowed for quiz, trivia and couples decks`);
    else if (!isOneOf(formats, format)) errors.push(`${path}.format must be one of ${formats.join(', ')}`);
  }
  if (difficulty !== undefined && !isWhole(difficulty, 1, 3)) errors.push(`${path}.difficulty must be 1, 2 or 3`);
  if (explanation !== undefined) checkText(errors, `${path}.explanation`, explanation, MOST.explanation);
  if (hint !== undefined) checkText(errors, `${path}.hint`, hint, MOST.hint);
  if (stage !== undefined && !isOneOf(ROUND_STAGES, stage)) errors.push(`${path}.stage must be one of ${ROUND_STAGES.join(', ')}`);
  // Reports the format first, then the array, then its texts. An empty list passes, and " delhi "
  // after "Delhi" is a repeat, as checkTexts trims and ignores case.
  if (aliases !== undefined) {
    if (!isOneOf(TYPED, format)) errors.push(`${path}.aliases is only allowed for fill_blank and emoji_riddle`);
    else if (!Array.isArray(aliases) || aliases.length > MOST.aliases) errors.push(`${path}.aliases must be an array of 0–${MOST.aliases}`);
    else checkTexts(errors, `${path}.aliases`, aliases, MOST.alias, 'repeats an earlier entry');
  }
  // Covers only items in the wrong place; an order card that lacks them is reported by checkOrder.
  if (items !== undefined && format !== 'order') errors.push(`${path}.items is only allowed for the order format`);
  if (quiz) checkQuizCard(errors, path, card);
  const problem = couples ? couplesProblem(card) : undefined;
  if (problem) errors.push(path + problem);
}

function checkTheme(errors: string[], path: string, theme: unknown): void {
  if (!isRecord(theme)) return void errors.push(`${path} must be an object`);
  for (const key of Object.keys(theme)) if (key !== 'palette') errors.push(`${path}.${key} is not allowed`);
  // Not guarded against undefined, so a theme without a palette fails, although the theme itself
  // may be left out.
  if (!isOneOf(PALETTE_IDS, theme.palette)) errors.push(`${path}.palette must be one of ${PALETTE_IDS.join(', ')}`);
}

const SCORING = ['streakMultiplier', 'timeBonus', 'lifelines'];

function checkScoring(errors: string[], path: string, scoring: unknown): void {
  if (!isRecord(scoring)) return void errors.push(`${path} must be an object`);
  for (const key of Object.keys(scoring)) if (!SCORING.includes(key)) errors.push(`${path}.${key} is not allowed`);
  // Once there is a scoring, both switches must be written out, since a missing one is not a
  // boolean.
  for (const key of ['streakMultiplier', 'timeBonus']) if (typeof scoring[key] !== 'boolean') errors.push(`${path}.${key} must be true or false`);
  const { lifelines } = scoring;
  // A set drops repeats, so skip given twice has size 1 against length 2 and fails. An empty list
  // passes, a missing one does not.
  const sound = Array.isArray(lifelines) && new Set(lifelines).size === lifelines.length && lifelines.every((each) => isOneOf(LIFELINES, each));
  if (!sound) errors.push(`${path}.lifelines must be a subset of ${LIFELINES.join(', ')}`);
}

/** Adds every rule that the look and the powers of a deck break. */
export function validateDeckExtras(errors: string[], deck: Raw, prefix = ''): void {
  // All five may be left out. The prefix goes before each path, so "deck." would give
  // deck.tagline.
  const { tagline, theme, style, difficulty, scoring } = deck;
  if (tagline !== undefined) checkText(errors, `${prefix}tagline`, tagline, MOST.tagline);
  if (theme !== undefined) checkTheme(errors, `${prefix}theme`, theme);
  if (style !== undefined && !isOneOf(STYLES, style)) errors.push(`${prefix}style must be one of ${STYLES.join(', ')}`);
  if (difficulty !== undefined && !isOneOf(DECK_DIFFICULTIES, difficulty)) errors.push(`${prefix}difficulty must be one of ${DECK_DIFFICULTIES.join(', ')}`);
  if (scoring !== undefined) checkScoring(errors, `${prefix}scoring`, scoring);
}
