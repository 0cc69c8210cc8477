/*
 * Checks how topics, games and age become weights, and how those order topics, Buzz categories and
 * the play plan. It also covers bringing items forward and when comfort is offered. `signals` and
 * `sections` are shared input, which single tests spread and override.
 */
import { shouldSuggestComfort } from '../comfortOffer';
import { ageBandOf, laneWeights, rankBuzzCats, rankFeedTopics, TOPIC_LANES } from './lanes';
import { DEFAULT_PLAY_PLAN, bringForward, playPlan } from '../shelves/playPlan';
import { TOPIC_SLUGS } from '@/core/posts/roastTopics';

const signals = { consent: true, tags: ['bollywood', 'cricket'], ageBand: null };
const sections = { liveIds: ['ludo', 'cricket', 'nobody-plays'], quickIds: ['cinema-daily', 'beat-drop'] };
const at = (date: string) => Date.parse(`${date}T12:00:00Z`);

// Comparing the sets catches both a topic without a row and a row without a topic.
test('every topic leans somewhere', () => expect(new Set(Object.keys(TOPIC_LANES))).toEqual(TOPIC_SLUGS));

// The day before the 18th birthday still counts as 17. A birth in the future and a text in another
// order give no band.
test.each([
  ['2008-03-15', '2026-03-14', 'under18'],
  ['2008-03-15', '2026-03-15', '18-24'],
  ['1991-01-01', '2026-01-01', '35+'],
  ['2027-01-01', '2026-01-01', null],
  ['15-03-2008', '2026-01-01', null],
])('born on %s, on %s: %s', (birth, now, band) => expect(ageBandOf(birth, at(now))).toBe(band));

test('only the ten latest games count, half as much as favourites', () => {
  // Ten games at 2, halved, make 10 for cinema. `auction` is the eleventh and falls out; counted,
  // it would raise cricket from 3 to 4.
  const recentGames = [...Array.from({ length: 10 }, () => 'cinema-daily'), 'auction'];
  const weights = laneWeights({ ...signals, tags: [], recentGames, favGames: ['cricket'] });
  expect([weights.cinema, weights.cricket]).toEqual([10, 3]);
});

test('topics and Buzz categories follow the weights, "all" in front', () => {
  const weights = laneWeights({ ...signals, tags: ['food'] });
  // `food` scores 3 times 3, the other two score 0 and keep their order.
  expect(rankFeedTopics(['ai', 'food', '90s'], weights)).toEqual(['food', 'ai', '90s']);
  const ids = ['skincare', null, 'cricket', 'food'].map((id) => ({ id }));
  expect(rankBuzzCats(ids, weights).map(({ id }) => id)).toEqual([null, 'food', 'skincare', 'cricket']);
});

test('the play plan follows what somebody likes and has played', () => {
  const recentGames = ['ludo', 'a', 'b', 'c', 'couples-truth', 'couples-dare'];
  // By `laneScore`, `cricket` comes to 9 and `ludo` to 2, while `nobody-plays` and `beat-drop`
  // come to 0 and are not listed.
  expect(playPlan({ ...signals, recentGames }, sections)).toEqual({
    blocks: ['friends', 'quick', 'together', 'party'],
    liveFirst: ['cricket', 'ludo'],
    quickFirst: ['cinema-daily'],
    chip: 'cinema',
    couplesEarly: true,
  });
});

// `couples-truth` has no row in `GAME_LANES`, so this favourite adds no weight. `toBe` asks for
// the very same plan object, not an equal one.
test.each([
  ['without consent', { ...signals, consent: false }],
  ['with nothing known', { ...signals, tags: [], favGames: ['couples-truth'] }],
])('%s everybody gets the same plan', (_, nothing) => expect(playPlan(nothing, sections)).toBe(DEFAULT_PLAY_PLAN));

test('what is brought forward keeps the order asked for', () => {
  const items = ['a', 'b', 'c'].map((id) => ({ id }));
  // An id without an item is skipped, and items not named follow behind.
  expect(bringForward(items, ['c', 'gone', 'a']).map(({ id }) => id)).toEqual(['c', 'a', 'b']);
});

// On 1 June 2026 somebody born on 1 June 1996 is 30, and somebody born a day later is 29. Having
// been asked, or having comfort on, outweighs even a font scale of 2.
test.each([
  [{ fontScale: 1.15 }, true],
  [{ birth: '1996-06-01' }, true],
  [{ birth: '1996-06-02' }, false],
  [{ fontScale: 2, alreadyAsked: true }, false],
  [{ fontScale: 2, comfortOn: true }, false],
])('comfort is offered to %j: %s', (more, offered) => {
  // The defaults alone give no reason for an offer; `more` comes last so that each case can
  // override them.
  const input = { comfortOn: false, alreadyAsked: false, fontScale: 1, birth: null, now: at('2026-06-01'), ...more };
  expect(shouldSuggestComfort(input)).toBe(offered);
});
