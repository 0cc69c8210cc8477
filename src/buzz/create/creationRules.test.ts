/*
 * Pins down how creation rules are read, how a user's numbers are judged against them, and how the
 * verdict is put into words and progress. check joins the first two steps, and its verdict is what
 * the progress helpers and onlyRateLimited take.
 */
import { type BuzzCreatorStats, checkBuzzCreateEligibility, eligibilityProgress, onlyRateLimited, parseBuzzCreationRules, progressLine } from './creationRules';

const usual = parseBuzzCreationRules(null);
/**
 * Starts from 900 XP and 900 points, which pass the usual goals of 500 and 200, so a case names
 * only what differs.
 */
const check = (stats: BuzzCreatorStats, rules: object = {}) => checkBuzzCreateEligibility(parseBuzzCreationRules(rules), { xp: 900, points: 900, ...stats });

test('rules as somebody set them stay within bounds', () => {
  // Numbers out of range are pulled in: 1e9 becomes 10,000,000, -5 becomes 0 and 7.9 becomes 7.
  // The text '500' and NaN aren't usable numbers and leave the usual values. Of the types, the
  // second movie, person and moon drop out.
  const rules = { minXp: 1e9, minPoints: -5, maxPerDay: 7.9, maxPerWeek: '500', minAccountDays: NaN, allowedTypes: ['movie', 'movie', 'person', 'moon', 'college'] };
  expect(parseBuzzCreationRules(rules)).toEqual({ ...usual, minXp: 10_000_000, minPoints: 0, maxPerDay: 7, allowedTypes: ['movie', 'college'] });
  expect(parseBuzzCreationRules([])).toEqual(usual);
  expect(parseBuzzCreationRules(null).allowedTypes).not.toBe(usual.allowedTypes);
});

/**
 * Both goals are named even if one is met: with 120 XP and 900 points the sentence ends on the XP
 * alone, because only what falls short is counted up after it.
 */
const GOAL = 'Reach 500 XP and 200 leaderboard points this week to create Buzz topics — you have';
test.each([
  [{}, {}, null, []],
  [{ xp: 120 }, {}, `${GOAL} 120 XP`, ['120 / 500 XP']],
  [{ xp: 120, points: 40 }, {}, `${GOAL} 120 XP and 40 points`, ['120 / 500 XP', '40 / 200 leaderboard points this week']],
  [{ points: 1234 }, { minPoints: 20_000, minXp: 0, pointsPeriod: 'all' }, 'Reach 20,000 leaderboard points to create Buzz topics — you have 1,234 points', ['1,234 / 20,000 leaderboard points']],
  [{ xp: 1, restricted: true }, {}, "Your account can't create Buzz topics right now.", ["Your account can't create Buzz topics right now.", '1 / 500 XP']],
  [{ accountDays: 6 }, { minAccountDays: 7 }, 'Your account unlocks Buzz creation in 1 day.', ['Your account unlocks Buzz creation in 1 day.']],
  [{}, { allowedTypes: [] }, 'Creating Buzz topics is paused right now. Check back soon.', ['Creating Buzz topics is paused right now. Check back soon.']],
])('%j under %j hears %j', (stats, rules, message, reasons) => {
  const verdict = check(stats, rules);
  expect([verdict.allowed, verdict.message, verdict.reasons.map((reason) => reason.message)]).toEqual([message === null, message, reasons]);
});

test('a limit for today is another thing than not being good enough', () => {
  expect(check({ createdToday: 3 }).message).toBe("You've created 3 today. Try again tomorrow.");
  // The first has no reason at all, the second two limits and nothing else, the third a limit
  // together with missing XP, so only the second counts.
  expect([check({}), check({ createdToday: 3, createdThisWeek: 10 }), check({ createdToday: 3, xp: 0 })].map(onlyRateLimited)).toEqual([false, true, false]);
});

test('progress is full when the goal is passed', () => {
  const verdict = check({ xp: 1234, points: 50 });
  // 1234 of 500 XP is capped at 100 percent, and 50 of 200 points makes 25.
  expect(eligibilityProgress(verdict).map(({ pct, done }) => [pct, done])).toEqual([[100, true], [25, false]]);
  expect(progressLine(verdict)).toBe('500 / 500 XP · 50 / 200 points this week');
  expect(progressLine(check({}, { minXp: 0, minPoints: 0 }))).toBe('');
});
