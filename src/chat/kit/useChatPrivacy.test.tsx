/*
 * Mounts the privacy hook in a tiny chat that prints the ids of the messages left, and moves a
 * fake clock to see when they go. Also covered are the report to the server that messages were
 * viewed, screenshot protection, search requests and the badge of time left. Focus stands for the
 * chat being open, so a rerender without it plays the closing.
 */
import { act, cleanup, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { emitExpiry, requestChatSearch, setChatPrivacy } from '@/core/chat/chatPrivacy';
import { hearServerTime } from '@/core/serverClock';
import { isScreenProtected } from '@/media/captureGuard';
import type { ChatMessage } from '../messages/chatMessage';
import type { MessageList } from '../messages/messageList';
import { PrivacyApi } from '../PrivacyApi';
import { DisappearingBadge } from './DisappearingBadge';
import { useChatPrivacy } from './useChatPrivacy';

const PEER = 'asha';
const inMs = (ms: number) => new Date(Date.now() + ms).toISOString();
/**
 * Sent a second ago by the peer and expiring after the given time; `rest` comes last and so can
 * replace any of it.
 */
const message = (id: string, expiresInMs: number, rest: Partial<ChatMessage> = {}) =>
  ({ id, sender_id: PEER, created_at: inMs(-1000), expires_at: inMs(expiresInMs), ...rest }) as ChatMessage;
/**
 * The async form lets promises settle between timers, and `act` applies the state changes they
 * cause before the next check.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const shown = () => screen.getByTestId('ids').props.children as string;

/**
 * The id is in capitals while the tests use 'asha', so the hook has to match ids without regard to
 * case. The messages only seed the state: a rerender does not bring back those that went.
 */
function Chat({ messages, focused, kind = 'dm', onSearch }: { messages: MessageList; focused: boolean; kind?: 'dm' | 'channel'; onSearch?: () => void }) {
  const [msgs, setMsgs] = useState(messages);
  useChatPrivacy({ kind, id: 'ASHA', msgs, setMsgs, focused, onSearch });
  return <Text testID="ids">{msgs.map(({ id }) => id).join(' ')}</Text>;
}

let viewed: jest.SpyInstance;
beforeEach(() => {
  jest.useFakeTimers();
  viewed = jest.spyOn(PrivacyApi, 'dmViewed').mockResolvedValue({ n: 0, upTo: null, expiresAt: null });
});
// Unmounting comes first, while the API is still mocked and the clock still fake; a chat closed
// later could call the real `dmViewed`.
afterEach(async () => {
  await cleanup();
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test('messages go on time; what goes after viewing waits for the chat to close, which the server hears of once', async () => {
  const messages = [message('soon', 100), message('late', 60_000), message('viewed', 100, { disappear_mode: 'view' })];
  const chat = await render(<Chat messages={messages} focused />);
  // 'soon' was due at 100 ms, is still there at 240 and gone by 260: the hook removes a message a
  // little after its time. 'viewed' was due just as early but stays while the chat is open.
  await pass(240);
  expect(shown()).toBe('soon late viewed');
  await pass(20);
  expect(shown()).toBe('late viewed');
  expect(viewed).not.toHaveBeenCalled();

  await chat.rerender(<Chat messages={messages} focused={false} />);
  expect(shown()).toBe('late');
  await chat.unmount();
  // Losing focus has already reported the viewing, so the unmount must not do so again.
  expect(viewed.mock.calls).toEqual([[PEER]]);
});

test('the server says when viewed messages go, and a later time never counts', async () => {
  viewed.mockResolvedValue({ n: 1, upTo: inMs(0), expiresAt: inMs(5000) });
  const messages = [message('viewed', 99_000, { disappear_mode: 'view' }), message('mine', 99_000, { sender_id: 'me', disappear_mode: 'view' })];
  const chat = await render(<Chat messages={messages} focused />);
  await act(() => {
    // Of the two times announced for one's own message the earlier counts: it is gone after 3.1
    // seconds, though 8 seconds was announced last.
    for (const ms of [3000, 8000]) emitExpiry(PEER, { sender: 'me', upTo: inMs(0), expiresAt: inMs(ms) });
  });
  await pass(3100);
  expect(shown()).toBe('viewed');
  await chat.rerender(<Chat messages={messages} focused={false} />);
  // The server's answer set the end of 'viewed' at 5 seconds from the start, long before its own
  // 99, so it goes within this wait.
  await pass(5000);
  expect(shown()).toBe('');
});

test('on a phone whose clock is a day ahead, messages last as long as on any other', async () => {
  const now = Date.now();
  // The server is a day behind the phone. An expiry one hour ago by the phone is therefore 23
  // hours ahead by the server, and that is the time the list and the badge must follow.
  hearServerTime(new Date(now - 86_400_000).toISOString());
  try {
    const messages = [message('fresh', -3_600_000)];
    await render(
      <>
        <Chat messages={messages} focused />
        <DisappearingBadge expiresAt={messages[0]!.expires_at} mode="24h" />
      </>,
    );
    await pass(300);
    expect(shown()).toBe('fresh');
    expect(screen.getByLabelText('Disappears in 23h')).toBeTruthy();
  } finally {
    // The offset is shared by the whole module, so it is set back even when a check fails, or
    // later tests would run a day off.
    hearServerTime(new Date().toISOString());
  }
});

test('a channel has no messages to view, and an open protected chat can be searched but not captured', async () => {
  setChatPrivacy('channel', PEER, { disappear: 'off', screenshotProtect: true });
  const onSearch = jest.fn();
  const messages = [message('viewed', 100, { disappear_mode: 'view' })];
  const chat = await render(<Chat kind="channel" messages={messages} focused onSearch={onSearch} />);
  expect(isScreenProtected()).toBe(true);
  // True means that an open chat took the request.
  expect(requestChatSearch('channel:asha')).toBe(true);
  expect(onSearch).toHaveBeenCalledTimes(1);
  // In a channel the view mode holds nothing back: the message goes at its time although the chat
  // has focus.
  await pass(300);
  expect(shown()).toBe('');
  await act(() => setChatPrivacy('channel', PEER, { disappear: 'off', screenshotProtect: false }));
  expect(isScreenProtected()).toBe(false);
  await chat.unmount();
  expect(viewed).not.toHaveBeenCalled();
});

test('the time left ticks by the half minute, then by the second', async () => {
  // "soon" is no date. If it reached the shared clock as NaN, the minimum of all expiries would be
  // NaN too, and the first badge would not change to seconds.
  await render(
    <>
      <DisappearingBadge expiresAt={inMs(80_000)} mode="24h" />
      <DisappearingBadge expiresAt={inMs(2 * 3_600_000)} mode="view" />
      <DisappearingBadge expiresAt="soon" />
    </>,
  );
  expect(screen.getByLabelText('Disappears after viewing')).toBeTruthy();
  // 51 seconds are left by now, but the first redraw comes at 30 seconds, so the label still says
  // a minute. From that redraw on the clock ticks each second.
  await pass(29_000);
  expect(screen.getByLabelText('Disappears in 1m')).toBeTruthy();
  await pass(1000);
  expect(screen.getByLabelText('Disappears in 50s')).toBeTruthy();
  await pass(1000);
  expect(screen.getByLabelText('Disappears in 49s')).toBeTruthy();
});
