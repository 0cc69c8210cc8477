/*
 * Sends a page through the composer's parameters and back, and feeds the readers odd values to see
 * which are refused and which are mended.
 */
import { settings } from '@/platform/settings';
import { hotTakeParams, paramAnonAllowed, paramEntity, paramKind, teaBody } from './hotTake';

const mess = {
  id: '3c05b1be-17b2-4709-a81d-ba5f59f1f835',
  slug: 'hostel-mess',
  name: 'Hostel Mess',
  type: 'college' as const,
  emoji: '🍛',
  dp_url: null,
};

test('a page travels to the composer and back', () => {
  const params = hotTakeParams(mess, { kind: 'roast', campus: true });
  expect([paramEntity(params), paramKind(params), paramAnonAllowed(params, true)]).toEqual([mess, 'roast', true]);
  // Without `campus` no `anon` parameter is written, so the answer is no even where anonymity is
  // allowed.
  expect(paramAnonAllowed(hotTakeParams(mess), true)).toBe(false);
  expect(paramAnonAllowed(params, false)).toBe(false);
});

// Each row spoils an otherwise valid set of parameters. Null means the whole page is refused; an
// object lists just the fields that matter, as `toMatchObject` ignores the rest.
test.each([
  [{ buzzId: '../me' }, null],
  [{ buzzSlug: 'Hostel Mess' }, null],
  [{ buzzName: ' x ' }, null],
  [{ buzzName: ['x'.repeat(70), 'y'] }, { name: 'x'.repeat(60) }],
  [{ buzzDp: `${settings.apiUrl}/media/1` }, { dp_url: `${settings.apiUrl}/media/1` }],
  [{ buzzType: 'planet', buzzDp: 'http://x/1' }, { type: 'other', dp_url: null }],
])('with %j the page reads %j', (changes, read) => {
  const entity = paramEntity({ ...hotTakeParams(mess), ...changes });
  if (read) expect(entity).toMatchObject(read);
  else expect(entity).toBeNull();
});

// The `text` key must be absent, not empty, and the unknown kind 'poll' becomes 'text'.
test('blank words are left out of a take', () => {
  const media = [{ type: 'image' as const, url: 'x' }];
  expect(teaBody({ text: ' ', kind: 'poll', media })).toEqual({ type: 'text', media });
});
