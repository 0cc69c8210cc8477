/*
 * Pins down the rules for live sessions, page events and page roles, mostly as tables of cases.
 * The rows state their difference from a valid default, so each shows just what matters to it.
 * Where time counts, a fixed NOW is handed to the functions, which keeps the results independent
 * of the clock.
 */
import { isSessionExpired, liveVoiceRoom, sessionEndsAt, validateLiveSession } from './liveSessions';
import { buzzEventVisibility, showInPlansList } from './pageEvents';
import { BUZZ_PAGE_ROLES, canEndSession, canGoLive, canGrantPageRoles, canSpeakLive, pageRoleLabel } from './pageRoles';

const NOW = Date.parse('2026-03-05T12:00:00Z');
const HOUR = 3_600_000;
/**
 * at(HOUR) is 13:00 UTC on the day of NOW, and at(-HOUR) is 11:00.
 */
const at = (ms: number) => new Date(NOW + ms).toISOString();

/**
 * The user is 'me' unless a row says otherwise, so a host called 'other' rules out rights that
 * come from hosting.
 */
const actor = (pageRole: string | null, staffRole: string | null = null, userId = 'me') => ({ userId, staffRole, pageRole });

// A moderator may end and speak but not start, which is the one difference from a captain. The row
// with two empty ids makes sure that they don't count as the same user.
test.each([
  // goes live, ends and speaks in somebody's live
  ['a captain', actor('captain'), 'other', [true, true, true]],
  ['a moderator', actor('moderator'), 'other', [false, true, true]],
  ['anybody', actor('fan'), 'other', [false, false, false]],
  ['who started it', actor(null), 'me', [false, true, true]],
  ['nobody in particular', actor(null, null, ''), '', [false, false, false]],
  ['the super admin', actor(null, 'super_admin'), 'other', [true, true, true]],
  ['other staff', actor(null, 'support'), 'other', [false, false, false]],
])('what %s may do', (_, who, host, rights) => expect([canGoLive(who), canEndSession(who, host), canSpeakLive(who, host)]).toEqual(rights));

test('roles have names', () => {
  // The names follow the order of BUZZ_PAGE_ROLES, so moving or adding a role changes this list
  // too.
  expect(BUZZ_PAGE_ROLES.map(pageRoleLabel)).toEqual(['Captain', 'Vice Captain', 'CR', 'Moderator', 'Host']);
  // 'toString' is here because a bare lookup in the labels would find the inherited function; the
  // role has to be checked against the list first.
  expect(['king', null, 7, 'toString'].map(pageRoleLabel)).toEqual([null, null, null, null]);
  expect([canGrantPageRoles('super_admin'), canGrantPageRoles('admin'), canGrantPageRoles('')]).toEqual([true, false, false]);
});

/**
 * The mixed case shows that ids are accepted in either case and handed on unchanged.
 */
const event_id = '3C05b1be-17b2-4709-a81d-ba5f59f1f835';

// The first row has two mistakes and expects the message about the kind, which is checked first.
// Minutes are rounded down before the limits apply: 14.9 becomes 14 and fails, 240.7 becomes 240
// and passes. The hundred spaces show that a title is measured after tidying.
test.each([
  [{ kind: 'video', title: '' }, 'Pick Voice room or Event'],
  [{ title: 'Hi' }, 'Title: 3-80 characters'],
  [{ title: 'x'.repeat(81) }, 'Title: 3-80 characters'],
  [{ minutes: 14.9 }, 'Duration: 15-240 minutes'],
  [{ minutes: 241 }, 'Duration: 15-240 minutes'],
  [{ minutes: 'long' }, 'Duration: 15-240 minutes'],
  [{ title: `${' '.repeat(100)}a\n\u0000b` }, { title: 'a b' }],
  [{ minutes: 240.7 }, { minutes: 240 }],
  [{ minutes: '90' }, { minutes: 90 }],
  [{ minutes: null, event_id: '../1' }, { minutes: 60, event_id: null }],
  [{ event_id }, { event_id }],
])('a live with %j: %j', (changes, answer) => {
  // The changes are spread last, so they override the valid kind and title.
  const checked = validateLiveSession({ kind: 'voice', title: 'Mess menu reading', ...changes });
  if (typeof answer === 'string') expect(checked).toEqual({ ok: false, error: answer });
  else expect(checked).toMatchObject({ ok: true, value: { kind: 'voice', ...answer } });
});

test('a live ends by itself', () => {
  // 5 is raised to 15 and 600 cut to 240, while NaN takes the default of 60.
  expect([5, 60, 600, NaN].map((minutes) => (Date.parse(sessionEndsAt(NOW, minutes)) - NOW) / 60_000)).toEqual([15, 60, 240, 60]);
  // The end itself counts as expired; one millisecond before it doesn't.
  expect([at(0), at(1)].map((ends_at) => isSessionExpired({ status: 'live', ends_at }, NOW))).toEqual([true, false]);
  expect(isSessionExpired({ status: 'ended', ends_at: at(-HOUR) }, NOW)).toBe(false);
  expect(liveVoiceRoom('AB-1')).toBe('buzz-live-ab-1');
});

/**
 * Offline, approved and starting at NOW, with no end of its own, so it lasts the default three
 * hours.
 */
const event = { status: 'approved', mode: 'offline', live_session_id: null as string | null, starts_at: at(0) };

// The rows sit on the edges: exactly three hours after the start is over, exactly 60 days ahead
// still shows, and one millisecond more doesn't. In the last row the two answers differ, because
// only the visibility check is told of the running session.
test.each([
  ['waits for approval', { status: 'pending' }, null, true],
  ['began just now', {}, 'live', true],
  ['began 2:59 ago', { starts_at: at(-3 * HOUR + 60_000) }, 'live', true],
  ['began 3:00 ago', { starts_at: at(-3 * HOUR) }, null, true],
  ['ended by its own time', { starts_at: at(-HOUR), ends_at: at(0) }, null, true],
  ['is 60 days away', { starts_at: at(60 * 24 * HOUR) }, 'upcoming', true],
  ['is a little further', { starts_at: at(60 * 24 * HOUR + 1) }, null, true],
  ['is online and to come', { mode: 'online', starts_at: at(HOUR) }, null, false],
  ['is online and on', { mode: 'online' }, 'live', true],
  ['is live before its time', { mode: 'online', starts_at: at(HOUR), live_session_id: 's' }, 'live', false],
])('an event that %s shows as %s', (_, changes, shown, planned) => {
  expect(buzzEventVisibility({ ...event, ...changes }, NOW, ['s'])).toBe(shown);
  expect(showInPlansList({ ...event, ...changes }, NOW)).toBe(planned);
});
