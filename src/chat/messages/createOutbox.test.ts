/*
 * Drives the outbox against a server that answers when the test says so, which makes the order of
 * sending visible. The tests cover turns within a chat, messages held up by the line, deletion at
 * awkward moments, restarts from storage and uploads before sending. They share one storage key
 * and the global line state, so both are reset after each test. Real timers let pending promises
 * run, except where a test counts the timers left over.
 */
import { toMessage } from '@/core/records/message';
import { ApiError } from '@/core/rest/ApiError';
import { setNetHealth } from '@/core/rest/netHealth';
import { runSignOutResets } from '@/core/session/signOutResets';
import { storage } from '@/platform/storage';
import type { ChatMessage, ChatSendPayload } from './chatMessage';
import { createOutbox } from './createOutbox';
import { pendingMessage } from './messageList';

const mockUpload = jest.fn();
// The outbox imports this module when something needs uploading, by which time the mock is set.
// Jest lifts this call above the imports and lets its factory use outside names that begin with
// "mock".
jest.mock('@/compose/chatMedia', () => ({ uploadKept: mockUpload }));

const ME = { id: 'me', username: 'me' };
const KEY = 'qz.unsent.test';

/** A server that answers each message when it is told to. */
function openServer() {
  // In the order in which the messages reached the server, across all chats, so an index may
  // belong to another chat than the one before it.
  const asked: { text: string; answer: (error?: Error) => Promise<void> }[] = [];
  const send = (_: string, { content }: ChatSendPayload) => {
    const answer = Promise.withResolvers<ReturnType<typeof toMessage>>();
    asked.push({
      text: content!,
      answer: async (error) => {
        if (error) answer.reject(error);
        else answer.resolve(toMessage({ id: `stored ${content}`, content }));
        // Waits for a timer so that the outbox can settle this message and send the next. Without
        // it the next entry of the list might not exist yet.
        await new Promise((resolve) => setTimeout(resolve, 0));
      },
    });
    return answer.promise;
  };
  return { asked, send, texts: () => asked.map(({ text }) => text) };
}

/**
 * A message passes through several promises before it is sent, even when no other is waiting.
 */
const soon = () => new Promise((resolve) => setTimeout(resolve, 0));
const say = (content: string): ChatMessage => pendingMessage(content, ME);
/**
 * Status 0 stands for a lost line here: it holds a message up, where a 403 refuses it.
 */
const noLine = new ApiError(0, 'offline');

// The outboxes are emptied before the line is set back to ok, so nothing held up goes out between
// tests. That reset clears what they hold in memory, so the stored copy is removed separately.
afterEach(() => {
  jest.useRealTimers();
  runSignOutResets();
  storage.removeItem(KEY);
  setNetHealth('ok');
});

test('messages of a chat go out in the order in which they were written, and one that fails holds up none', async () => {
  const { asked, send, texts } = openServer();
  const outbox = createOutbox(KEY, send);
  const sent = ['one', 'two', 'three'].map((text) => outbox.deliver('asha', say(text)));
  void outbox.deliver('dev', say('elsewhere'));
  await soon();
  // Each chat has its own turns: "two" waits for "one", while the other chat goes ahead.
  expect(texts()).toEqual(['one', 'elsewhere']);
  await asked[0]!.answer();
  await asked[2]!.answer(new ApiError(403, 'Not friends'));
  await asked[3]!.answer();
  expect(await Promise.all(sent)).toEqual([true, false, true]);
  // A refused message stays in the list as failed, and "three" has gone out past it.
  expect(outbox.unsentTo('asha').map(({ content, delivery }) => [content, delivery])).toEqual([['two', 'failed']]);
});

test('what the line held up goes out by itself once it is back, also when the app was closed; what was refused or dropped does not', async () => {
  const before = openServer();
  const first = createOutbox(KEY, before.send);
  const messages = ['refused', 'dropped', 'held up'].map(say);
  for (const message of messages) void first.deliver('asha', message);
  setNetHealth('offline');
  await soon();
  await before.asked[0]!.answer(new ApiError(403, 'No'));
  // Now "dropped" is held up, so "held up" behind it fails without reaching the server. That is
  // why the server has seen two messages until the line is back.
  await before.asked[1]!.answer(noLine);
  first.dropUnsent('asha', messages[1]!.id);
  setNetHealth('ok');
  await soon();
  expect(before.texts().slice(2)).toEqual(['held up']);

  // "held up" is still unanswered and therefore still stored, as if the app had been closed while
  // sending it.
  setNetHealth('offline');
  const after = openServer();
  const second = createOutbox(KEY, after.send);
  expect(second.unsentTo('asha').map(({ content }) => content).toSorted()).toEqual(['held up', 'refused']);
  setNetHealth('ok');
  await soon();
  await after.asked[0]!.answer();
  // Looks for the one text rather than a full list, because an outbox counts each message it reads
  // from storage as held up, the refused one included.
  expect(after.texts()).toContain('held up');
});

test('no message overtakes one that the line holds up, and one that is tapped goes out once, behind the others', async () => {
  const { asked, send, texts } = openServer();
  const outbox = createOutbox(KEY, send);
  const first = say('one');
  void outbox.deliver('asha', first);
  const second = outbox.deliver('asha', say('two'));
  void outbox.deliver('dev', say('elsewhere'));
  await soon();
  await asked[0]!.answer(noLine);
  // A new message first gives the held up ones another turn, so "one" is tried again and "three"
  // stays behind it.
  void outbox.deliver('asha', say('three'));
  await soon();
  await asked[2]!.answer(noLine);
  // "two" was given up without being sent, so it is missing from the server's list although its
  // promise has settled.
  expect([await second, texts()]).toEqual([false, ['one', 'elsewhere', 'one']]);
  // Tapping "one" moves it to the end. It is marked as queued before the others get their turn, so
  // it isn't sent along with them as well.
  const again = outbox.deliver('asha', first);
  await soon();
  await asked[3]!.answer();
  await asked[4]!.answer();
  await asked[5]!.answer();
  expect([await again, texts().slice(3)]).toEqual([true, ['two', 'three', 'one']]);
});

test.each(['on its way', 'held up'])('a message deleted while it is %s leaves nothing to try again', async (state) => {
  jest.useFakeTimers();
  const message = say('one');
  let answer: (error: Error) => void = () => {};
  const outbox = createOutbox(KEY, () => new Promise((_, reject) => (answer = reject)));
  const sent = outbox.deliver('asha', message);
  // Lets the promises run up to the send, so that the answer below belongs to a request under way.
  await jest.advanceTimersByTimeAsync(0);
  if (state === 'on its way') outbox.dropUnsent('asha', message.id);
  answer(noLine);
  expect(await sent).toBe(false);
  if (state === 'held up') outbox.dropUnsent('asha', message.id);
  // A timer left here would be a retry for a message that no longer exists.
  expect(jest.getTimerCount()).toBe(0);
});

test('a message that the server stumbles over lets the next one pass', async () => {
  const { asked, send, texts } = openServer();
  const outbox = createOutbox(KEY, send);
  void outbox.deliver('asha', say('one'));
  const next = outbox.deliver('asha', say('two'));
  await soon();
  // A 500 doesn't make later messages wait, unlike a lost line.
  await asked[0]!.answer(new ApiError(500, 'hiccup'));
  await asked[1]!.answer();
  expect([await next, texts()]).toEqual([true, ['one', 'two']]);
});

test('what was never uploaded is, before it goes out', async () => {
  const note = { mediaType: 'audio', meta: { durationMs: 2000 } } as const;
  const sent = jest.fn<Promise<ReturnType<typeof toMessage>>, [string, ChatSendPayload]>(async () => toMessage({ id: '1' }));
  const outbox = createOutbox(KEY, sent);
  // The first upload fails for want of a line and the second succeeds. The same message is
  // delivered both times, with its file still on the phone.
  mockUpload.mockRejectedValueOnce(noLine).mockResolvedValueOnce({ ...note, mediaUrl: 'https://x/1' });
  const message = pendingMessage({ ...note, mediaUrl: 'file:///note.m4a', content: '↪ @asha: "Haan?"' }, ME);
  expect(await outbox.deliver('asha', message)).toBe(false);
  // Without an upload nothing is sent, and the message stays to be tried again.
  expect([outbox.unsentTo('asha').length, sent.mock.calls.length]).toEqual([1, 0]);
  expect(await outbox.deliver('asha', message)).toBe(true);
  expect(mockUpload).toHaveBeenLastCalledWith({ ...note, mediaUrl: 'file:///note.m4a' });
  // The uploaded address replaces the local one, while the text, which the upload never saw, is
  // kept.
  expect(sent.mock.calls[0]![1]).toEqual({ ...note, mediaUrl: 'https://x/1', content: '↪ @asha: "Haan?"' });
});

test('a photo that is deleted while it uploads is not sent', async () => {
  const upload = Promise.withResolvers<object>();
  mockUpload.mockReturnValueOnce(upload.promise);
  const send = jest.fn();
  const outbox = createOutbox(KEY, send);
  const message = pendingMessage({ mediaType: 'image', mediaUrl: 'file:///photo.jpg' }, ME);
  const sent = outbox.deliver('asha', message);
  // The upload has to be under way before the message is dropped, or this would test a message
  // deleted before its turn.
  await soon();
  outbox.dropUnsent('asha', message.id);
  upload.resolve({ mediaUrl: 'https://x/1' });
  // After the upload the outbox looks whether the message is still there, and gives up before
  // sending.
  expect([await sent, send.mock.calls]).toEqual([false, []]);
});
