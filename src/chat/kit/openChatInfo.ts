import { type Href, router } from 'expo-router';
import type { ChatKind } from '@/core/chat/chatPrivacy';
import { qs, route } from '@/core/rest/route';
import { haptic } from '@/ui/touch/haptic';

const chatSettings = route`/dm-settings/${'peerId'}`;
const channelInfo = route`/channel-manage/${'channelId'}`;

/** Where the privacy of a chat is set. */
export function openChatInfo(kind: ChatKind, id: string, name?: string): void {
  haptic.tap();
  if (kind === 'channel') router.push(`${channelInfo(id)}?tab=info` as Href);
  else router.push(`${chatSettings(id)}${name ? `?${qs({ name })}` : ''}` as Href);
}
