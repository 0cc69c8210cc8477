import { renderHook } from '@testing-library/react-native';
import { seed } from '@/core/cache/responseCache';
import { toChannelList } from '@/core/records/channel';
import { toMessage } from '@/core/records/message';
import { clearChannelUnread, setChannelUnread } from '../channelUnread';
import { useUnreadJump } from './useUnreadJump';

test('a group opened from the list offers all that is new there, not only what has been loaded', async () => {
  const list = toChannelList({ channels: [{ id: 'g', unread_count: 59 }] });
  seed('channels:all', list);
  setChannelUnread(list);
  clearChannelUnread('g');
  const chat = { msgs: [toMessage({ id: 'm', created_at: '2026-01-02T00:00:00Z' })], more: true, showAround: async () => true };
  const read = { marker: '2026-01-01T00:00:00Z', unread: 40, firstUnreadId: 'm' };
  const { result } = await renderHook(() => useUnreadJump('g', chat, read, () => {}));
  expect(result.current.count).toBe(59);
});
