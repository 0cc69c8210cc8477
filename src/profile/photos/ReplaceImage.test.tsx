/*
 * Follows which addresses ReplaceImage has mounted while the address changes, is taken back and
 * changes again.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ReplaceImage } from './ReplaceImage';

// A plain View keeps the props, so the test can read `source` and fire `load` by hand.
jest.mock('@/platform/image', () => {
  const { View } = require('react-native');
  return { Image: (props: object) => <View testID="picture" {...props} /> };
});
jest.useFakeTimers();

const shown = () => screen.getAllByTestId('picture').map(({ props }) => props.source);
/**
 * The 400 ms outlast the fade of 240 ms, so the slots have settled afterwards.
 */
const loaded = async (uri: string) => {
  await fireEvent(screen.getAllByTestId('picture').find(({ props }) => props.source === uri)!, 'load');
  await act(() => jest.advanceTimersByTimeAsync(400));
};
const [old, next, third] = ['https://q.test/old', 'https://q.test/next', 'https://q.test/third'];

test('the old picture stays until the new one has loaded, and for good when the change is taken back', async () => {
  await render(<ReplaceImage uri={old} />);
  await loaded(old);
  await screen.rerender(<ReplaceImage uri={next} />);
  expect(shown()).toEqual([old, next]);

  // Taken back before it has loaded: the late picture changes nothing.
  await screen.rerender(<ReplaceImage uri={old} />);
  await loaded(next);
  expect(shown()[0]).toBe(old);

  // No load event is needed this time: the slot still holds `next` and has it recorded as loaded,
  // so it fades in at once.
  await screen.rerender(<ReplaceImage uri={next} />);
  await act(() => jest.advanceTimersByTimeAsync(400));
  await screen.rerender(<ReplaceImage uri={third} />);
  // Only the picture out of sight makes room.
  expect(shown()).toEqual([third, next]);
  await loaded(third);
  expect(shown()).toEqual([third]);
});
