/*
 * Checks which pieces of a text RichText turns into links, where they lead, and how emoji are
 * styled. Navigation, clipboard and requests are replaced by mocks, so a press is judged by the
 * path pushed or the text copied.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { router } from 'expo-router';
import type { PostEntity } from '@/core/records/post';
import { Api } from '@/core/rest/Api';
import { setKnownScreens } from '@/nav/knownScreens';
import { copyText } from '@/platform/clipboard';
import { RichText } from './RichText';

jest.mock('@/platform/clipboard', () => ({ copyText: jest.fn().mockResolvedValue(true) }));
// These promises never settle, so a request started by opening a page can't change anything after
// its test has ended.
jest.spyOn(Api, 'feed').mockReturnValue(new Promise(() => {}));
jest.spyOn(Api, 'user').mockReturnValue(new Promise(() => {}));
jest.spyOn(Api, 'userPosts').mockReturnValue(new Promise(() => {}));
const opened = jest.spyOn(router, 'push').mockImplementation();
// Clearing forgets the recorded calls but keeps the mock implementations. The known screens
// outlive a single test, so they are set again for the one that empties them.
beforeEach(() => {
  jest.clearAllMocks();
  setKnownScreens(['buzz/[slug]']);
});

const jawan: PostEntity = { id: 'b', slug: 'jawan-2023', name: 'Jawan', type: 'movie', emoji: null, source: 'pick', thumb: null };

test('mentions, hashtags and Buzz tags lead to their pages', async () => {
  await render(<RichText text="hi @Raj_K. on #GoaTrip, seen @Jawan?" entities={[jawan]} />);
  await fireEvent.press(screen.getByText('@Raj_K'));
  await fireEvent.press(screen.getByText('#GoaTrip'));
  await fireEvent.press(screen.getByLabelText('Jawan, Buzz'));
  expect(opened.mock.calls.flat()).toEqual(['/u/raj_k', '/tag/goatrip', '/buzz/jawan-2023']);
});

test('a Buzz tag leads nowhere while there is no such screen', async () => {
  setKnownScreens([]);
  await render(<RichText text="seen @Jawan?" entities={[jawan]} />);
  expect(screen.queryByRole('link')).toBeNull();
});

test('a long press copies a link', async () => {
  await render(<RichText text="see thetea.in/a" />);
  await fireEvent(screen.getByText('thetea.in/a'), 'longPress');
  expect(copyText).toHaveBeenCalledWith('https://thetea.in/a');
});

test('only what may be linked is', async () => {
  await render(<RichText text="@asha and @ravi" mentions={['Asha']} />);
  expect(screen.getAllByRole('link')).toHaveLength(1);
  await render(<RichText text="@asha at thetea.in/a" interactive={false} />);
  expect(screen.queryByRole('link')).toBeNull();
  await render(<RichText text="@asha at thetea.in/a" tags={false} />);
  expect(screen.getAllByRole('link')).toHaveLength(1);
});

test('only the emoji get the look that they need on their ground', async () => {
  const edge = { textShadowRadius: 2 };
  await render(<RichText text="Good night 🌙😂 yaar 👩🏽‍🚀!" emojiStyle={edge} />);
  expect(screen.getByText('Good night 🌙😂 yaar 👩🏽‍🚀!')).not.toHaveStyle(edge);
  // Neighbouring emoji form one piece, and an emoji built from several joined characters is not
  // torn apart.
  for (const emoji of ['🌙😂', '👩🏽‍🚀']) expect(screen.getByText(emoji)).toHaveStyle(edge);
});
