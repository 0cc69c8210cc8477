/*
 * Pins down the rules of the profile form and of the limits on changing names, without rendering
 * anything. The form cases lay a small edit over one shared baseline, so each row shows just what
 * matters to it. The limit cases start from one limit with a single change left and vary it.
 */
import { toMe } from '@/core/records/profile';
import type { UsernameCheck } from '../fields/usernameCheck';
import { limitHelper, limitLocked, usernameConfirmMessage } from './nameLimits';
import { canSave, counterTone, formFromMe, type ProfileForm, profilePatch, validateProfile } from './profileForm';

/**
 * Two topics and one language leave room to reorder, extend and empty the lists in the cases
 * below.
 */
const baseline = formFromMe(
  toMe({ username: 'mod_old', display_name: 'Zoya', bio: 'Tea first', roast_tags: ['food', 'ai'], languages: ['hi'], city: 'Pune' }),
);
const same: UsernameCheck = { state: 'same', reason: '' };

test('only changes are sent, and never an emptied city or list of languages', () => {
  // Each pair is an edit and the patch it must yield. ' Zoya ' trims back to the saved name and
  // sends nothing, while ' ' trims to nothing and is sent as null.
  const cases: [Partial<ProfileForm>, object][] = [
    [{}, {}],
    [{ name: ' Zoya ', bio: 'Tea first ' }, {}],
    [{ name: ' ' }, { displayName: null }],
    [{ name: 'ZOYA', bio: '' }, { displayName: 'ZOYA', bio: '' }],
    [{ topics: ['ai', 'food'] }, { roastTags: ['ai', 'food'] }],
    [{ topics: [] }, { roastTags: [] }],
    [{ languages: [], city: ' ' }, {}],
    [{ languages: ['hi', 'en'], city: ' Goa ' }, { languages: ['hi', 'en'], city: 'Goa' }],
    [{ state: 'Goa', showCity: true, username: 'zoya' }, { username: 'zoya', state: 'Goa', showCity: true }],
  ];
  for (const [edit, patch] of cases) expect(profilePatch(baseline, { ...baseline, ...edit })).toEqual(patch);
});

test('what is wrong with a form', () => {
  const cases: [Partial<ProfileForm>, UsernameCheck, object][] = [
    [{}, same, {}], // A name of before today's rules may stay.
    [{ name: 'x'.repeat(41) }, same, { name: 'Up to 40 characters' }],
    [{ name: `www.${'x'.repeat(41)}` }, same, { name: 'No links in your name' }],
    [{ bio: 'x'.repeat(160) }, same, {}],
    [{ bio: `${'x'.repeat(160)} ` }, same, { bio: 'Up to 160 characters' }],
    [{ city: 'P ' }, same, { city: 'City looks too short' }],
    [{ username: 'admin' }, { state: 'taken', reason: 'No.' }, { username: 'That username is reserved' }],
    [{ username: 'zoya' }, { state: 'taken', reason: '' }, { username: 'Taken. Try another one.' }],
    [{ username: 'zoya' }, { state: 'invalid', reason: 'Not that one.' }, { username: 'Not that one.' }],
  ];
  for (const [edit, check, errors] of cases) expect(validateProfile({ ...baseline, ...edit }, check)).toEqual(errors);

  const edited = { ...baseline, username: 'zoya' };
  const states = ['same', 'available', 'checking', 'taken', 'invalid', 'error'] as const;
  // The edit is dirty and has no errors, so the check state alone decides.
  expect(states.filter((state) => canSave(baseline, edited, {}, state))).toEqual(['same', 'available']);
  // The warning begins at 160 - 20 = 140, and 139 is still fine.
  expect([139, 140, 160].map((length) => counterTone(length, 160))).toEqual(['ok', 'warn', 'max']);
});

test('how often a name may change', () => {
  const limit = { remaining: 1, max: 2, windowDays: 15, nextAvailableAt: null };
  const used = { ...limit, remaining: 0 };
  expect(limitHelper(limit, false)).toBe('You can change this 2 times in 15 days · 1 left');
  // A free change isn't locked with none remaining, and the count is left out.
  expect(limitHelper(used, true)).toBe('You can change this 2 times in 15 days');
  expect(limitHelper(used, false)).toBe("You've used your 2 changes. Next change on soon");
  // Already the next day in India.
  expect(limitHelper({ ...used, nextAvailableAt: '2026-03-04T20:00:00Z' }, false)).toMatch(/Next change on 5 Mar$/);
  // A limit that isn't known locks nothing.
  expect([limitLocked(used, false), limitLocked(used, true), limitLocked(null, false)]).toEqual([true, false, false]);

  expect(usernameConfirmMessage('a_b', 'c_d', limit, false).split('\n\n')).toEqual([
    '@a_b → @c_d',
    'You can change your username 2 times in 15 days (0 left after this).',
    '@a_b is held for you for 14 days so you can switch back. After that anyone can take it.',
    'Old links to your profile redirect to @c_d for 14 days.',
  ]);
  // A free change drops the two paragraphs about holding and redirecting the old name.
  expect(usernameConfirmMessage('roaster_1', 'c_d', null, true).split('\n\n')).toHaveLength(2);
});
