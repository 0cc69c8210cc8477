import { cleanDeepLink } from './cleanDeepLink';
import { decidePush, type PushDecisionInput, tzOffsetMin } from './decidePush';
import { pushCopyIssues } from './pushCopy';
import { cleanPushAdmin, cleanPushPrefs, DEFAULT_PUSH_ADMIN, DEFAULT_PUSH_PREFS } from '@/settings/push/pushPrefs';

test.each([
  ['', '  ', ['Title is empty.', 'Body is empty.']],
  ['x'.repeat(51), `${'y'.repeat(149)}😂`, ['Title is 51/50 characters.', 'Body is 151/150 characters.']],
  ['Arre!!', 'Your squad is waiting!', []],
  ['Arre!!', 'Your squad is waiting!!', ['Too many exclamation marks.']],
  ['QUIPZY plays IPL', 'BGMI squad? LOL, ABC2 and ABCd', []],
  ['COME BACK', 'Your streak misses you', ['No shouting in caps.']],
  ['Last chance', 'Win a prize at x.com', ['Not allowed in pushes: "Last chance"', 'Not allowed in pushes: "Win a prize"', 'Not allowed in pushes: "x.com"']],
  ['👨‍👩‍👧 night', '😂 lol 😂', ['Not allowed in pushes: "😂 lol 😂"']],
])('copy "%s" / "%s"', (title, body, issues) => {
  expect(pushCopyIssues(title, body)).toEqual(issues);
});

test("the operator's own blocked words count too", () => {
  expect(pushCopyIssues('Hi', 'You there', (text) => text.toLowerCase().match(/hi|there/g) ?? [])).toEqual(['Blocked words: hi, there']);
});

test('whatever was stored becomes complete settings', () => {
  expect([null, 'x', [], { cats: 'all', quietStart: '60', quietEnd: NaN }].map(cleanPushPrefs)).toEqual(Array(4).fill(DEFAULT_PUSH_PREFS));
  expect(cleanPushPrefs({ cats: { dm: false, social: 0, spam: true }, quietOn: false, quietStart: 1500.4, quietEnd: -3 })).toEqual({
    cats: { ...DEFAULT_PUSH_PREFS.cats, dm: false },
    quietOn: false,
    quietStart: 1439,
    quietEnd: 0,
  });
  expect(cleanPushAdmin({ dailyCap: 25.6, campaignDailyCap: 2.5, enabled: 'no' })).toEqual({ ...DEFAULT_PUSH_ADMIN, dailyCap: 20, campaignDailyCap: 3 });
});

/** A winter evening in India. */
const at = (time: string) => Date.parse(`2026-01-10T${time}+05:30`);
const prefs = { ...DEFAULT_PUSH_PREFS, quietOn: true, quietStart: 1380, quietEnd: 420 };
const admin = { ...DEFAULT_PUSH_ADMIN, quietStart: 1320, quietEnd: 540, dailyCap: 5, campaignDailyCap: 1 };
const off = { ...prefs.cats, dm: false, social: false };
const cats = (left: object) => ({ ...admin, cats: left as typeof admin.cats });

test.each<[string, string, Partial<PushDecisionInput>, string | true]>([
  ['by day', '15:00', {}, true],
  ['at the first quiet minute', '23:00', {}, 'quiet'],
  ['at the last one', '06:59:59.999', {}, 'quiet'],
  ['in the morning', '07:00', {}, true],
  ['at night, elsewhere by day', '23:30', { tz: 'America/New_York' }, true],
  ['at night, from a friend', '23:30', { category: 'dm' }, true],
  ['at night, without quiet hours', '23:30', { prefs: { ...prefs, quietOn: false } }, true],
  ['quiet hours without any length', '23:00', { prefs: { ...prefs, quietEnd: 1380 } }, true],
  ['a campaign early in the morning', '08:00', { campaign: true, prefs: { ...prefs, quietOn: false } }, 'quiet'],
  ['a campaign at night whose cap is reached', '23:30', { campaign: true, campaignsToday: 1 }, 'quiet'],
  ['one campaign too many', '15:00', { campaign: true, campaignsToday: 1 }, 'campaign_cap'],
  ['one notice too many', '15:00', { cappedToday: 5 }, 'cap'],
  ['a message after many notices', '15:00', { category: 'dm', cappedToday: 50 }, true],
  ['no cap at all', '15:00', { admin: { ...admin, dailyCap: 0 } }, 'cap'],
  ['at night, without limits', '23:30', { ignoreCaps: true, cappedToday: 50, campaignsToday: 5 }, true],
  ['switched off by the user, without limits', '15:00', { category: 'dm', prefs: { ...prefs, cats: off }, ignoreCaps: true }, 'opted_out'],
  ['a category that the operator does not know', '15:00', { admin: cats({}), prefs: { ...prefs, cats: off } }, 'category_off'],
  ['everything stopped', '23:30', { admin: { ...cats({}), enabled: false }, ignoreCaps: true }, 'killed'],
])('a notice %s at %s', (_name, time, more, outcome) => {
  const decision = decidePush({ category: 'social', admin, prefs, nowMs: at(time), tz: 'Asia/Kolkata', ...more });
  expect(decision.send || decision.reason).toBe(outcome);
});

test('a notice held back at night may come with the first minute of the morning', () => {
  const ask = (time: string, more: Partial<PushDecisionInput> = {}) =>
    decidePush({ category: 'social', admin, prefs, nowMs: at(time), tz: 'Asia/Kolkata', deferQuiet: true, ...more });
  const tomorrow = at('07:00') + 86_400_000;
  expect(ask('23:15:42.5')).toEqual({ send: false, reason: 'quiet', retryAt: tomorrow });
  expect(ask('02:00')).toMatchObject({ retryAt: at('07:00') });
  // The user's night ends before the campaigns' does.
  expect([ask('05:00', { campaign: true }), ask('07:00', { campaign: true })]).toMatchObject([{ retryAt: at('07:00') }, { retryAt: at('09:00') }]);
});

test('time zones', () => {
  const winter = at('12:00');
  expect([['Asia/Kolkata', 330], ['Asia/Kathmandu', 345], ['America/New_York', -300], ['Mars/Olympus', 330], ['', 330]].filter(([zone, minutes]) => tzOffsetMin(winter, String(zone)) !== minutes)).toEqual([]);
  expect(tzOffsetMin(winter + 180 * 86_400_000 + 59_999, 'America/New_York')).toBe(-240);
});

test.each([
  [' /post/1?reply=2 ', '/post/1?reply=2'], ['/', '/'], ['/requests', '/requests'], ['/requests/', '/requests/'], ['/shop/', '/shop/'], ['/buzz/jawan', '/buzz/jawan'],
  ['/roasts', '/roasts'], ['/roast-thread/1', '/roast-thread/1'], ['/court/AB12', '/court/AB12'], ['/draw', '/draw'], ['/tambola/AB12', '/tambola/AB12'], ['/guess/AB12?from=push', '/guess/AB12?from=push'], ['/couples/kitna', '/couples/kitna'],
  ['/event/', null], ['/shopping', null], ['/dm', null], ['/admin/x', null], ['//x.in', null], ['https://x.in', null], ['/post/../settings', null],
  ['/post/a b', null], ['/post/<b>', null], ['/\\x.in', null], [`/post/${'x'.repeat(195)}`, null], [`/post/${'x'.repeat(194)}`, `/post/${'x'.repeat(194)}`], [7, null],
])('the link %j opens %j', (link, path) => {
  expect(cleanDeepLink(link)).toBe(path);
});
