/*
 * Checks the saved posts over two pages: mutes don't thin them out, a repeated post shows once,
 * and posts marked as gone disappear.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { toPost } from '@/core/records/post';
import { Api } from '@/core/rest/Api';
import { withMute } from '@/feed/controls/feedControlRules';
import { setGone, useFeedControls } from '@/feed/controls/feedControls';
import { onPhone } from '@/ui/onPhone';
import { Saved } from './Saved';

const [first, second, third] = ['Pehla', 'Doosra', 'Teesra'].map((content, i) => toPost({ id: `p${i}`, user_id: `u${i}`, username: 'meher', content }));

test('everything saved is there once, whoever is muted', async () => {
  // Muted before the page is drawn, so the first post would be missing from the start if mutes
  // applied here.
  useFeedControls.setState((state) => withMute(state, first!));
  const saved = jest.spyOn(Api, 'saved').mockResolvedValueOnce({ posts: [first!, second!], next: 'c1' });
  await onPhone(<Saved />);
  // The second page repeats `second` on purpose, so merely appending it would show "Doosra" twice.
  saved.mockResolvedValueOnce({ posts: [second!, third!], next: null });
  await fireEvent.press(await screen.findByLabelText('Load more saved posts'));
  expect(await screen.findByText('Teesra')).toBeTruthy();
  expect(['Pehla', 'Doosra'].map((words) => screen.getAllByText(words).length)).toEqual([1, 1]);
  // The first load carries no cursor, the next one the `next` of the page before.
  expect(saved.mock.calls).toEqual([[], ['c1']]);
  expect(screen.queryByLabelText('Load more saved posts')).toBeNull();

  await act(async () => [first!, second!, third!].forEach(({ id }) => setGone(id, true)));
  expect(screen.getByText('Nothing saved yet')).toBeTruthy();
});
