import { useEffect, useEffectEvent } from 'react';
import { create } from 'zustand';
import { expireFresh, fetchCached, invalidate, isFreshCache, patchCached, peekCache, seed } from '@/core/cache/responseCache';
import type { ChannelList } from '@/core/records/channel';
import { keyedListeners } from '@/core/keyedListeners';
import { Api } from '@/core/rest/Api';
import { BOOT_KEYS } from '@/core/session/bootstrapLoad';
import { sameSession } from '@/core/session/epoch';
import { onSignOutReset } from '@/core/session/signOutResets';
import { onAppState } from '@/platform/appState';
import { toast } from '@/ui/layers/toastStore';
import { type ChannelNotice, type ChannelNoticeKind, noticeText, toNotices } from './channelNotices';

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
const REFRESH_EVERY_MS = 30_000;

/** News that is shown at once; the rest waits on the notices screen. */
const TOAST_EMOJI: Partial<Record<ChannelNoticeKind, string>> = {
  approved: '🎉',
  added: '🎉',
  owner: '🎉',
  promoted: '🎉',
  request: '🙋',
};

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

let loading: object | null = null;

/** Asks for the list now and then; forced, whatever the time. A list that has just been loaded serves as well. */
export async function refreshChannelUnread(force = false): Promise<void> {
  if (loading || (!force && Date.now() - useChannelUnread.getState().at < REFRESH_EVERY_MS)) return;
  const known = isFreshCache(BOOT_KEYS.channels) ? peekCache<ChannelList>(BOOT_KEYS.channels) : undefined;
  if (known) return setChannelUnread(known);
  const [load, stillSigned] = [{}, sameSession()];
  loading = load;
  try {
    const fresh = await fetchCached(BOOT_KEYS.channels, Api.channels);
    if (!stillSigned()) return;
    seed(BOOT_KEYS.channels, fresh);
    setChannelUnread(fresh);
  } catch {
    // The counts stay as they are until the next refresh.
  } finally {
    if (loading === load) loading = null;
  }
}

/** The user has opened the group, or read it. */
export function clearChannelUnread(channelId: string): void {
  const { byId, total, channels } = useChannelUnread.getState();
  const { [channelId]: count, ...others } = byId;
  if (!count) return;
  useChannelUnread.setState({
    byId: others,
    total: Math.max(0, total - count),
    channels: Math.max(0, channels - 1),
  });
}

/** Screens that open later find the list as the user left it, not as it was loaded. */
const amendList = (change: (list: ChannelList) => ChannelList) => patchCached([BOOT_KEYS.channels], change);
const less = (known: number | null, count: number) => known && Math.max(0, known - count);

export function channelWasRead(channelId: string): void {
  clearChannelUnread(channelId);
  const count = peekCache<ChannelList>(BOOT_KEYS.channels)?.channels.find(({ id }) => id === channelId)?.unread_count;
  // A list that is on its way may still count what a notice led to.
  if (!count) return expireFresh(BOOT_KEYS.channels);
  amendList((list) => {
    const channels = list.channels.map((channel) => (channel.id === channelId ? { ...channel, unread_count: 0 } : channel));
    return { ...list, channels, unreadTotal: less(list.unreadTotal, count), unreadChannels: less(list.unreadChannels, 1) };
  });
}

export function noticesWereRead(): void {
  useChannelUnread.setState({ notices: 0 });
  amendList((list) => (list.noticeUnread ? { ...list, noticeUnread: 0 } : list));
}

export function resetChannelUnread(): void {
  loading = null;
  useChannelUnread.setState(NOTHING, true);
}
onSignOutReset(resetChannelUnread);

/** Mounted once, with the tab bar. */
export function useChannelUnreadSync(): void {
  useEffect(() => {
    void refreshChannelUnread();
    return onAppState((state) => {
      if (state === 'active') void refreshChannelUnread();
    });
  }, []);
}

const news = keyedListeners<ChannelNotice>();

/** For the screens of one group, once it is known: they change while somebody looks. */
export function useNewsOf(channelId: string | undefined, hear: (notice: ChannelNotice) => unknown): void {
  const listener = useEffectEvent(hear);
  useEffect(() => (channelId ? news.subscribe(channelId, (notice) => void listener(notice)) : undefined), [channelId]);
}

/** News about a group that arrives on the inbox's connection. */
export function onChannelNotice(raw: unknown): void {
  const [notice] = toNotices([raw]);
  if (!notice) return;
  useChannelUnread.setState(({ notices }) => ({ notices: notices + 1 }));
  invalidate('channels:');
  if (notice.channel_id) news.emit(notice.channel_id, notice);
  const emoji = TOAST_EMOJI[notice.kind];
  if (emoji) toast.info(noticeText(notice), emoji);
}
