/*
 * Feeds fixed inputs to the payload builders, the audience and schedule cleaners and the reader of
 * AI answers, and compares what comes back. No server is needed, and the current time is passed in
 * where it matters, so the tests don't depend on each other or on the clock. Many tables pair a
 * good input with its broken neighbour to pin down where a value is repaired and where it is
 * refused.
 */
import { parseAiVariants, pushAiPrompt } from './pushAi';
import { buildApnsPayload, buildFcmMessage, pushDmPreview, type PushNotice } from './pushPayloads';
import { cleanRecurrence, nextRun, type PushRecurrence } from './pushRecurrence';
import { busiestBucket, cleanSegment, versionAtLeast } from './pushSegments';

/**
 * Built to go past limits: the title has a line break and 66 characters once on one line, tag and
 * group have 100 each, and data carries a title that competes with the notice's own.
 */
const notice: PushNotice = {
  category: 'social',
  title: `A\n ${'b'.repeat(64)}`,
  body: 'c'.repeat(240),
  link: '/post/1',
  tag: 't'.repeat(100),
  group: 'g'.repeat(100),
  campaignId: 'c1',
  data: { title: 'mine' },
};

test('what Android phones get', () => {
  const { data, android, token } = buildFcmMessage('phone', notice);
  expect(token).toBe('phone');
  // The extra data wins over the title, and tag and group are cut to 64 characters, while the body
  // of 240 stays whole.
  expect(data).toEqual({
    type: 'notify', cat: 'social', title: 'mine', body: 'c'.repeat(240), link: '/post/1', tag: 't'.repeat(64), group: 'g'.repeat(64), cid: 'c1',
  });
  expect(android).toEqual({ priority: 'NORMAL', ttl: '86400s', collapse_key: 't'.repeat(64) });
  const call: PushNotice = { category: 'call', title: 'Meher', body: 'is calling', type: 'call' };
  expect(buildFcmMessage('phone', call)).toEqual({
    token: 'phone',
    data: { type: 'call', cat: 'call', title: 'Meher', body: 'is calling' },
    android: { priority: 'HIGH', ttl: '40s' },
  });
  // A ttl of 0 is kept and doesn't fall back to the 40 seconds of a call. Thirty days are cut to
  // 2,419,200 seconds, the 28 days that FCM allows, and fractions are rounded.
  expect([0, 2_592_000, 1.5].map((ttl) => buildFcmMessage('phone', { ...call, ttl }).android.ttl)).toEqual(['0s', '2419200s', '2s']);
});

test("what Apple's phones get", () => {
  // The alert title is cut to 65 characters, ellipsis included, and the extra title stands beside
  // aps without replacing it. Unlike on Android, the group keeps its full length.
  expect(buildApnsPayload({ ...notice, image: 'https://x.in/a.png' })).toEqual({
    aps: {
      alert: { title: `A ${'b'.repeat(62)}…`, body: 'c'.repeat(240) },
      sound: 'default',
      'mutable-content': 1,
      'thread-id': 'g'.repeat(100),
      'interruption-level': 'active',
    },
    cat: 'social', link: '/post/1', image: 'https://x.in/a.png', cid: 'c1', title: 'mine',
  });
});

// Digits after a code word hide the text, but nine digits after "pin" don't. The media "toString"
// must not find an inherited property. In the last case 148 letters and two emoji make 152 code
// units; the cut falls inside the first emoji, which is dropped rather than halved.
test.each([
  [{ text: ' Kya\n scene?' }, 'Kya scene?'],
  [{ text: 'Kya scene?', protected: true }, 'New message'],
  [{ text: 'OTP123456 share mat karna' }, 'New message'],
  [{ text: 'pin 123456789' }, 'pin 123456789'],
  [{ text: 'Batch of 2019' }, 'Batch of 2019'],
  [{ media: 'video' }, '🎥 Video'],
  [{ media: 'toString' }, 'New message'],
  [{ text: `${'x'.repeat(148)}😂😂` }, `${'x'.repeat(148)}…`],
])('a message %j shows "%s"', (message, body) => {
  expect(pushDmPreview({ from: '', ...message })).toEqual({ title: 'Someone', body });
});

/**
 * Builds 24 hourly counts as strings, with "2" at the named hours and nothing elsewhere.
 */
const at = (...hours: number[]) => Array.from({ length: 24 }, (_, hour) => (hours.includes(hour) ? '2' : undefined));

// With no count above zero there is no busiest part. Hours 5 and 20 have equal counts, and morning
// is expected to win.
test.each([
  [at(), null], [[-1, 0], null], [at(1), 'night'], [at(2), 'late_night'], [at(5, 20), 'morning'], [at(17, 20, 12), 'evening'], [null, null],
])('the busiest part of the day', (hours, bucket) => {
  expect(busiestBucket(hours)).toBe(bucket);
});

/**
 * The capitals are on purpose: they show that ids are lowercased before duplicates are dropped.
 */
const id = (n: number) => `0A1B2C3D-0000-4000-8000-${String(n).padStart(12, '0')}`;

// Missing days become 7 and others are held between 1 and 365. A blank city is dropped as long as
// a state remains, but a segment without its one needed value is null. Of the four ids in the
// users case one stays: the first two differ only in case, and the others are no ids.
test.each<[unknown, unknown]>([
  [null, null], [{ kind: 'toString' }, null], [{ kind: 'all', days: 3 }, { kind: 'all' }],
  [{ kind: 'active' }, { kind: 'active', days: 7 }], [{ kind: 'inactive', days: 0 }, { kind: 'inactive', days: 1 }], [{ kind: 'active', days: 400 }, { kind: 'active', days: 365 }],
  [{ kind: 'game', gameId: ' ludo ' }, { kind: 'game', gameId: 'ludo', days: 7 }], [{ kind: 'game', gameId: 'Ludo' }, null],
  [{ kind: 'place', city: ' ', state: 'Goa' }, { kind: 'place', state: 'Goa' }], [{ kind: 'place', city: ' ' }, null],
  [{ kind: 'version', min: '1.2' }, { kind: 'version', min: '1.2' }], [{ kind: 'version', min: '1.2.3.4' }, null],
  [{ kind: 'language', lang: 'hi-IN' }, { kind: 'language', lang: 'hi-IN' }], [{ kind: 'language', lang: 'Hindi' }, null],
  [{ kind: 'interest', topic: 'IPL' }, { kind: 'interest', topic: 'ipl' }], [{ kind: 'interest', topic: '_ipl' }, null],
  [{ kind: 'buzz', slug: 'Jab-We-Met' }, { kind: 'buzz', slug: 'jab-we-met' }], [{ kind: 'buzz', slug: 'jab-' }, null],
  [{ kind: 'likesCategory', category: 'movie' }, { kind: 'likesCategory', category: 'movie' }], [{ kind: 'likesCategory', category: 'cars' }, null],
  [{ kind: 'activeHour', bucket: 'night' }, { kind: 'activeHour', bucket: 'night' }], [{ kind: 'activeHour', bucket: 'noon' }, null],
  [{ kind: 'users', ids: [id(1), id(1).toLowerCase(), 'x', 7] }, { kind: 'users', ids: [id(1).toLowerCase()] }], [{ kind: 'users', ids: ['x'] }, null],
])('the audience %j', (raw, segment) => {
  expect(cleanSegment(raw)).toEqual(segment);
});

test('at most 500 named users', () => {
  expect(cleanSegment({ kind: 'users', ids: Array.from({ length: 600 }, (_, n) => id(n)) })).toMatchObject({ ids: { length: 500 } });
});

// Parts compare as numbers, so 1.10 beats 1.9, and missing parts count as 0. A fourth part is
// ignored, an unreadable one counts as 0, and an empty or null version isn't even enough for 0.
test.each([
  ['1.10', '1.9', true], ['2', '2.0.0', true], ['1.2.3', '1.2.3.9', true], ['1.9.9', '2', false], ['', '0', false], [null, '0', false], ['x.2', '0.1', true],
])('version %s is at least %s: %s', (version, min, enough) => {
  expect(versionAtLeast(version, min)).toBe(enough);
});

// A weekday is brought to a whole number from 0 to 6, but a weekly schedule without one is
// refused, and so is a time that isn't written as two-digit hours up to 23.
test.each<[unknown, PushRecurrence | null]>([
  [{ every: 'day', at: '09:00' }, { every: 'day', at: '09:00' }],
  [{ every: 'week', at: '23:59', weekday: 6.6 }, { every: 'week', at: '23:59', weekday: 6 }],
  [{ every: 'week', at: '23:59', weekday: -3 }, { every: 'week', at: '23:59', weekday: 0 }],
  ...[{ every: 'week', at: '09:00' }, { every: 'day', at: '24:00' }, { every: 'day', at: '9:00' }, { every: 'month', at: '09:00', weekday: 1 }, 'day'].map((raw): [unknown, null] => [raw, null]),
])('the schedule %j', (raw, recurrence) => {
  expect(cleanRecurrence(raw)).toEqual(recurrence);
});

// The next run lies strictly after now: at 09:00 sharp a daily 09:00 schedule moves on to
// tomorrow.
test.each<[PushRecurrence, string, string]>([
  [{ every: 'day', at: '09:00' }, '2026-01-10T08:59', '2026-01-10T09:00'],
  [{ every: 'day', at: '09:00' }, '2026-01-10T09:00', '2026-01-11T09:00'],
  [{ every: 'day', at: '00:30' }, '2026-01-10T00:10', '2026-01-10T00:30'],
  // A Saturday.
  [{ every: 'week', weekday: 6, at: '09:00' }, '2026-01-10T09:01', '2026-01-17T09:00'],
  [{ every: 'week', weekday: 0, at: '02:00' }, '2026-01-10T23:00', '2026-01-11T02:00'],
])('%j after %s comes at %s', (recurrence, now, next) => {
  // Both times are read as Indian time. In the 00:10 case UTC is still on the day before, so
  // counting days in UTC would show up here.
  expect(nextRun(recurrence, Date.parse(`${now}+05:30`))).toBe(Date.parse(`${next}+05:30`));
});

test('of what the AI writes only clean variants stay', () => {
  const good = { title: ' Squad \n assemble', body: 'Ludo at nine?', emoji: ['🎲', 'lol', 7, '🇮🇳'], strengths: [' short ', ''] };
  const bad = { title: 'Last chance', body: 'Hurry' };
  // Only the first eight entries are read: six good ones, of which five are kept, and two
  // rejected, the bad one and "x". The bad one at the end is never counted.
  const { variants, rejected } = parseAiVariants({ variants: [good, bad, good, 'x', good, good, good, good, good, bad] });
  expect([variants.length, rejected]).toEqual([5, 2]);
  expect(variants[0]).toEqual({ title: 'Squad assemble', body: 'Ludo at nine?', emoji: ['🎲', '🇮🇳'], strengths: ['short'] });
  expect(parseAiVariants([good]).variants).toHaveLength(1);
  expect(parseAiVariants('no JSON')).toEqual({ variants: [], rejected: 0 });
  // Without an event its empty line is left out, which leaves six of the seven.
  const lines = pushAiPrompt({ goal: 'g'.repeat(400), audience: 'students', tone: 'hinglish' }).split('\n');
  expect([lines.length, lines[1]]).toEqual([6, `Goal: ${'g'.repeat(300)}`]);
});
