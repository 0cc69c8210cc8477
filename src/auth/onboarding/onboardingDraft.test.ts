/*
 * Runs the onboarding helpers against real storage code and fixed rolls. Drafts are written and
 * read back to show what survives, and the remaining tests cover avatar seeds, the taste vector
 * and handles.
 */
import { storage } from '@/platform/storage';
import { handleProblem, suggestHandle } from './handles';
import { clearDraft, draftKey, readDraft, writeDraft } from './onboardingDraft';
import { seedFromUrl } from './seedFromUrl';
import { roundedVibe, startVibe, swipeVibe, VIBES } from './vibes';

/**
 * The trip goes through storage as JSON, so a case proves what a later visit would get, not merely
 * what a reader returns.
 */
const through = (draft: object) => {
  writeDraft('u1', draft);
  return readDraft('u1');
};

// Bad values meet two fates: step 7 is dropped, as steps end at 6, while 20 swiped cards are
// pulled back to 14. The 31st of February stays, since ranges alone are checked.
test.each([
  [{ step: 3.9 }, { step: 3 }],
  [{ step: 7 }, {}],
  [{ step: -1 }, {}],
  [{ step: '2' }, {}],
  [{ vibe: Array(13).fill(0.5) }, {}],
  [{ vibe: [1.2, ...Array(13).fill(0.5)] }, {}],
  [{ vibe: Array(14).fill(1) }, { vibe: Array(14).fill(1) }],
  [{ swiped: 20 }, { swiped: 14 }],
  [{ swiped: -3 }, { swiped: 0 }],
  [{ swiped: 2.7 }, { swiped: 2 }],
  [{ seed: 'Zoya' }, { seed: 'Zoya' }],
  [{ seed: 'Stranger' }, {}],
  [{ topics: ['food', 7] }, {}],
  [{ languages: ['klingon', 'ta'] }, { languages: ['ta'] }],
  [{ birth: { d: 31, m: 2, y: 2005 } }, { birth: { d: 31, m: 2, y: 2005 } }],
  [{ birth: { d: 32, m: 1.5, y: 1899 } }, { birth: { d: null, m: null, y: null } }],
  [{ city: 'x'.repeat(50), region: 'orissa', gender: 'Male' }, { city: 'x'.repeat(40), region: 'Odisha' }],
  [{ college: { slug: 'a', name: 'n'.repeat(200) } }, { college: { slug: 'a', name: 'n'.repeat(120) } }],
  [{ college: { slug: 'a' } }, {}],
])('%j reads back as %j', (written, read) => {
  expect(through(written)).toEqual(read);
});

test('a draft is its own account’s, and a broken one is none', () => {
  writeDraft('u1', { handle: 'samosa' });
  expect([readDraft('u2'), readDraft(null)]).toEqual([{}, {}]);
  // JSON cut off halfway must count as no draft instead of throwing.
  storage.setItem(draftKey('u2'), '{"step":');
  expect(readDraft('u2')).toEqual({});
  clearDraft('u1');
  expect(readDraft('u1')).toEqual({});
});

test.each([
  ['https://a.in/png?size=2&seed=Zoya&x=1', 'Zoya'],
  ['https://a.in/png?seed=Stranger', null],
  ['https://a.in/png?seed=%E0%A4%A', null],
  ['https://a.in/png?myseed=Zoya', null],
  [null, null],
])('the seed of %s', (url, seed) => {
  expect(seedFromUrl(url)).toBe(seed);
});

test('no way through the deck leaves somebody without any taste', () => {
  // Skipping all the cards leaves 0.1 at each position, which rounding to two decimals keeps above
  // zero.
  const skipped = VIBES.reduce((vector, _, position) => swipeVibe(vector, position, 'left'), startVibe());
  expect(roundedVibe(skipped).every((value) => value > 0)).toBe(true);
  expect(roundedVibe([0.666, 0.5, 1 / 3])).toEqual([0.67, 0.5, 0.33]);
});

test('every suggested handle is allowed', () => {
  for (let a = 0; a < 1; a += 0.1) {
    for (let b = 0; b < 1; b += 0.1) {
      // The rolls are used up in order: adjective, noun, number. The loops reach all ten words of
      // both lists, and 0.999 gives 999, the longest number.
      const rolls = [a, b, 0.999];
      expect(handleProblem(suggestHandle(() => rolls.shift()!))).toBeNull();
    }
  }
  const rule = '3–20 characters: lowercase letters, numbers, _ or .';
  // The last handle has a valid shape, so its refusal comes from the second check.
  expect(['ab', 'Zoya', 'z'.repeat(21), 'zo._y', 'roaster_1'].map(handleProblem)).toEqual([rule, rule, rule, null, 'That username is reserved']);
});
