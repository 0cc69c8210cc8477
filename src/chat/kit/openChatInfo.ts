/*
 * Gives a haptic tap and opens the settings of a chat: the info tab of a channel, or the settings
 * page of a one-to-one chat. Only the latter takes the name along, and an empty name adds no
 * query.
 */
import type { Href } from 'expo-router';
import type { ChatKind } from '@/core/chat/chatPrivacy';
import { qs, route } from '@/core/rest/route';
import { pushOnce } from '@/nav/pushOnce';
import { haptic } from '@/ui/touch/haptic';

const chatSettings = route`/dm-settings/${'peerId'}`;
const channelInfo = route`/channel-manage/${'channelId'}`;

/** Where the privacy of a chat is set. */
export function openChatInfo(kind: ChatKind, id: string, name?: string): void {
  haptic.tap();
  if (kind === 'channel') pushOnce(`${channelInfo(id)}?tab=info` as Href);
  else pushOnce(`${chatSettings(id)}${name ? `?${qs({ name })}` : ''}` as Href);
}
