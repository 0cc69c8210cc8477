/*
 * Renders the inbox with a server answer that each test settles by hand, so a live change can be
 * placed exactly before or during a load. The shared store and the response cache are filled
 * before rendering, and the preview text on screen then tells which source won.
 */
import { act, render, screen } from '@testing-library/react-native';
import { clearCache, putCache } from '@/core/cache/responseCache';
import type { Conversation } from '@/core/records/conversation';
import { toMessage } from '@/core/records/message';
import { Leaderboard } from '@/core/play/leaderboard';
import { Api } from '@/core/rest/Api';
import { applyDmEvent, setInbox } from '../inbox/inboxStore';
import { Messages } from './Messages';

/**
 * The preview doubles as the id of the last message, so different words mean a different message
 * from the same peer.
 */
const saying = (preview: string): Conversation[] => [
  {
    peer: { id: 'asha', username: 'asha', avatarUrl: null, verified: false },
    last: { id: preview, preview, kind: 'text', mine: false, at: '2026-01-01' },
    unread: 1,
    lastReadAt: null,
    since: null,
  },
];

test('what came live is not replaced by the stored copy of the inbox, but by what the server says', async () => {
  const answer = Promise.withResolvers<{ conversations: Conversation[] }>();
  jest.spyOn(Api, 'dmInbox').mockReturnValue(answer.promise);
  jest.spyOn(Leaderboard, 'sent').mockResolvedValue([]);
  // Three sources with three words: “old” is cached, “live” is in the store and “new” is still on
  // its way. The store must win over the cache, and the server over both.
  putCache('dm:inbox', { conversations: saying('old') });
  setInbox(saying('live'));
  await render(<Messages />);
  expect(screen.getByText('live', { includeHiddenElements: true })).toBeTruthy();
  await act(async () => answer.resolve({ conversations: saying('new') }));
  expect(screen.getByText('new', { includeHiddenElements: true })).toBeTruthy();
});

test('a message that arrives while the inbox loads stays in it', async () => {
  clearCache();
  const answer = Promise.withResolvers<{ conversations: Conversation[] }>();
  // The first request hangs until it is resolved below; later ones answer “fresh” at once, as a
  // server would that has the message by then.
  jest.spyOn(Api, 'dmInbox').mockReturnValueOnce(answer.promise).mockResolvedValue({ conversations: saying('fresh') });
  setInbox(saying('old'));
  await render(<Messages />);
  const message = toMessage({ id: 'm', content: 'fresh', sender_id: 'asha', created_at: '2026-01-02' });
  // Has to come before the answer is resolved: the late “old” list was made without this message
  // and must not push it out.
  await act(async () => void applyDmEvent(message, null, 'me', 'me'));
  await act(async () => answer.resolve({ conversations: saying('old') }));
  expect(screen.getByText('fresh', { includeHiddenElements: true })).toBeTruthy();
});
