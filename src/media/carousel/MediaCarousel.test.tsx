/*
 * Tests the carousel through its gestures and its accessibility label, which names the photo on
 * show. The gesture handler's jest helper fires whole gestures by test id, and each test compares
 * the label or the calls of a mock afterwards. The strip is 360 wide, so drags are large or small
 * against that width. The last test covers the grid component that chooses between video, single
 * photo, grid and carousel.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { GestureHandlerRootView, State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import type { PostMedia } from '@/core/records/post';
import { PostMediaGrid } from '../PostMediaGrid';
import { MediaCarousel, type MediaCarouselProps } from './MediaCarousel';

const photos = (count: number): PostMedia[] =>
  Array.from({ length: count }, (_, i) => ({ type: 'image', url: `https://quipzy.test/${i}`, width: 1080, height: 1350 }));

const carousel = (props: Partial<MediaCarouselProps> = {}) => (
  <GestureHandlerRootView>
    <MediaCarousel
      images={photos(7)}
      box={{ width: 360, height: 450, ratio: 0.8, cropped: false }}
      radius={20}
      onOpen={() => {}}
      {...props}
    />
  </GestureHandlerRootView>
);

/**
 * A whole pan from touch to release. The velocity counts only at the end, so a short quick flick
 * can be told from a short slow drag.
 */
const drag = (translationX: number, velocityX = 0) =>
  act(() =>
    fireGestureHandler(getByGestureTestId('carousel'), [
      { state: State.BEGAN },
      { state: State.ACTIVE, translationX: 0 },
      { translationX },
      { state: State.END, translationX, velocityX },
    ]),
  );
const shown = () => screen.getByRole('adjustable').props.accessibilityLabel as string;

test('a drag turns one page, and the ends hold', async () => {
  await render(carousel());
  // On the first page a drag to the right pulls outwards and must leave the page as it is.
  await drag(200);
  expect(shown()).toBe('Image 1 of 7');
  // Almost two widths of travel still turn a single page.
  await drag(-700);
  expect(shown()).toBe('Image 2 of 7');
  await drag(-50);
  expect(shown()).toBe('Image 2 of 7');
  // Only 20 points of travel, but fast enough to turn the page.
  await drag(-20, -600);
  expect(screen.getByText('3/7')).toBeTruthy();
});

test('a recycled carousel shows its new post from the first photo', async () => {
  const view = await render(carousel({ resetKey: 'a' }));
  await drag(-200);
  await view.rerender(carousel({ resetKey: 'b' }));
  expect(shown()).toBe('Image 1 of 7');
  // Checks the gesture's own copy of the page too: had it stayed on the second photo, this drag
  // would lead to the third.
  await drag(-200);
  expect(shown()).toBe('Image 2 of 7');
});

test('a post that loses its last photos shows the last one left', async () => {
  const view = await render(carousel({ images: photos(7), resetKey: 'a' }));
  // Six turns lead from the first photo to the seventh, index 6. With five photos left that is
  // held to index 4, the fifth.
  for (let turn = 1; turn < 7; turn++) await drag(-200);
  await view.rerender(carousel({ images: photos(5), resetKey: 'a' }));
  expect(shown()).toBe('Image 5 of 5');
  // Turning back must start from the held page: from index 4 to 3, not from 6 to 5.
  await drag(200);
  expect(shown()).toBe('Image 4 of 5');
});

test('a tap opens the photo on show, unless the list was moving; two taps like it', async () => {
  const onOpen = jest.fn();
  const onLike = jest.fn(() => 'laugh' as const);
  await render(carousel({ onOpen, onLike }));
  await drag(-200);
  const tap = (id: string, shift = 0) =>
    act(() =>
      fireGestureHandler(getByGestureTestId(id), [
        { state: State.BEGAN, x: 50, y: 50, absoluteX: 50, absoluteY: 150 },
        { state: State.ACTIVE, x: 50, y: 50 + shift, absoluteX: 50, absoluteY: 150 },
        { state: State.END, x: 50, y: 50 + shift, absoluteX: 50, absoluteY: 150 },
      ]),
    );
  // The finger stays at the same place on the screen while its place on the photo shifts by 5, as
  // when the list scrolls beneath it.
  await tap('photo-open', 5);
  expect(onOpen).not.toHaveBeenCalled();
  await tap('photo-open');
  // One call in all, with index 1, since the drag above turned to the second photo.
  expect(onOpen.mock.calls).toEqual([[1]]);
  await tap('photo-like');
  expect(onLike).toHaveBeenCalledTimes(1);
});

test('a screen reader turns the pages and opens the photo', async () => {
  const onOpen = jest.fn();
  await render(carousel({ images: photos(2), onOpen }));
  const ask = (actionName: string) => fireEvent(screen.getByRole('adjustable'), 'accessibilityAction', { nativeEvent: { actionName } });
  // With two photos, the step back from the first and the second step forward both run past an end
  // and do nothing, so index 1 is opened.
  await ask('decrement');
  await ask('increment');
  await ask('increment');
  await ask('activate');
  expect(onOpen.mock.calls).toEqual([[1]]);
});

test('a post draws its video, or else its photos: one, a grid or a carousel', async () => {
  const post = (media: PostMedia[]) => (
    <GestureHandlerRootView>
      <PostMediaGrid media={media} instanceKey="p:feed" initialWidth={360} />
    </GestureHandlerRootView>
  );
  const view = await render(post(photos(1)));
  expect(shown()).toBe('Image');
  await view.rerender(post(photos(4)));
  expect(screen.getAllByRole('button')).toHaveLength(4);
  await view.rerender(post(photos(5)));
  expect(shown()).toBe('Image 1 of 5');
  // A video anywhere among the media, here in the fourth place, takes over from the photos, and no
  // photo button may remain.
  await view.rerender(post([...photos(3), { type: 'video', url: 'https://quipzy.test/v', durationMs: 9000 }]));
  expect(screen.getByLabelText('Video, 0:09. Double tap to play')).toBeTruthy();
  expect(screen.queryByRole('button', { name: /^Image/ })).toBeNull();
});
