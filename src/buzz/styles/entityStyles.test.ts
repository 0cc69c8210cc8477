/*
 * Tests the helpers behind a Buzz page together: its style, chips and colours, the sums over
 * reactions and roasts, and the route params of a hot take. Each test feeds small literal inputs
 * and compares whole results, so it also pins order and fallbacks.
 */
import { buzzSlotSizes } from '../buzzImages';
import { shapeOpinions } from '../buzzReactions';
import { shapeRoasters } from '../buzzThemes';
import { hotTakeParams, paramAnonAllowed, paramEntity, paramKind, teaBody } from '../hotTake';
import { ensureContrast, mixHex, onColor, pickInk } from './buzzColors';
import { cricketRivals } from './cricketTeams';
import { entityStyleFor } from './entityStyles';
import { styleChips } from './styleWords';

// The rows pin precedence: a skincare slug beats the shopping tag, shopping beats food, and tags
// make a sport cricket but not a topic. "constructor" must not find a property that objects
// inherit.
test.each([
  ['brand', 'skincare', ['shopping'], 'skincare'],
  ['brand', 'x', ['shopping', 'food'], 'shopping'],
  ['product', 'x', ['shopping'], 'brand'],
  ['sport', 'x', ['ipl'], 'cricket'],
  ['topic', 'x', ['ipl'], 'generic'],
  ['topic', 'ipl', [], 'cricket'],
  ['constructor', '', [], 'generic'],
])('a %s called "%s" with %j dresses as %4$s', (type, slug, tags, style) => expect(entityStyleFor(type, slug, { tags })).toBe(style));

test('facts in chips, each once', () => {
  const labels = (...args: Parameters<typeof styleChips>) => styleChips(...args).map(({ label }) => label);
  // The code and its family are both "IIT" here, so the second one is dropped.
  expect(labels('college', { college_code: 'IIT', city: 'Delhi' })).toEqual(['IIT', 'Delhi']);
  // 1994 becomes its decade, "music" is a category word and says nothing new, and the repeated
  // "drama" shows once.
  expect(labels('music', { year: 1994, tags: ['drama', 'music', 'drama', 'feel-good'] })).toEqual(['1990s', 'Drama', 'Feel Good']);
  expect(labels('cricket', { league: 'cricket', short_code: 'GG' })).toEqual(['GG']);
  // A slug that looks like a team but isn't in the list has no rivals.
  expect(cricketRivals('ipl-pune')).toEqual([]);
  expect(cricketRivals('wpl-delhi').every(({ league, slug }) => league === 'wpl' && slug !== 'wpl-delhi')).toBe(true);
});

test('colours that can be read', () => {
  // Halfway is 127.5, which rounds up to 128, or 80 in hex. In the second sum t is 0, so only the
  // first colour counts, laid over the given base.
  expect([mixHex('#FFFFFF', '#000000', 0.5), mixHex('rgba(255,255,255,0.10)', '#000', 0, '#0E0B14')]).toEqual(['#808080', '#26232C']);
  expect([onColor('#FFC21A'), ensureContrast('#1f5b06', '#FFFFFF'), pickInk('#FFFFFF', ['#111111'])]).toEqual(['#111111', '#1F5B06', '#000000']);
});

test('what people say, and who says most of it', () => {
  const rows = [{ reaction: 'love', n: 3 }, { reaction: 'love', n: 2 }, { reaction: 'proud', n: 9 }];
  // The total is 3 + 2: the nine "proud" reactions don't count for a brand.
  expect(shapeOpinions(rows, 'brand')).toMatchObject({ total: 5, positive_pct: 100, opinions: expect.arrayContaining([expect.objectContaining({ reaction: 'love', pct: 100 })]) });
  expect(shapeOpinions([], 'brand')).toMatchObject({ total: 0, positive_pct: null });
  const people = [['a', 2], ['b', 0], ['a', 5], ['c', 9]].map(([username, roasts]) => ({ username, roasts }));
  // The user with no roasts is gone, the first "a" stays with 2, and the highest count leads.
  expect(shapeRoasters(people).map(({ username, roasts }) => [username, roasts])).toEqual([['c', 9], ['a', 2]]);
  expect(buzzSlotSizes('movie', 'dp').thumb).toEqual({ width: 256, height: 384 });
});

test('a hot take finds its page again', () => {
  const page = { id: '0b000000-0000-4000-8000-000000000001', slug: 'room-214', name: 'Room 214', type: 'series', emoji: '📺', dp_url: null } as const;
  const picture = { type: 'image', url: 'https://a.in/p' } as const;
  const params = hotTakeParams(page, { kind: 'roast', campus: true });
  expect([paramEntity(params), paramKind(params), paramAnonAllowed(params, true), paramAnonAllowed(hotTakeParams(page), true)]).toEqual([page, 'roast', true, false]);
  // Changing the name alone, or giving a slug with a path in it, is enough to lose the page.
  expect([paramEntity({ ...params, buzzName: 'x' }), paramEntity({ ...params, buzzSlug: '../x' })]).toEqual([null, null]);
  // Text of mere spaces isn't sent along with the picture.
  expect(teaBody({ text: ' ', kind: 'roast', media: [picture] })).toEqual({ type: 'roast', media: [picture] });
});
