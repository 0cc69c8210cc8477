/*
 * Checks how plans are read, dated, described and hosted, mostly with fixed instants passed in as
 * now so that the results don't depend on the day of the run. The plan and form helpers build
 * valid objects, and the tests override just the fields they are about. One test shifts the shared
 * server clock and must put it back.
 */
import { ApiError } from '@/core/rest/ApiError';
import { setSkew } from '@/core/serverClock';
import { DAY_MS } from '@/core/time';
import { newPlanForm, type PlanForm, submissionOf, tagsOf, validateStep, withDay } from './host/planForm';
import { type Plan, toPlan } from './plan';
import { dayHeading, fmtTimeRange, fmtWhen, indiaDay, relDay } from './planDates';
import { mapsUrl, rsvpError } from './Plans';
import { calendarUrl, groupByDay, planPhase, priceLabel, spotsLabel, ticketCode } from './planWords';

/**
 * Reads the text as Indian time, 5 hours 30 minutes ahead of UTC.
 */
const at = (text: string) => Date.parse(`${text}+05:30`);
/**
 * Goes through toPlan, so the other tests work with plans shaped like those from the server. The
 * start is 7 PM in India on Saturday, 4 January.
 */
const plan = (fields: object = {}): Plan => toPlan({ id: 'p', starts_at: '2025-01-04T13:30:00.000Z', ...fields });

test('a plan is read with care', () => {
  // Nearly each field here is wrong in its own way: overbooked, an unknown status, an empty
  // latitude, a buzz that is no record. In friends_going the empty record survives under the
  // fallback name, while the number is dropped.
  expect(plan({ type: 'fest', capacity: 10, booked: 12, cover_url: '/covers/a.webp', status: 'odd', lat: '', buzz: 'x', friends_going: [{}, 4], is_host: 1 })).toMatchObject({
    category: 'fest', spots_left: 0, cover_url: expect.stringMatching(/^http.*\/covers\/a\.webp$/), status: 'approved', lat: null, buzz: null,
    friends_going: [{ username: 'roaster' }], is_host: false,
  }); // prettier-ignore
  expect(plan({ category: 'rave', booked: 4 })).toMatchObject({ category: 'meetup', spots_left: null });
});

test('days and times are those of India', () => {
  // One minute before midnight in India. 19:00 UTC is 00:30 on the next day there, hence Tomorrow,
  // although the UTC date is the same.
  const now = at('2025-01-04T23:59:00');
  expect([relDay('2025-01-04T19:00:00Z', now), dayHeading('2025-01-03T10:00:00Z', now)]).toEqual(['Tomorrow', 'Friday, 3 Jan']);
  // fmtWhen takes no now and uses the running clock, so a date long past is chosen, for which the
  // day is never relative.
  expect(fmtWhen('2020-01-04T19:00:00Z')).toBe('Sun, 5 Jan · 12:30 AM');
  expect(fmtTimeRange('2025-01-04T17:30:00Z', '2025-01-04T19:30:00Z')).toBe('11:00 PM – Sun, 5 Jan, 1:00 AM');
});

test('a plan’s phase follows its time, then its spots', () => {
  const starts = Date.parse('2025-01-04T13:30:00.000Z');
  // No end is given, so the default of three hours applies; the last two instants lie exactly on
  // the end and one millisecond after it.
  const full = plan({ capacity: 2, booked: 2 });
  const phases = [starts - 1, starts, starts + 3 * 3_600_000, starts + 3 * 3_600_000 + 1].map((now) => planPhase(full, now));
  expect(phases).toEqual(['full', 'started', 'started', 'ended']);
  expect(planPhase(plan({ status: 'pending' }))).toBe('pending');
  expect(groupByDay([plan(), plan({ starts_at: '2025-01-05T13:30:00Z' }), plan()])).toHaveLength(3);
});

test('a phone whose clock is two days ahead still knows when a plan begins', () => {
  // The server's time is then two days behind the phone's. A start one day before the phone's now
  // is thus still one day ahead, which is why the plan is open and Tomorrow.
  setSkew(-2 * DAY_MS);
  const starts_at = new Date(Date.now() - DAY_MS).toISOString();
  expect([planPhase(plan({ starts_at })), relDay(starts_at)]).toEqual(['open', 'Tomorrow']);
  // The skew is shared module state and would otherwise carry over into later tests.
  setSkew(0);
});

test('words for prices, spots, tickets and calendars', () => {
  expect([99.5, 0, 2499].map(priceLabel)).toEqual(['₹100', 'FREE', '₹2499']);
  expect([null, 0, 1, 4].map((spots_left) => spotsLabel({ spots_left }))).toEqual(['Open entry', 'Full', '1 spot left', '4 spots left']);
  expect(ticketCode('3f2a9c1e-77b0')).toBe('3F2A9C1E');
  expect(calendarUrl(plan({ title: 'Chai & co', is_online: true, city: 'Pune' }), 'https://q.test/e/p')).toContain(
    'text=Chai%20%26%20co&dates=20250104T133000Z/20250104T163000Z'.replace('/', '%2F'),
  );
  expect(mapsUrl(plan({ lat: 1, lng: 2 }))).toMatch(/query=1%2C2$/);
  // Half an emoji can't be written into a link.
  expect(calendarUrl(plan({ description: `${'x'.repeat(599)}🎉` }))).toContain(`details=${'x'.repeat(599)}&`);
});

// The same status can need different words: 409 means sold out when booking but shows the server's
// message when cancelling, and for 410 that message tells a cancelled plan from one that has
// begun.
test.each([
  [new Error('x'), 'rsvp', "Couldn't reach Quipzy. Check your connection and try again."],
  [new ApiError(409, 'Too late'), 'rsvp', 'Sold out — the last spot just went.'],
  [new ApiError(409, 'Too late'), 'cancel', 'Too late'],
  [new ApiError(410, 'Cancelled by host'), 'rsvp', 'This plan was cancelled.'],
  [new ApiError(410, 'Begun'), 'rsvp', 'This plan has already started.'],
  [new ApiError(503, ''), 'rsvp', "Paid tickets aren't on sale in the app yet."],
] as const)('%s, on %s', (error, kind, text) => expect(rsvpError(error, kind)).toBe(text));

describe('hosting', () => {
  // 6:30 PM is the last moment at which a new form still proposes the same day, as the first test
  // below shows.
  const evening = at('2025-01-04T18:30:00');
  const today = indiaDay(evening);
  const form = (fields: Partial<PlanForm> = {}): PlanForm => ({ ...newPlanForm(' pune ', evening), title: 'Chai', category: 'meetup', description: 'x'.repeat(20), venueName: 'Tapri', ...fields });

  test('the form starts this evening while there is time for it', () => {
    expect([evening, evening + 1].map((now) => newPlanForm(null, now).day)).toEqual([today, today + 1]);
    // Times are minutes after midnight, so 600 is 10 AM. Moving the plan to today at 4 PM puts
    // that in the past, and the time is cleared.
    expect(withDay(form({ day: today + 2, time: 600 }), today, at('2025-01-04T16:00:00'))).toMatchObject({ day: today, time: null });
  });

  // The third column lists the fields with errors, in the order they are reported. 1110 minutes is
  // 6:30 PM, exactly now, and already too late; 'abc ' fails where 'Chai' passes, so the trailing
  // space doesn't count.
  test.each<[number, Partial<PlanForm>, string[]]>([
    [0, { title: 'abc ', category: null, description: '' }, ['title', 'category', 'description']],
    [1, {}, []],
    [1, { time: 1110 }, ['time']],
    [1, { city: '', venueName: 'ab', link: 'http://x.in' }, ['link', 'city', 'venueName']],
    [1, { isOnline: true }, ['link']],
    [2, { capacity: 1, tags: 'a b c d e f g' }, ['capacity', 'tags']],
    [2, { tags: '#chai Chai' }, ['tags']],
    [2, { capacity: 200, tags: '#Board-Games, chai' }, []],
  ])('step %d with %j', (step, fields, wrong) => expect(Object.keys(validateStep(step, form(fields), false, evening))).toEqual(wrong));

  test('what is sent leaves out what doesn’t belong', () => {
    // The start is 7 PM in India, which the form proposed by itself. A duration of 0 sends no end,
    // and the link is left out because the plan isn't online.
    expect(submissionOf(form({ link: 'https://x.in', duration: 0 }), false)).toMatchObject({ startsAt: '2025-01-04T13:30:00.000Z', endsAt: null, link: null, city: 'Pune' });
    expect(submissionOf(form({ isOnline: true, link: 'https://x.in' }), false)).toMatchObject({ city: 'Online', venueName: '', link: 'https://x.in' });
    expect(submissionOf(form({ mode: 'hybrid', link: 'https://x.in' }), true)).toMatchObject({ mode: 'hybrid', link: 'https://x.in' });
    // Tags lose their hash and capitals, and the single letter is dropped.
    expect(tagsOf('#Board-Games, chai x')).toEqual(['board-games', 'chai']);
  });
});
