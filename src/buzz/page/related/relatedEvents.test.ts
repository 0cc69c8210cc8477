/*
 * Checks how events are merged, cut and matched to a city, and how a start time is worded, with
 * Plans.list mocked.
 */
import type { Plan } from '@/events/plan';
import { Plans } from '@/events/Plans';
import { loadRelatedEvents, startText } from './relatedEvents';

const plans = (...ids: string[]) => ({ events: ids.map((id) => ({ id }) as Plan), cities: [] });

test('events that name the page come first, each once, and a failed request is no event', async () => {
  const list = jest.spyOn(Plans, 'list').mockImplementation(async ({ city, q } = {}) => {
    if (q === 'Rain') throw new Error('offline');
    return city ? plans('b', 'c', 'd', 'e', 'f', 'g') : plans('a', 'b');
  });
  const ids = async (type: string, name: string) =>
    (await loadRelatedEvents({ type, name, slug: 'x', region: 'Pune , Maharashtra' } as Parameters<typeof loadRelatedEvents>[0])).map(({ id }) => id).join('');
  // For the college, "ab" and "bcdefg" merge to seven events and are cut to six. A movie has no
  // city, so only "ab" is left.
  expect([await ids('college', 'SCP'), await ids('movie', 'SCP'), await ids('movie', 'Rain')]).toEqual(['abcdef', 'ab', '']);
  expect(list).toHaveBeenCalledWith({ city: 'Pune' });
});

test('a start is told in Indian time', () => {
  // 14:00 UTC plus 5:30 is 19:30. The \s also accepts a special space before "pm".
  expect([startText('2025-06-14T14:00:00Z'), startText('soon')]).toEqual([expect.stringMatching(/^Sat, 14 Jun · 7:30\spm$/i), '']);
});
