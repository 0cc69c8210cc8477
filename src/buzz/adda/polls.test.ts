/*
 * Checks the percents, the validation of a new poll, the shaping of a received one and the
 * countdown, mostly at the fixed moment NOW. The last test leaves NOW aside and shifts the shared
 * server clock instead.
 */
import { hearServerTime } from '@/core/serverClock';
import { pollCountdown, shapePoll, votedPoll } from './addaPoll';
import { validatePoll } from './newPoll';
import { pollPercents } from './percents';

const NOW = Date.parse('2026-03-05T13:30:00Z');
const later = (seconds: number) => new Date(NOW + seconds * 1000).toISOString();

// Three equal votes get 33 each, and the point left over goes to the first of the equal
// remainders. With 999 to 1 the shares are 99.9 and 0.1, so the first takes the point and the
// other shows 0.
test.each([
  [[1, 1, 1], [34, 33, 33]],
  [[2, 1], [67, 33]],
  [[1, 2], [33, 67]],
  [[0, 0], [0, 0]],
  [[1, 1, 1, 1, 1, 1, 1], [15, 15, 14, 14, 14, 14, 14]],
  [[999, 1], [100, 0]],
  [[], []],
])('votes %j are percents %j', (counts, percents) => expect(pollPercents(counts)).toEqual(percents));

/**
 * Valid as it stands, so in the refusals below the error comes from the fields that a row
 * overrides.
 */
const good = { question: 'Who wakes up first?', options: ['Nobody', 'The warden'] };

// Six options ending in an empty one show the order of the checks: the error names option 6,
// because each text is checked before the options are counted.
test.each([
  [{ question: ' \n ' }, 'Question: 1-140 characters'],
  [{ question: 7 }, 'Question: 1-140 characters'],
  [{ options: 'yes' }, 'Options required'],
  [{ options: ['a', 'x'.repeat(61)] }, 'Option 2: 1-60 characters'],
  [{ options: ['Chai', ' CHAI\t'] }, 'Options must differ'],
  [{ options: ['a'] }, '2-4 options'],
  [{ options: ['a', 'b', 'c', 'd', 'e', ''] }, 'Option 6: 1-60 characters'],
  [{ options: ['a', 'b', 'c', 'd', 'e'] }, '2-4 options'],
  [{ duration_minutes: 14 }, 'Duration: 15 minutes to 7 days'],
  [{ duration_minutes: 10_081 }, 'Duration: 15 minutes to 7 days'],
  [{ question: 'Place your BETS!' }, 'Polls are just for fun: no betting or stakes wording'],
  [{ options: ['Alphabet', 'satta-bazaar'] }, 'Polls are just for fun: no betting or stakes wording'],
])('a poll with %j is refused', (changes, error) => expect(validatePoll({ ...good, ...changes }, NOW)).toEqual({ ok: false, error }));

test.each([
  [undefined, 1440],
  [0, 1440],
  ['soon', 1440],
  [15.9, 15],
  [10_080, 10_080],
])('a poll of %p minutes closes after %p', (duration_minutes, minutes) =>
  expect(validatePoll({ ...good, question: 'Who\twakes\n up \u0007first?', kind: 'PREDICTION', duration_minutes }, NOW)).toEqual({
    ok: true,
    poll: { ...good, kind: 'opinion', closes_at: later(minutes * 60) },
  }),
);

const raw = { id: 'p', question: 'Chai?', kind: 'prediction', options: ['Yes', 'Also yes'], closes_at: later(90), created_by: 'zoya' };

test('a poll as it is shown, before and after a vote', () => {
  const poll = shapePoll(raw, [2.9, '1', 50], null, NOW);
  expect(poll).toMatchObject({ total: 3, seconds_left: 90, closed: false, correct_index: null, my_correct: null, created_by_staff: false, template: false });
  // 2.9 and '1' are read as 2 and 1, and the third count has no option to go with, so it is left
  // out. The shares 66.67 and 33.33 become 67 and 33.
  expect(poll.options.map(({ votes, pct }) => [votes, pct])).toEqual([[2, 67], [1, 33]]);
  // Adding a vote to a shaped poll must give just what shaping the new counts gives, derived
  // fields included.
  expect(votedPoll(poll, 1)).toEqual(shapePoll(raw, [2, 2], 1, NOW));
  // Once settled, the poll is closed although closes_at is still 90 seconds away.
  expect(shapePoll({ ...raw, settled_at: later(0), correct_index: 0 }, [], 0, NOW)).toMatchObject({ closed: true, my_correct: true, total: 0 });
  expect(shapePoll({}, [], null, NOW)).toMatchObject({ options: [], closed: true, created_by_staff: true, kind: 'opinion' });
});

// Half a second before the end already counts as closed. Units are rounded down, so 3599 seconds
// say 59m and 86,399 say 23h.
test.each([
  [0.5, true, 'Closed'],
  [1, false, 'Last minute'],
  [3599, false, '59m left'],
  [86_399, false, '23h left'],
  [86_400, false, '1d left'],
])('%p seconds before its end a poll is closed: %p, and says %s', (seconds, closed, words) => {
  const poll = shapePoll({ ...raw, closes_at: later(seconds) }, [], null, NOW);
  expect([poll.closed, pollCountdown(poll.seconds_left)]).toEqual([closed, words]);
});

test('a phone whose clock is a day ahead sees the same polls open, and starts them for as long', () => {
  // Puts the server a day behind this clock, which is how it looks from a phone that runs a day
  // ahead.
  hearServerTime(new Date(Date.now() - 86_400_000).toISOString());
  const started = validatePoll({ ...good, duration_minutes: 60 });
  const closes_at = started.ok ? started.poll.closes_at : '';
  // An hour after the server's now is 23 hours before this clock's now; the five seconds allow for
  // the time the test takes.
  expect(Math.abs(Date.parse(closes_at) + 23 * 3_600_000 - Date.now())).toBeLessThan(5000);
  // No time is passed, so the default clock is tested: by the phone's own, this poll ended 23
  // hours ago.
  expect(shapePoll({ options: good.options, closes_at }, [], null).closed).toBe(false);
  // The time heard outlives the test, so it is set back to the present.
  hearServerTime(new Date().toISOString());
});
