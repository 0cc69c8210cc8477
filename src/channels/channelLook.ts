/*
 * Works out how a group is drawn: its label, emoji, colors and perhaps a picture. The look of the
 * group's type is the base, which the current appearance's channel function receives together with
 * the group.
 */
import type { ChannelType } from '@/core/records/channelKinds';
import type { Channel } from '@/core/records/channel';
import { useAppearance } from './appearance/useAppearance';

type Colors = readonly [string, string];

interface ChannelLook {
  emoji: string;
  label: string;
  colors: Colors;
  /** A picture's address. */
  image?: string;
}

/** How groups of a type look by themselves. */
export const CHANNEL_TYPE: Record<ChannelType, { emoji: string; label: string; colors: Colors }> = {
  chat: { emoji: '💬', label: 'Chat', colors: ['#1CB0F6', '#58CC02'] },
  audio: { emoji: '🎙️', label: 'Voice', colors: ['#FF4B4B', '#FF9600'] },
  video: { emoji: '📹', label: 'Video', colors: ['#CE82FF', '#FF6FB5'] },
  meme: { emoji: '🖼️', label: 'Meme dump', colors: ['#FFC800', '#FF9600'] },
  game: { emoji: '🎮', label: 'Game room', colors: ['#58CC02', '#CE82FF'] },
};

export type Pictured = Pick<Channel, 'id' | 'type' | 'icon' | 'photo_url'>;

export function useChannelLook(c: Pictured): ChannelLook {
  const { channel } = useAppearance();
  // A type outside the table at run time is drawn as a chat.
  const base = CHANNEL_TYPE[c.type] ?? CHANNEL_TYPE.chat;
  // The appearance's result is spread last, so its values win.
  return { label: base.label, ...channel(c, base) };
}
