import { create } from 'zustand';
import type { ChannelList } from '@/core/records/message';
import { onSignOutReset } from '@/core/session/signOutResets';

interface ChannelUnread {
  /** Unread messages in all groups, and the groups that have some. */
  total: number;
  channels: number;
  /** News about groups that the user hasn't seen. */
  notices: number;
  byId: Readonly<Record<string, number>>;
  /** When it was last filled; 0 for never. */
  at: number;
}

const NOTHING: ChannelUnread = { total: 0, channels: 0, notices: 0, byId: {}, at: 0 };

/** What is unread in the user's groups. Whoever loads their list fills it. */
export const useChannelUnread = create<ChannelUnread>()(() => NOTHING);

export function setChannelUnread({ channels, unreadTotal, unreadChannels, noticeUnread }: ChannelList): void {
  const counts = channels.flatMap(({ id, unread_count }) => (unread_count ? [[id, unread_count] as const] : []));
  useChannelUnread.setState({
    total: unreadTotal ?? counts.reduce((sum, [, count]) => sum + count, 0),
    channels: unreadChannels ?? counts.length,
    notices: noticeUnread,
    byId: Object.fromEntries(counts),
    at: Date.now(),
  });
}

export const resetChannelUnread = (): void => useChannelUnread.setState(NOTHING, true);
onSignOutReset(resetChannelUnread);
