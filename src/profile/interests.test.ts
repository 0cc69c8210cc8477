/*
 * Checks that the interest table has exactly one entry for each roast topic and each vibe, that a
 * comma list becomes clean keys which group by label, and that ranking keeps to its limits.
 */
import { VIBES } from '@/auth/onboarding/vibes';
import { ROAST_TOPICS } from '@/core/posts/roastTopics';
import { INTEREST_BUZZ, interestGroups, parseInterestKeys, rankInterestSuggestions } from './interests';

test('every topic and every vibe leads to pages', () => {
  const keys = [...ROAST_TOPICS.map(({ slug }) => slug), ...VIBES.map(({ id }) => `vibe:${id}`)];
  expect(Object.keys(INTEREST_BUZZ).sort()).toEqual(keys.sort());
});

test('interests are read from a text and grouped by label', () => {
  // `toString` is lowercased to `tostring` and drops out as an unknown word, just like `knitting`.
  const keys = parseInterestKeys(' Cricket,vibe:cricket,cricket,toString,knitting');
  expect(keys).toEqual(['cricket', 'vibe:cricket']);
  expect(interestGroups(keys)).toEqual([{ label: 'Cricket', keys, terms: INTEREST_BUZZ.cricket!.terms }]);
  expect(interestGroups(['90s', 'vibe:retro']).map(({ label }) => label)).toEqual(['The 90s', 'Retro']);
  expect(parseInterestKeys(Object.keys(INTEREST_BUZZ).join())).toHaveLength(8);
  expect(parseInterestKeys(null)).toEqual([]);
});

test('the best pages of each group, each page once', () => {
  const page = (id: string, popularity = 0, followers = 0) => ({ id, popularity, followers });
  const groups = [
    { label: 'A', items: [page('x', 1), page('tie', 2, 1), page('top', 2, 5), page('mine', 9)] },
    { label: 'B', items: [page('top', 9)] },
    { label: 'C', items: [page('top', 9), page('c')] },
  ];
  // B disappears because A has already taken its one page, and `mine` is left out in spite of the
  // highest popularity.
  const ranked = rankInterestSuggestions(groups, new Set(['mine']));
  expect(ranked.map(({ label, items }) => [label, ...items.map(({ id }) => id)])).toEqual([
    ['A', 'top', 'tie', 'x'],
    ['C', 'c'],
  ]);
  const five = ['a', 'b', 'c', 'd', 'e'].map((label) => ({ label, items: Array.from({ length: 10 }, (_, i) => page(label + i)) }));
  // Four groups of 4 use up 16 of the 18 places, so 2 remain for the fifth.
  expect(rankInterestSuggestions(five, new Set()).map(({ items }) => items.length)).toEqual([4, 4, 4, 4, 2]);
});
