/*
 * Checks how pages are found in plain text, how a model's picks reorder them, and how tags,
 * cursors and offers of new pages treat odd input. The helpers build pages with predictable ids,
 * so results can be compared directly.
 */
import { type KnownPage, lexicalCandidates, mergeAiRanking, shouldDetect, textGrams } from './buzzDetection';
import { decodeBuzzCursor, slugifyBuzz } from './buzzRules';
import { cleanEntityIds, createOffer, entityIdsFor } from './buzzTags';

/**
 * Keeps the shape of a UUID only while `n` is a single digit.
 */
const id = (n: number) => `0b000000-0000-4000-8000-00000000000${n}`;
const page = (n: number, name: string, ...aliases: string[]): KnownPage => ({ id: id(n), slug: slugifyBuzz(name), name, type: 'series', aliases });

test('the words of a text, the longest runs first', () => {
  // The link becomes a blank, which makes 'is' and 'back' neighbours; 'is' alone is under three
  // letters and is left out.
  expect(textGrams('Big Boss is https://a.in/x back')).toEqual(['big boss is', 'boss is back', 'big boss', 'boss is', 'is back', 'big', 'boss', 'back']);
  // Repeats collapse into 'ab ab ab' and 'ab ab'; the single 'ab' is too short.
  expect(textGrams('ab '.repeat(5000))).toHaveLength(2);
});

test('a name of two words beats an alias, and an alias beats a name of one', () => {
  // 'Boss' is also in the text by its own name, but its alias scores higher and is tried first.
  // The null entry is skipped.
  const found = lexicalCandidates('So, the BIG boss ate my dosa!', [page(1, 'Boss', 'Big Boss'), page(2, 'Dosa'), page(3, 'Big Boss'), page(4, 'Idli'), null], [id(4)]);
  expect(found.map(({ entity, confidence, match }) => [entity.name, confidence, match])).toEqual([
    ['Big Boss', 0.9, 'big boss'],
    ['Boss', 0.75, 'big boss'],
    ['Dosa', 0.6, 'dosa'],
  ]);
  // Picks refer to positions in `found`: 1 is 'Boss', and 7 points at nothing and is ignored. The
  // pages not picked are halved, 0.9 to 0.45 and 0.6 to 0.3.
  const ranked = mergeAiRanking(found, { picks: [{ i: 1, confidence: 0.8 }, { i: 7 }] });
  expect(ranked.map(({ entity, confidence, source }) => [entity.name, confidence, source])).toEqual([
    ['Boss', 0.8, 'ai'],
    ['Big Boss', 0.45, 'lexical'],
    ['Dosa', 0.3, 'lexical'],
  ]);
  // No candidate sits at 1.5, so there are no valid picks and nothing is halved.
  expect(mergeAiRanking(found, { picks: [{ i: 1.5 }] })).toEqual(found);
  expect([shouldDetect('dosa', null), shouldDetect('Dosa! ', 'dosa'), shouldDetect('ok')]).toEqual([true, false, false]);
});

test('tags as they are sent', () => {
  expect(cleanEntityIds([id(1).toUpperCase(), { id: id(1) }])).toEqual({ ok: true, ids: [id(1)] });
  // Null is accepted as no list at all, and 21 copies of one id are still too many.
  expect([null, 'x', Array(21).fill(id(1)), [7]].map((value) => cleanEntityIds(value))).toEqual([
    { ok: true, ids: null },
    { ok: false, error: 'entities must be a list of ids' },
    { ok: false, error: 'Too many tags' },
    { ok: false, error: 'Unknown Buzz tag' },
  ]);
  expect(entityIdsFor('@Dosa for @boss', [page(1, 'Dosa'), page(2, 'Boss'), page(3, 'Idli')], [{ id: id(2).toUpperCase() }])).toEqual([id(1), id(2)]);
  // A cursor needs both a number and a proper id; an empty number isn't read as 0.
  expect([`12.5|${id(1)}`, `|${id(1)}`, `x|${id(1)}`, '3|x'].map(decodeBuzzCursor)).toEqual([{ n: 12.5, id: id(1) }, null, null, null]);
});

test.each([
  ['chai_point__', 'chai point'],
  ['Chai.Tapri', null],
  ['c', null],
  ['x'.repeat(61), null],
])('the page that "@%s" could open', (word, offered) => {
  expect(createOffer(word, ['chai tapri'], true)).toBe(offered);
  // With the last argument false there is no offer, even when no name is taken.
  expect(createOffer(word, [], false)).toBeNull();
});
