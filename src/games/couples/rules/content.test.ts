/*
 * Checks the card banks as data: their wording, their sizes and option counts, and the positions
 * that boundaries refer to. The lists at the top are flattened once and shared by the tests, so a
 * new bank has to be added there to have its text checked. Offenders are filtered out and compared
 * with an empty array, so a failure prints the cards at fault.
 */
import { findBannedTerms } from '@/core/bannedTerms';
import { findExplicitTerms } from '@/games/catalogue/spec/explicitTerms';
import boundaries from '../content/boundaries.json';
import * as rules from './index';

const { C2_FUTURE_CARDS, C2_FUTURE_CATS, CUP_DARES, DAILY_BANK, DATE_BANK, DATE_TAG_LABEL, KNOW_BANK, LOVE_LANGS, TG_DECKS, TG_GAMES, TG_HEATS } = rules;

const togetherLines = TG_GAMES.flatMap((game) => TG_HEATS.flatMap(({ heat }) => TG_DECKS[game][heat]));
const afterDark = [
  ...Object.values(CUP_DARES).flat(),
  ...rules.ENVELOPE_CARDS,
  ...rules.SCRATCH_TASKS,
  ...rules.FANTASY_SCENES.flatMap(({ title, prompts }) => [title, ...prompts]),
];
const quizzes = [...KNOW_BANK, ...DAILY_BANK];
/**
 * `Object.values` takes the after-dark texts in each language they hold, while the check for
 * doubles below compares only `en`.
 */
const everything = [
  ...rules.LIKELY_BANK,
  ...quizzes.flatMap(({ q, options }) => [q, ...options]),
  ...rules.spicyAllText(),
  ...rules.c2AllText(),
  ...togetherLines,
  ...afterDark.flatMap((texts) => Object.values(texts)),
];

test('no card is empty, explicit or there twice', () => {
  expect(everything.filter((text) => text.trim().length < 2)).toEqual([]);
  expect(everything.filter((text) => [findBannedTerms, findExplicitTerms, rules.spicyViolations].some((find) => find(text).length > 0))).toEqual([]);
  const banks = [rules.LIKELY_BANK, KNOW_BANK.map(({ q }) => q), DAILY_BANK.map(({ q }) => q), rules.TRUTH_BANK, rules.DARE_BANK, togetherLines, afterDark.map(({ en }) => en), DATE_BANK.map(({ id }) => id)];
  // `indexOf` finds the first copy, so a later one has a different place: ['a', 'b', 'a'] leaves
  // ['a']. Each bank is checked by itself, and two banks may share a card.
  for (const bank of banks) expect(bank.filter((card, i) => bank.indexOf(card) !== i)).toEqual([]);
});

test('the banks keep the sizes and the shapes that links, rooms and deals rest on', () => {
  expect([rules.LIKELY_BANK.length, rules.ENVELOPE_CARDS.length]).toEqual([104, rules.DUO_ENVELOPE_COUNT]);
  expect(quizzes.filter(({ options }) => options.length !== 4 || new Set(options).size !== 4)).toEqual([]);
  expect(DAILY_BANK.filter(({ lang }) => !LOVE_LANGS[lang])).toEqual([]);
  expect(DATE_BANK.filter(({ tags }) => tags.length === 0 || tags.some((tag) => !DATE_TAG_LABEL[tag]))).toEqual([]);
  // Games named here need an exact number of options; the others fall back to two or more in the
  // loop.
  const options: Partial<Record<string, (count: number) => boolean>> = { ratedate: (n) => n === 5, never: (n) => n === 2, lovelang: (n) => n === 5, deeptalk: (n) => n === 0, dares: (n) => n === 0 };
  for (const game of TG_GAMES) {
    const right = options[game] ?? ((n: number) => n >= 2);
    for (const { heat } of TG_HEATS) {
      // The game's name stands on both sides so that a failure says which pass of the loop it came
      // from.
      expect([game, rules.tgPrompts(game, heat).filter(({ o }) => !right(o.length))]).toEqual([game, []]);
      expect(rules.tgPrompts(game, heat).length).toBeGreaterThanOrEqual(30);
    }
  }
  expect(C2_FUTURE_CATS.filter(({ id }) => C2_FUTURE_CARDS.filter((card) => card.cat === id).length < 3)).toEqual([]);
});

test('every place that a boundary names stands in its bank, and leaves enough to play', () => {
  const sizes: Record<string, number> = { truths: rules.TRUTH_BANK.length, dares: rules.DARE_BANK.length, scratch: rules.SCRATCH_TASKS.length, heartClose: rules.C2_HEART_CLOSE.length, fantasyScenes: rules.FANTASY_SCENES.length };
  for (const [bank, size] of Object.entries(sizes)) {
    const places = Object.values(boundaries[bank as 'truths']).flat();
    expect(places.filter((place) => place < 0 || place >= size)).toEqual([]);
    // A card ruled out by several boundaries counts once in the set. Staying below the bank's size
    // means that at least one card is left with all boundaries on.
    expect(new Set(places).size).toBeLessThan(size);
  }
  const all = rules.BOUNDARIES.map(({ id }) => id);
  for (const { heat } of TG_HEATS) expect(rules.tgDeal('dares', heat, 7, all)).toHaveLength(8);
});
