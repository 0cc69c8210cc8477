/*
 * Builds a JSON Schema for a deck from small helpers that each return one fragment. The word lists
 * and most list sizes come from the same constants that validateGameSpec reads, but plain numbers,
 * such as 200 characters for a prompt, stand in both places and have to be changed together. Some
 * rules are beyond this schema: that no two plain cards share an answer is left to the validator.
 */
import {
  ACCENTS,
  CELEBRATIONS,
  GAME_TYPES,
  LANGUAGES,
  MAX_CARDS,
  MAX_DIVIDENDS,
  MAX_PAIR_DEFS,
  ROAST_COURT_SPEC_MAX,
  SAFETY_LEVELS,
  VALIDATION_DATASETS,
} from './GameSpec';

const text = (maxLength: number) => ({ type: 'string', maxLength });
const whole = (minimum: number, maximum: number) => ({ type: 'integer', minimum, maximum });
const oneOf = (list: readonly (string | number)[]) => ({ enum: [...list] });
const listOf = (items: object, minItems: number, maxItems: number) => ({ type: 'array', items, minItems, maxItems });
/**
 * Without a second argument every property is required; pass a list to make the others optional.
 */
const record = (properties: object, required: readonly string[] = Object.keys(properties)) => ({
  type: 'object',
  properties,
  required: [...required],
  additionalProperties: false,
});

const card = record({ prompt: text(200), answer: text(80), difficulty: oneOf([1, 2, 3]), forbidden: { type: 'array', items: text(30), maxItems: 6 } }, [
  'prompt',
  'answer',
  'difficulty',
]);

/**
 * Its keys double as the required ones below, so a property added here becomes mandatory, while
 * one added beside pairDefs stays optional.
 */
const needed = {
  schemaVersion: { const: 1 },
  title: text(60),
  gameType: oneOf(GAME_TYPES),
  language: oneOf(LANGUAGES),
  safety: oneOf(SAFETY_LEVELS),
  minPlayers: whole(2, 50),
  maxPlayers: whole(2, 50),
  roundSeconds: whole(15, 180),
  rounds: whole(1, 20),
  cards: listOf(card, 3, MAX_CARDS),
  scoring: record({ correct: whole(1, 5), skip: { const: 0 } }),
  theme: record({ accent: oneOf(ACCENTS), celebration: oneOf(CELEBRATIONS) }),
};

/**
 * A limit of 8 for punishments becomes a list of 1 to 8 texts.
 */
const courtLines = Object.entries(ROAST_COURT_SPEC_MAX).map(([key, max]) => [key, listOf(text(100), 1, max)]);

/** The plain deck, for whoever writes decks elsewhere. Rich cards and a deck's look are our own. */
export const gameSpecJsonSchema = {
  $schema: 'https://json-schema.org/draft/2020-12/schema',
  title: 'GameSpec',
  ...record(
    {
      ...needed,
      pairDefs: listOf(record({ left: text(40), right: text(40) }), 2, MAX_PAIR_DEFS),
      dividends: listOf(text(40), 1, MAX_DIVIDENDS),
      validationDataset: oneOf(VALIDATION_DATASETS),
      roastCourt: record({ case: text(100), ...Object.fromEntries(courtLines) }, []),
    },
    Object.keys(needed),
  ),
} as const;
