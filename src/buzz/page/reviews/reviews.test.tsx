/*
 * Renders the star input, the reviews panel and the review sheet, and drives them by touch,
 * gesture and accessibility action. ReviewsApi is replaced by spies, so a test decides when a
 * request succeeds or fails and then looks at the screen, the callbacks and the newest toast. The
 * toast store is read directly, since no toast is rendered here.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ReactNode, useState } from 'react';
import { GestureHandlerRootView, State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { OverlayPortalHost } from '@/ui/layers/overlay';
import { useToasts } from '@/ui/layers/toastStore';
import { BuzzReviewsPanel } from './BuzzReviewsPanel';
import { ReviewSheet } from './ReviewSheet';
import { ReviewsApi, toReview } from './ReviewsApi';
import { StarRatingInput } from './StarRatingInput';

/**
 * Goes through toReview, so the components get a record of the same shape as one read from the
 * server; `more` overrides the raw fields before that.
 */
const review = (more: object = {}) => toReview({ id: 'r', rating: 4, text: 'The umbrella did it', user: { username: 'kabir' }, ...more })!;
const summary = { count: 1, avg: 4, dist: [0, 0, 0, 1, 0] as [number, number, number, number, number] };
const show = (children: ReactNode) =>
  render(
    <GestureHandlerRootView>
      {children}
      <OverlayPortalHost />
    </GestureHandlerRootView>,
  );
/**
 * The list grows at its end, so the last entry is the newest toast.
 */
const said = () => useToasts.getState().list.at(-1)?.text;

test('a slide across the stars reports each star once', async () => {
  const rated: number[] = [];
  // Holds the value as a parent would: the input is controlled, and a star that is reported has to
  // come back as `value` before the next move is compared with it.
  function Input() {
    const [value, setValue] = useState(0);
    const rate = (star: number) => {
      rated.push(star);
      setValue(star);
    };
    return <StarRatingInput value={value} onChange={rate} words={['Nope']} />;
  }
  await show(<Input />);
  // By ratingAt, a row 220 wide turns 50, 60, 100, 170, 171 and 130 into stars 2, 2, 3, 4, 4 and
  // 3. Repeats are not reported, which leaves 2, 3, 4, 3.
  const moves = [60, 100, 170, 171, 130].map((x) => ({ x }));
  await act(() => fireGestureHandler(getByGestureTestId('stars'), [{ state: State.BEGAN, x: 50 }, { state: State.ACTIVE, x: 50 }, ...moves, { state: State.END, x: 130 }]));
  expect(rated).toEqual([2, 3, 4, 3]);
  // `words` has an entry for one star only, so three stars fall back to the shared word.
  expect(screen.getByText('3/5 · Good')).toBeTruthy();
  // Three steps down from 3 report 2 and 1; the third finds the lowest rating and reports nothing.
  for (const actionName of ['decrement', 'decrement', 'decrement']) await fireEvent(screen.getByLabelText('Star rating'), 'accessibilityAction', { nativeEvent: { actionName } });
  expect(rated.slice(4)).toEqual([2, 1]);
});

test('a vote that fails is taken back, a spoiler shows when asked for', async () => {
  // The count is 0 although the user's own vote is on. Taking the vote back would give -1, which
  // is held at 0, so the button keeps its name and just its selected state changes.
  jest.spyOn(ReviewsApi, 'list').mockResolvedValue({ summary, mine: null, items: [review({ spoiler: true, helpful: 0, my_votes: { helpful: true } })], next: null, pending: false });
  // Keeps the request open until the test rejects it, so the state shown in the meantime can be
  // checked first.
  let refuse: (why: Error) => void = () => {};
  jest.spyOn(ReviewsApi, 'vote').mockImplementation(() => new Promise((_, reject) => (refuse = reject)));
  await show(<BuzzReviewsPanel slug="rain" style="cinema" onWrite={() => {}} onChanged={() => {}} />);
  const helpful = (selected: boolean) => screen.getByRole('button', { name: 'Helpful, 0', selected });
  await fireEvent.press(helpful(true));
  expect(helpful(false)).toBeTruthy();
  await act(async () => refuse(new Error('Too many votes')));
  expect([helpful(true), said()]).toEqual([expect.anything(), 'Too many votes']);

  expect(screen.queryByText('The umbrella did it')).toBeNull();
  await fireEvent.press(screen.getByLabelText('Contains spoilers. Tap to show'));
  expect(screen.getByText('The umbrella did it')).toBeTruthy();
});

test('an order that can not be loaded leaves the way back to the other one', async () => {
  const items = [review(), review({ id: 's', text: 'The rain did' })];
  jest.spyOn(ReviewsApi, 'list').mockImplementation(async (_, sort) => {
    if (sort === 'new') throw new Error('Offline');
    return { summary, mine: null, items, next: null, pending: false };
  });
  await show(<BuzzReviewsPanel slug="umbrella" style="cinema" onWrite={() => {}} onChanged={() => {}} />);
  await fireEvent.press(screen.getByLabelText('Newest'));
  // The getBy queries throw when nothing matches, so an empty object is enough to stand for an
  // element that was found.
  expect([screen.queryByText('The rain did'), screen.getByText('Try again'), screen.getByLabelText('Rate & review')]).toMatchObject([null, {}, {}]);
  await fireEvent.press(screen.getByLabelText('Top'));
  expect(screen.getByText('The rain did')).toBeTruthy();
});

test('a review that can not be saved stays as it was written', async () => {
  // Fails once; the second press gets the answer set further down.
  const save = jest.spyOn(ReviewsApi, 'save').mockRejectedValueOnce(new Error('Offline'));
  const saved = jest.fn();
  await show(<ReviewSheet slug="rain" name="Rain" style="cinema" p={{ accent: '#F5C451' }} initial={review({ tags: ['plot'] })} onClose={() => {}} onSaved={saved} />);
  // 'Plot' is chosen from the start, so three more tags reach the limit of four and 'Pacing' is
  // not taken. The last press then takes 'Plot' off, which leaves the three that are sent.
  for (const tag of ['Acting', 'Music', 'Visuals', 'Pacing', 'Plot']) await fireEvent.press(screen.getByLabelText(tag));
  await fireEvent.changeText(screen.getByLabelText('Your take, no spoilers unless flagged'), ' She opens it indoors ');
  await fireEvent.press(screen.getByLabelText('Post review'));
  expect([said(), saved.mock.calls.length]).toEqual(['Offline', 0]);
  // A held review comes back as null, yet it counts as saved: onSaved is called and the toast
  // tells of the wait.
  save.mockResolvedValueOnce({ review: null, held: true });
  await fireEvent.press(screen.getByLabelText('Post review'));
  // The second press sends what was typed before the failure, trimmed, with the rating of the
  // initial review.
  expect(save).toHaveBeenLastCalledWith('rain', { rating: 4, text: 'She opens it indoors', tags: ['acting', 'music', 'visuals'], spoiler: false });
  expect([said(), saved.mock.calls.length]).toEqual(['Saved. It shows to others once it is checked.', 1]);
});
