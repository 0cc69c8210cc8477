import { clearCache, peekCache, seed } from '@/core/cache/responseCache';
import { toChannelList } from '@/core/records/channel';
import { Api } from '@/core/rest/Api';
import { runSignOutResets } from '@/core/session/signOutResets';
import { useToasts } from '@/ui/layers/toastStore';
import { noticeTarget, toNotices } from './channelNotices';
import { channelWasRead, clearChannelUnread, noticesWereRead, onChannelNotice, refreshChannelUnread, setChannelUnread, useChannelUnread } from './channelUnread';

const listOf = (counts: Record<string, number | null>, more: object = {}) =>
  toChannelList({ channels: Object.entries(counts).map(([id, unread_count]) => ({ id, unread_count })), ...more });
const unread = () => useChannelUnread.getState();
const request = jest.spyOn(Api, 'channels');

beforeEach(() => {
  jest.useFakeTimers({ now: 1_000_000 });
  clearCache();
  runSignOutResets();
  request.mockReset().mockResolvedValue(listOf({ a: 4 }));
});
afterEach(() => void jest.useRealTimers());

test('counts are filled from the list and fall as groups are opened', () => {
  setChannelUnread(listOf({ a: 3, b: 0, c: null }));
  expect(unread()).toMatchObject({ total: 3, channels: 1, byId: { a: 3 } });
  setChannelUnread(listOf({ a: 4, b: 1 }, { unreadTotal: 3 }));
  clearChannelUnread('a');
  clearChannelUnread('nobody');
  expect(unread()).toMatchObject({ total: 0, channels: 1, byId: { b: 1 } });
});

test('a screen that finds an older list counts nothing again that has been read since', () => {
  seed('channels:all', listOf({ a: 3, b: 1 }, { unreadTotal: 4, unreadChannels: 2, noticeUnread: 2 }));
  setChannelUnread(peekCache('channels:all')!);
  channelWasRead('a');
  noticesWereRead();
  setChannelUnread(peekCache('channels:all')!);
  expect(unread()).toMatchObject({ total: 1, channels: 1, notices: 0, byId: { b: 1 } });
});

test('the list is asked for now and then, once at a time, and never when it has just been loaded', async () => {
  await Promise.all([refreshChannelUnread(), refreshChannelUnread(true)]);
  expect(unread().total).toBe(4);
  jest.advanceTimersByTime(29_000);
  await refreshChannelUnread();
  expect(request).toHaveBeenCalledTimes(1);
  seed('channels:all', listOf({ a: 7 }));
  await refreshChannelUnread(true);
  expect([request.mock.calls.length, unread().total]).toEqual([1, 7]);
});

test('what arrives after sign-out is nobody’s', async () => {
  const loading = refreshChannelUnread();
  clearCache();
  runSignOutResets();
  await loading;
  expect(unread()).toMatchObject({ total: 0, at: 0 });
});

test('news is counted, and the good news shown', () => {
  onChannelNotice({ kind: 'demoted' });
  onChannelNotice({ kind: 'gossip' });
  expect([unread().notices, useToasts.getState().list]).toEqual([1, []]);
  onChannelNotice({ kind: 'request', meta: { channelName: 'adda' } });
  expect(useToasts.getState().list).toEqual([expect.objectContaining({ text: 'Someone wants to join #adda', emoji: '🙋' })]);
});

test.each([
  [{ kind: 'invited', channel_id: '7', meta: { code: 'ABCD2345' } }, '/channel-invite/ABCD2345'],
  [{ kind: 'invited', channel_id: '7' }, '/channel/7'],
  [{ kind: 'declined', channel_id: '7' }, null],
  [{ kind: 'request', channel_id: '7' }, '/channel-manage/7?tab=requests'],
])('%j opens %s', (notice, path) => expect(noticeTarget(toNotices([notice])[0]!)).toBe(path));
