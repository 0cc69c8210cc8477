/*
 * Opens a group on the screen that fits its type, fetching messages ahead for chats and clearing
 * the unread mark first.
 */
import type { Href } from 'expo-router';
import { prefetchChannel } from '@/core/chat/threadCache';
import type { Channel } from '@/core/records/channel';
import { route } from '@/core/rest/route';
import { hasScreen } from '@/nav/knownScreens';
import { pushOnce } from '@/nav/pushOnce';
import { isVoiceChannel } from '../channelRules';
import { clearChannelUnread } from '../channelUnread';

const chat = route`/channel/${'id'}`;
const voiceRoom = route`/voice/${'id'}`;

/**
 * For the id 'momo' this fills /voice/momo for a voice channel and /channel/momo for any other.
 */
const pathOf = (group: Pick<Channel, 'id' | 'type'>) => (isVoiceChannel(group) ? voiceRoom : chat)(group.id);

export const canOpen = (group: Channel): boolean => hasScreen(pathOf(group));

/** Its messages load while the screen arrives. */
export function openGroup(group: Pick<Channel, 'id' | 'type'>): void {
  // A voice channel opens the voice room, not the chat.
  if (!isVoiceChannel(group)) prefetchChannel(group.id);
  clearChannelUnread(group.id);
  pushOnce(pathOf(group) as Href);
}
