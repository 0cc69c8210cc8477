/*
 * Drives the send sheet through its host, from opening to the toast, with the network replaced.
 * The fake fetch serves the friends, records every other request in `sent` and replies with
 * `answer`, which a test must set before it presses send. Timers are fake too, so the tests move
 * the clock on to let answers arrive and the sheet leave.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { clearCache } from '@/core/cache/responseCache';
import { storage } from '@/platform/storage';
import { useToasts } from '@/ui/layers/toastStore';
import { onPhone } from '@/ui/onPhone';
import { closePostSend, openPostSend, postSendStore } from './postSend';
import { PostSendHost } from './PostSendHost';
import { postSendLabel, postSentToast } from './postSendText';

const post = (id: string) => ({ id, username: 'asha', content: `The words of ${id}`, thumb: null });
/**
 * Thirteen entries, of which the one without an id has to be dropped. The twelve left are two more
 * than can be picked.
 */
const friends = [
  { id: '1', username: 'Zed' },
  { id: '2', username: 'amit' },
  { username: 'nobody' },
  { id: '3', username: 'old', lastChatAt: '2026-01-01T00:00:00Z' },
  ...Array.from({ length: 9 }, (_, i) => ({ id: `more${i}`, username: `more${i}` })),
];
const skipped = { notFriends: 0, unavailable: 0, limited: 0 };
const boxes = () => screen.getAllByRole('checkbox');
const ticked = () => boxes().filter(({ props }) => props.accessibilityState.checked).length;
const toast = () => useToasts.getState().list.at(-1)?.text;

let sent: [path: string, body: unknown][];
let answer: Response;

beforeEach(() => {
  jest.useFakeTimers();
  sent = [];
  // In seconds, an hour ahead of the faked clock, so that the stored session has not run out.
  const expires_at = Math.floor(Date.now() / 1000) + 3600;
  const session = { access_token: 'a', refresh_token: 'r', token_type: 'bearer', expires_in: 3600, expires_at, user: { id: 'me' } };
  storage.setItem('sb-localhost-auth-token', JSON.stringify(session));
  globalThis.fetch = (async (url: string, { body }: RequestInit) => {
    if (url.endsWith('/send-targets')) return Response.json({ friends });
    sent.push([new URL(url).pathname, JSON.parse(body as string)]);
    return answer;
  }) as typeof fetch;
});
afterEach(async () => {
  // Closes the sheet and empties the cache, so that neither carries over into the next test.
  await act(closePostSend);
  clearCache();
});

async function open(id: string) {
  await act(() => openPostSend(post(id)));
  await act(() => jest.advanceTimersByTimeAsync(20));
}

test('sends to the chosen friends, and stays open with them when that fails', async () => {
  await onPhone(<PostSendHost />);
  await open('a');
  // The friend with a chat comes first, then names without regard to case; by plain character
  // codes Zed would stand before amit.
  expect(boxes().slice(0, 3).map(({ props }) => props.accessibilityLabel)).toEqual(['@old', '@amit', '@more0']);

  await fireEvent.press(screen.getByLabelText('@amit'));
  await fireEvent.press(screen.getByLabelText('@old'));
  // A note of blanks: the bodies compared below have no `note` at all.
  await fireEvent.changeText(screen.getByLabelText('Note'), '   ');
  answer = Response.json({ error: 'Not now.' }, { status: 400 });
  await fireEvent.press(screen.getByLabelText('SEND SEPARATELY TO 2'));
  await act(() => jest.advanceTimersByTimeAsync(20));
  expect(toast()).toBe('Not now.');
  expect(ticked()).toBe(2);

  // A new Response, because the body of one can be read only once.
  answer = Response.json({ sent: 1, skipped: { limited: 1 } });
  await fireEvent.press(screen.getByLabelText('SEND SEPARATELY TO 2'));
  await act(() => jest.advanceTimersByTimeAsync(20));
  // Pressed again while the sheet is leaving. `sent` still ends up with two requests, the refused
  // one and the one that went through.
  await fireEvent.press(screen.getByLabelText('SEND SEPARATELY TO 2'));
  await act(() => jest.advanceTimersByTimeAsync(400));
  expect(toast()).toBe('Sent to 1 friend. Some were held back: hourly limit.');
  expect(sent).toEqual(Array(2).fill(['/v1/posts/a/send', { to: ['2', '3'] }]));
  expect(postSendStore.get()).toBeNull();
});

test('takes ten friends at most, and starts anew for another post', async () => {
  await onPhone(<PostSendHost />);
  await open('a');
  // Twelve presses; the last two find the list full and change nothing.
  for (const box of boxes()) await fireEvent.press(box);
  expect(ticked()).toBe(10);
  await open('b');
  expect(screen.getByText('The words of b')).toBeTruthy();
  expect(ticked()).toBe(0);
});

test('says what became of it', () => {
  expect([0, 1, 4].map(postSendLabel)).toEqual(['PICK FRIENDS', 'SEND', 'SEND SEPARATELY TO 4']);
  expect(postSentToast({ sent: 2, skipped })).toBe('Sent to 2 friends');
  // When several reasons apply, the hourly limit is the one named.
  expect(postSentToast({ sent: 0, skipped: { ...skipped, unavailable: 1, limited: 2 } })).toBe('Nothing sent. Some were held back: hourly limit.');
  expect(postSentToast({ sent: 0, skipped: { ...skipped, notFriends: 1 } })).toBe('Nothing sent. Some could not receive it.');
});
