/*
 * Drives useColleges with fake timers and a mocked ZereZaz.colleges, so a test decides when an
 * answer arrives and what it holds. open lets the first question finish; after that the tests
 * compare the slugs on show and the arguments of the calls.
 */
import { act, renderHook } from '@testing-library/react-native';
import { type BuzzCollege, ZereZaz } from '../ZereZaz';
import { useColleges } from './useColleges';

type Answer = Awaited<ReturnType<typeof ZereZaz.colleges>>;

const college = (slug: string): BuzzCollege => ({ slug, name: slug, short_code: '', city: '', dp_url: null, is_live: false, tribe_total: 0 });
const page = (slugs: string[], next: number | null = null): Answer => ({ items: slugs.map(college), next });
const ask = jest.spyOn(ZereZaz, 'colleges');

beforeEach(() => {
  jest.useFakeTimers();
  ask.mockReset();
});
afterEach(() => jest.useRealTimers());

async function open(first: Answer) {
  ask.mockResolvedValueOnce(first);
  const { result } = await renderHook(useColleges);
  await act(() => jest.advanceTimersByTimeAsync(0));
  return { result, shown: () => result.current.items?.map(({ slug }) => slug) };
}

test('three letters are one question, and an answer that comes too late is none', async () => {
  const { result, shown } = await open(page(['a', 'b']));
  let late: (answer: Answer) => void = () => {};
  // The typed question stays open until late is called, while the one for the city is answered at
  // once. Typing took turn 2 and the city turn 3, so cbit arrives when the latest turn is 3 and is
  // dropped.
  ask.mockReturnValueOnce(new Promise((resolve) => (late = resolve))).mockResolvedValueOnce(page(['pune']));
  for (const typed of ['c', 'cb', 'cbi ']) await act(() => result.current.setQuery(typed));
  await act(() => jest.advanceTimersByTimeAsync(250));
  expect(ask.mock.calls.slice(1)).toEqual([['cbi', null, 0]]);
  expect(shown()).toEqual(['a', 'b']);

  await act(() => result.current.pickCity('Pune'));
  expect(shown()).toBeUndefined();
  await act(() => jest.advanceTimersByTimeAsync(250));
  await act(async () => late(page(['cbit'])));
  expect([shown(), ask.mock.lastCall]).toEqual([['pune'], ['cbi', 'Pune', 0]]);
});

test('further pages add what is new, and a failed one changes nothing', async () => {
  const { result, shown } = await open(page(['a', 'b'], 2));
  ask.mockRejectedValueOnce(new Error('No signal')).mockResolvedValueOnce(page(['b', 'c']));
  await act(async () => result.current.more());
  expect([shown(), result.current.error]).toEqual([['a', 'b'], 'No signal']);
  // The second try brings b and c; b is known by its slug, so c alone is added. That page has no
  // next, so the last call of more asks nothing and the count stays at 3.
  await act(async () => result.current.more());
  await act(async () => result.current.more());
  expect([shown(), ask.mock.calls.length]).toEqual([['a', 'b', 'c'], 3]);
});
