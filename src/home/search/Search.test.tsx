/*
 * Runs the search screen with a mocked `BuzzApi.search` and fake timers, so the tests decide when
 * a search goes out and when its answer lands. `asked` turns the recorded calls into short
 * strings, and most checks compare those with what was typed or opened. `open` starts the screen
 * with or without a query from the route, and `type` changes the text and then lets a second pass.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useLocalSearchParams } from 'expo-router';
import { BuzzApi } from '@/buzz/BuzzApi';
import * as events from '@/buzz/buzzEvents';
import { appSwitcher, onPhone } from '@/ui/onPhone';
import { setKnownScreens } from '@/nav/knownScreens';
import { Search } from './Search';
import type { SearchResult } from './searchRows';

// Jest lifts this above the imports, so the screen gets the mocked route parameters and a
// `router.push` that goes nowhere. The rest of the router stays real.
jest.mock('expo-router', () => ({ ...jest.requireActual('expo-router'), useLocalSearchParams: jest.fn(), router: { push: jest.fn() } }));

type Answer = Omit<SearchResult, 'submit'>;
const nothing: Answer = { q: '', people: [], buzz: [], hashtags: [], posts: [], pending: false };
/**
 * One name fills id, slug and title, so a hit can be followed from its label to the tracked event.
 */
const page = (name: string): Answer['buzz'][number] => ({
  kind: 'buzz',
  id: name,
  slug: name,
  name,
  type: 'food',
  emoji: null,
  verified: false,
  followers: 1500,
  insert: name,
});
const search = jest.spyOn(BuzzApi, 'search');
/**
 * An exclamation mark stands for a submitted search: `cha` was sent while typing, `cha!` on
 * purpose.
 */
const asked = () => search.mock.calls.map(([q, submit]) => (submit ? `${q}!` : q));
const field = () => screen.getByLabelText('Search');
/**
 * One second on the fake clock is enough for the search that follows typing to go out. Without
 * moving the clock, the call would not be there to check.
 */
const type = async (text: string) => {
  await fireEvent.changeText(field(), text);
  await act(() => jest.advanceTimersByTimeAsync(1000));
};
const open = async (q?: string) => {
  jest.mocked(useLocalSearchParams).mockReturnValue(q === undefined ? {} : { q });
  await onPhone(<Search />);
  await act(() => jest.advanceTimersByTimeAsync(0));
};

beforeEach(() => {
  jest.useFakeTimers();
  setKnownScreens(['buzz/[slug]']);
  // The reset also empties the recorded calls; otherwise `asked` would still list the searches of
  // earlier tests.
  search.mockReset().mockResolvedValue(nothing);
});
afterEach(() => jest.useRealTimers());

// One letter from the route sends nothing, and two letters go out as a submitted search at once.
// Of 70 letters, 60 are kept, both in the field and in the request.
test.each([
  ['k', []],
  ['ka', ['ka!']],
  ['k'.repeat(70), [`${'k'.repeat(60)}!`]],
])('opened with %s it searches at once for %j', async (q, sent) => {
  await open(q);
  expect(asked()).toEqual(sent);
  expect(field()).toHaveDisplayValue(q.slice(0, 60));
});

test('typing finds pages and offers posts; a tap on a hit is counted with its place', async () => {
  const track = jest.spyOn(events, 'trackBuzz').mockReturnValue();
  search.mockResolvedValue({ ...nothing, buzz: [page('chai'), page('chaat')], hashtags: [{ tag: 'chai', count: 3 }] });
  await open();
  // The spaces around the word are dropped before it is sent: the call recorded below is `cha`.
  await type(' cha ');
  await fireEvent.press(screen.getByLabelText('chaat, Food'));
  await fireEvent.press(screen.getByLabelText('#chai'));
  // Positions count within each kind. chaat is the second page and gets 1, while the hashtag is
  // first among the tags and gets 0. Both say `submitted: false`, as the answer came from typing.
  expect(track.mock.calls.map(([, about]) => about)).toEqual([
    { slug: 'chaat', props: { source: 'search:buzz', position: 1, submitted: false, entity_id: 'chaat', entity_type: 'food' } },
    { slug: undefined, props: { source: 'search:hashtag', position: 0, submitted: false, entity_id: null, entity_type: null } },
  ]);
  // The offer sends the same words again, this time submitted, and then disappears because posts
  // have been searched.
  await fireEvent.press(screen.getByLabelText('Search posts for cha'));
  expect(asked()).toEqual(['cha', 'cha!']);
  expect(screen.queryByLabelText('Search posts for cha')).toBeNull();
});

test('"Try again" asks again, for a single letter too', async () => {
  search.mockRejectedValue(new Error('No network.'));
  await open('momo');
  expect(screen.getByText('No network.')).toBeTruthy();
  await fireEvent.press(screen.getByText('Try again'));
  await type('m');
  search.mockResolvedValue({ ...nothing, pending: true });
  await fireEvent.press(screen.getByText('Try again'));
  await act(() => jest.advanceTimersByTimeAsync(1000));
  // A retry repeats the failed search in its own manner: `momo` came from the route and stays
  // submitted, `m` was typed and stays unsubmitted. A typed single letter is sent, unlike one that
  // comes with the route.
  expect(asked()).toEqual(['momo!', 'momo!', 'm', 'm']);
  expect(screen.getByText('warming up, back soon')).toBeTruthy();
});

test('clearing the field forgets the answer, also one that is still on its way', async () => {
  await open();
  let answer: (found: Answer) => void;
  // Held open so that the field can be cleared first. The late answer contains a page, so a `BUZZ`
  // heading would show that it had been let in.
  search.mockReturnValue(new Promise((resolve) => (answer = resolve)));
  await type('chai');
  await fireEvent.press(screen.getByLabelText('Clear search'));
  await act(async () => answer({ ...nothing, buzz: [page('chai')] }));
  expect(screen.getByText('TRY ONE OF THESE')).toBeTruthy();
  expect(screen.queryByText('BUZZ')).toBeNull();
});

test('who comes back to a search that found nothing sees what has been posted since', async () => {
  const go = appSwitcher();
  await open('momo');
  expect(screen.getByText('Nothing for “momo” yet')).toBeTruthy();
  // The screen has to ask again on return to see this answer, since the empty one is already
  // showing. Going to the background and back is the only trigger here.
  search.mockResolvedValue({ ...nothing, hashtags: [{ tag: 'momo', count: 1 }] });
  await go('background');
  await go('active');
  expect(screen.getByLabelText('#momo')).toBeTruthy();
});
