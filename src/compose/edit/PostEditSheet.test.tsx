/*
 * Renders the edit sheet with mocked callbacks and fake timers, and checks which of onClose and
 * onSave is called, and how often.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { type Post, toPost } from '@/core/records/post';
import { onPhone } from '@/ui/onPhone';
import { useToasts } from '@/ui/layers/toastStore';
import { PostEditSheet } from './PostEditSheet';

const [close, saved] = [jest.fn(), jest.fn()];
const open = (post: Post) => onPhone(<PostEditSheet post={post} onClose={close} onSave={saved} />);
const save = () => fireEvent.press(screen.getByText('Save'));
/**
 * Gives the sheet time to leave; the tests look for the callbacks only after that.
 */
const gone = () => act(() => jest.advanceTimersByTimeAsync(300));
const photo = { type: 'image', url: 'https://x.in/a.webp' };

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});

test('saving without a change just closes', async () => {
  await open(toPost({ id: 'p', content: 'Chai' }));
  await save();
  await gone();
  expect([close.mock.calls.length, saved.mock.calls.length]).toEqual([1, 0]);
});

test('a photo post keeps a photo', async () => {
  await open(toPost({ id: 'p', content: 'Chai', media: [photo, { ...photo, url: 'https://x.in/b.webp' }] }));
  await fireEvent.press(screen.getByLabelText('Remove photo 1'));
  // The same label twice is meant: once the first photo is gone, the second is renumbered to photo
  // 1.
  await fireEvent.press(screen.getByLabelText('Remove photo 1'));
  await save();
  expect(useToasts.getState().list.at(-1)?.text).toBe('Keep at least one photo (or delete the post)');
  expect(screen.getByText('Edit post')).toBeTruthy();
  expect(saved).not.toHaveBeenCalled();
});

test('a second press while the sheet leaves does nothing', async () => {
  await open(toPost({ id: 'p', content: 'Frist' }));
  await fireEvent.changeText(screen.getByLabelText('Post text'), 'First');
  await save();
  await save();
  await gone();
  // No photo was removed, so keep stays undefined, and untouched tags leave out entities and tags.
  expect(saved.mock.calls).toEqual([[{ text: 'First', keep: undefined, noCard: false }]]);
  // A save ends in onSave alone, without onClose.
  expect(close).not.toHaveBeenCalled();
});
