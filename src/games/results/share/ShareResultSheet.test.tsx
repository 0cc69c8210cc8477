/*
 * Drives the share sheet by its labels, with the capture, file, share, sending and network modules
 * replaced by mocks. The mocks share one `mockPhone` record: a test sets the file sizes it wants
 * before a tap, then reads back how many captures were made and which texts were shared. Timers
 * are fake, so delays pass only when a test advances them.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { MIN_SHOT_BYTES } from '@/media/cardShots/cardShot';
import { useToasts } from '@/ui/layers/toastStore';
import { onPhone } from '@/ui/onPhone';
import { captionText } from '../captionText';
import { ShareResultSheet } from './ShareResultSheet';

/**
 * The `mock` prefix is needed: Jest hoists the `jest.mock` calls above the imports and lets their
 * factories refer only to outer names that begin so.
 */
const mockPhone = { sizes: [] as number[], captured: 0, texts: [] as string[] };
jest.mock('@/platform/viewCapture', () => ({
  captureView: async (_view: unknown, width: number, height: number) => (mockPhone.captured++, { uri: 'file://card.png', width, height }),
}));
jest.mock('@/platform/files', () => ({
  // Sizes are used up in order, but the last one stays and answers every later call, so `[0]`
  // means blank for good.
  fileSize: async () => (mockPhone.sizes.length > 1 ? mockPhone.sizes.shift() : mockPhone.sizes[0]),
  deleteFile: async () => {},
}));
jest.mock('@/platform/share', () => ({ canShareFiles: async () => false, shareText: async (text: string) => void mockPhone.texts.push(text) }));
const mockPosts = jest.fn(async () => {});
/**
 * Reaches one fewer than asked, so the number picked and the number reached differ.
 */
const mockSend = jest.fn(async (ids: readonly string[]) => ids.length - 1);
jest.mock('@/media/cardShots/sendShot', () => ({
  postToFeed: () => mockPosts(),
  uploadForChat: async () => ({ content: '' }),
  sendToFriends: (ids: readonly string[]) => mockSend(ids),
}));
const mockFriend = (id: string) => ({ id, username: id, avatar_url: null, status: 'accepted', outgoing: false });
jest.mock('@/core/rest/Api', () => ({
  ...jest.requireActual('@/core/rest/Api'),
  Api: {
    communities: async () => ({ communities: [{ id: 'home', name: 'Quipzy India ', joined: true }] }),
    friends: async () => ({ friends: ['ravi_99', 'meera', 'kabir'].map(mockFriend) }),
    // `loadFriends` turns this failure into an empty list of conversations, so friends must still
    // load.
    dmInbox: async () => {
      throw new Error('down');
    },
  },
}));

const result = { gameId: 'ludo', score: 3 };
const LINK = 'https://quipzy.example/join/challenge/ludo';
const press = (label: string) => fireEvent.press(screen.getByLabelText(label));
const wait = (ms = 10_000) => act(() => jest.advanceTimersByTimeAsync(ms));
const show = (initialPane?: 'friends') => onPhone(<ShareResultSheet visible result={result} link={LINK} initialPane={initialPane} onClose={() => {}} />);

beforeEach(() => {
  jest.useFakeTimers();
  // One byte over the minimum is the smallest size that passes, since the check is a strict `>`.
  // Assigning into the same object keeps the mocks' reference to it valid.
  Object.assign(mockPhone, { sizes: [MIN_SHOT_BYTES + 1], captured: 0, texts: [] });
  mockPosts.mockClear();
  mockSend.mockClear();
});
afterEach(() => jest.useRealTimers());

test('two quick taps post once', async () => {
  await show();
  await press('Post to the feed');
  await press('Post to the feed');
  await wait(6000);
  expect(mockPosts).toHaveBeenCalledTimes(1);
  expect(useToasts.getState().list.at(-1)?.text).toBe('Posted to feed');
});

test('a blank card is drawn again, then taken from the one on show, then told in words', async () => {
  await show();
  // Both off-screen tries read 0 and the capture of the preview reads a good size: three captures,
  // one post.
  mockPhone.sizes = [0, 0, MIN_SHOT_BYTES + 1];
  await press('Post to the feed');
  await wait();
  expect([mockPhone.captured, mockPosts.mock.calls.length]).toEqual([3, 1]);
  await screen.unmount();

  await show();
  mockPhone.sizes = [0];
  await press('Post to the feed');
  await wait();
  // Still the one post from the first half, as the mock is cleared only between tests.
  expect(mockPosts).toHaveBeenCalledTimes(1);
  expect(mockPhone.texts).toEqual([captionText(result, LINK)]);
});

test('a card put away while it is drawn goes nowhere', async () => {
  await show();
  await press('More');
  await screen.unmount();
  await wait();
  expect(mockPhone.texts).toEqual([]);
});

test('friends are found by name, and the sheet says how many were reached', async () => {
  await show('friends');
  await wait(100);
  // The space, the @ and the capital must not keep `ravi_99` from being found.
  await fireEvent.changeText(screen.getByLabelText('Search friends'), ' @Ravi');
  expect(screen.queryByLabelText('@meera')).toBeNull();
  await press('@ravi_99');
  // Brings kabir back into the list while ravi_99 stays picked, which makes two.
  await press('Clear search');
  await press('@kabir');
  await press('Send to 2');
  await wait();
  expect(mockSend).toHaveBeenCalledWith(['ravi_99', 'kabir']);
  expect(screen.getByText('Sent to 1 friend 🎉')).toBeTruthy();
});
