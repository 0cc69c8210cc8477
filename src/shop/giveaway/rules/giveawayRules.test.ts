/*
 * Tests the rules of a giveaway on fixed inputs: hashing, the draw and its repetition, who may
 * enter, how entries are counted, and what settings and official rules must hold. Where the time
 * matters it is passed in, so the results don't depend on the clock. The draw tests hash with the
 * project's own SHA-256, so when the first test fails, look there before looking at the draw.
 */
import { verifyDraw, drawWinners } from './draw';
import { validateGiveaway } from './giveawaySettings';
import { fillRules, goLiveProblems } from './officialRules';
import { acceptsEntries, scheduleError } from './schedule';
import { sha256HexJs, sha256HexSync } from './sha256';
import { giveawayEligibility, giveawayWeight, topPercent, winnerPublicName } from './standing';

test('SHA-256 gives the published results, and counts an emoji as its four bytes', () => {
  expect(sha256HexSync('')).toBe('e3b0c44298fc1c149afbf4c8996fb92427ae41e4649b934ca495991b7852b855');
  expect(sha256HexSync('abc')).toBe('ba7816bf8f01cfea414140de5dae2223b00361a396177a9cb410ff61f20015ad');
  const { createHash } = require('node:crypto') as typeof import('node:crypto');
  // 55 bytes are the most that fit one 64-byte block together with the padding byte and the 8-byte
  // length; 56 need a second block.
  for (const text of ['🔥 chai', 'नमस्ते', 'x'.repeat(55), 'x'.repeat(56), 'x'.repeat(1000)]) {
    expect(sha256HexSync(text)).toBe(createHash('sha256').update(text).digest('hex'));
  }
});

/**
 * 64 characters, the length that the draw demands.
 */
const seed = 'ab'.repeat(32);
/**
 * Out of order and with a weight of 0: the draw has to sort `a` before `b` and leave out `c`,
 * which makes 5 entries.
 */
const crowd = [
  { userId: 'b', weight: 3 },
  { userId: 'a', weight: 2 },
  { userId: 'c', weight: 0 },
];

test('a draw can be repeated, and a changed list shows', async () => {
  // Five alternates are asked for, but only two people hold entries, so two picks come back. The
  // second pool is 2 if `b` won and 3 if `a` did.
  const drawn = await drawWinners({ seed, entrants: crowd, alternates: 5, sha256Hex: sha256HexJs });
  expect(drawn.picks.map(({ slot, poolTotal }) => [slot, poolTotal])).toEqual([
    [0, 5],
    [1, 5 - drawn.picks[0]!.weight],
  ]);
  const published = { seed, seedHash: sha256HexSync(seed), entrants: crowd, alternates: 5, sha256Hex: sha256HexJs, expected: drawn };
  expect(await verifyDraw(published)).toMatchObject({ ok: true });
  // A new entrant changes the digest but not the seed's hash, so the two checks fail
  // independently.
  expect(await verifyDraw({ ...published, entrants: [...crowd, { userId: 'd', weight: 1 }] })).toMatchObject({ ok: false, seedMatches: true, digestMatches: false });
  // The hash is compared as text, so capitals break it. The draw itself doesn't use it, and the
  // picks still match.
  expect(await verifyDraw({ ...published, seedHash: published.seedHash.toUpperCase() })).toMatchObject({ ok: false, seedMatches: false, picksMatch: true });
  await expect(drawWinners({ seed: seed.toUpperCase(), entrants: crowd, sha256Hex: sha256HexJs })).rejects.toThrow('seed must be 32 bytes of lowercase hex');
});

test('who may enter, and what is said to the others', () => {
  // The asker turns 18 on this very day. `minAge` is 16, yet somebody born a day later comes out
  // as a minor: the floor of 18 holds.
  const asker = { now: Date.parse('2026-12-23T06:00:00Z'), birthDate: '2008-12-23', state: 'Maharashtra', minAge: 16 };
  const codeOf = (change: object) => giveawayEligibility({ ...asker, ...change }).code;
  // When both are missing the birth date is named first, and an unknown state gets the same code
  // as none.
  expect([codeOf({}), codeOf({ birthDate: '2008-12-24' }), codeOf({ birthDate: null, state: null }), codeOf({ state: 'Narnia' })]).toEqual(['ok', 'minor', 'no_birthdate', 'no_state']);
  // A ban whose end has passed no longer counts.
  expect([codeOf({ excludedStates: ['Maharashtra'] }), codeOf({ bannedUntil: '2027-01-01' }), codeOf({ bannedUntil: '2026-01-01' })]).toEqual(['excluded_state', 'banned', 'ok']);
});

test('entries are counted, multiplied by friends and capped', () => {
  // Of the two free entries one counts, so the base is 3 + 1 = 4. One friend adds as much again,
  // which makes 8.
  const held = { purchase: 3, free: 2, referrals: 1, referralCap: 5, maxPerUser: 10 };
  expect(giveawayWeight(held)).toMatchObject({ free: 1, base: 4, bonus: 4, total: 8, capped: false });
  // A cap of 5 leaves room for only one of the four bonus entries.
  expect(giveawayWeight({ ...held, maxPerUser: 5 })).toMatchObject({ bonus: 1, total: 5, capped: true });
  // Friends multiply what somebody holds, so without entries of their own three friends bring
  // nothing.
  expect(giveawayWeight({ referrals: 3, referralCap: 9, maxPerUser: 10 }).total).toBe(0);
  const buckets = [[20, 1], [10, 3], [5, 6]] as const;
  expect([topPercent(10, buckets), topPercent(5, buckets), topPercent(10, [[10, 3]])]).toEqual([20, null, null]);
  expect([winnerPublicName({ username: 'roastar' }), winnerPublicName({ username: 'abcd', stage: 'verifying' }), winnerPublicName({})]).toEqual(['@ro***ar (verified)', '@a***', '@*** (verified)']);
});

/**
 * Valid as it stands, so each case below fails by its own change. The draw may fall on the very
 * moment at which entries close.
 */
const settings = {
  prizeTitle: 'Big speaker',
  retailValue: 4999,
  startsAt: '2026-12-01T00:00:00Z',
  endsAt: '2026-12-20T00:00:00Z',
  drawAt: '2026-12-20T00:00:00Z',
};

// The first row pairs a short title with a negative value and expects the title's message alone.
// "Chai!" and "chai" count as one answer, so case and punctuation make no difference.
test.each([
  [{ prizeTitle: 'TV', retailValue: -1 }, 'Prize title must be 3-80 characters (e.g. "iPhone 16, 128 GB").'],
  [{ endsAt: settings.startsAt }, 'Entries must close after they open.'],
  [{ skillOptions: ['Chai!', 'chai'] }, 'Duplicate answer option: chai'],
  [{ skillOptions: ['Chai', 'Coffee'], skillAnswer: 'Lassi' }, 'The correct answer must be one of the answer options.'],
  [{ excludedStates: ['Narnia'] }, 'Unknown state: Narnia'],
  [{ startsAt: 'soon' }, 'startsAt must be a date and time.'],
])('settings %j are refused', (change, error) => {
  expect(validateGiveaway({ ...settings, ...change })).toEqual({ ok: false, error });
});

test('settings are cleaned, and an update holds only what was sent', () => {
  expect(validateGiveaway(settings)).toMatchObject({ ok: true, value: { freeEntryEnabled: true, entriesPerItem: 1, skillQuestion: null } });
  // With `true` the missing fields are neither errors nor filled with defaults, and the value is
  // rounded to 500.
  expect(validateGiveaway({ retailValue: 499.999 }, true)).toEqual({ ok: true, value: { retailValue: 500 } });
  // A draw date without opening and closing times is no error, and at the closing instant itself
  // entries are already refused.
  expect([scheduleError(null, null, settings.drawAt), acceptsEntries({ status: 'live', ends_at: settings.endsAt }, Date.parse(settings.endsAt))]).toEqual([null, false]);
});

test('rules are filled in, and what is missing before opening is listed', () => {
  // An empty record is treated as a draw that requires a purchase, hence the skill question and
  // the legal review in the list.
  expect(goLiveProblems({})).toEqual([
    'Add the prize title.',
    'Add the prize retail value.',
    'Purchase-required draws need a skill question with its correct answer.',
    'A Super Admin must record "Legal review done" before a purchase-required draw can go live.',
    'Write the official rules (use the template).',
    'Set the draw date.',
  ]);
  // `arrayContaining` leaves room for the messages about fields that are still missing here.
  expect(goLiveProblems({ rules_md: `${'x'.repeat(200)} {{ how_to_enter }} {{prize}}` })).toEqual(
    expect.arrayContaining(['Rules use unknown placeholders: {{prize}}.', 'The rules must state that a purchase is required (use the {{how_to_enter}} placeholder).']),
  );
  // Spaces inside the braces are allowed, and the time is shown in India's, 5:30 ahead: 13:35 UTC
  // becomes 7:05 PM.
  expect(fillRules({ rules_md: 'Win {{ prize_title }} by {{draw_at}}', prize_title: 'a mug', draw_at: '2025-01-05T13:35:00Z' })).toBe('Win a mug by 5 Jan 2025, 7:05 PM IST');
});
