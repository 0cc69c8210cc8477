import { onOneLine } from '@/core/onOneLine';
import { DISAPPEAR_SHORT } from '@/core/chat/disappearing';
import type { ChatPrivacy } from '@/core/chat/chatPrivacy';
import type { Channel } from '@/core/records/channel';
import { badgeText } from '@/ui/format';
import { joinLabel } from './channelRecords';
import { CHANNEL_TYPE_LABEL } from './channelRules';

export const memberWords = (count: number): string => `${count} member${count === 1 ? '' : 's'}`;

/** The line below a group's name: what was said last, else what the group is about. */
export function channelPreview(c: Channel, me: string | null, fallback = ''): { sender: string | null; text: string } {
  const said = onOneLine(c.last_message ?? '');
  if (said) {
    const isMine = !!me && c.last_sender?.toLowerCase() === me.toLowerCase();
    return { sender: isMine ? 'You' : c.last_sender || null, text: said };
  }
  const about = onOneLine(c.description ?? '');
  return { sender: null, text: about || (c.joined ? 'No messages yet. Say hi 👋' : fallback) };
}

interface ChatState {
  /** The name of whoever types. */
  typing?: string | null;
  memberCount?: number;
  connected: boolean;
  joined: boolean;
  online: number;
}

/** The line below the title of an open group. */
export function channelSubline({ typing, memberCount, connected, joined, online }: ChatState): string {
  if (typing) return `${typing} is typing`;
  const members = memberCount === undefined ? '' : memberWords(memberCount);
  if (!joined) return members ? `${members} · tap for info` : 'tap for group info';
  if (!connected) return members ? `${members} · connecting…` : 'connecting…';
  return [online > 0 && `${online} online`, members].filter(Boolean).join(' · ') || 'tap for group info';
}

interface RowState {
  count: number;
  hot: boolean;
  isNew: boolean;
  live: boolean;
  privacy: ChatPrivacy;
  preview: { sender: string | null; text: string };
}

/** A row of a list of groups, as a screen reader says it. */
export function spokenChannel(c: Channel, { count, hot, isNew, live, privacy, preview }: RowState): string {
  const { disappear, screenshotProtect } = privacy;
  return [
    `#${c.name}`,
    CHANNEL_TYPE_LABEL[c.type],
    c.archived && 'archived',
    c.visibility === 'private' && 'private',
    `${c.member_count} of ${c.member_cap} members`,
    count > 0 ? `${badgeText(count)} unread` : hot && 'new messages',
    isNew && 'new',
    live && 'active now',
    disappear !== 'off' && `messages disappear after ${DISAPPEAR_SHORT[disappear]}`,
    screenshotProtect && 'screenshot protection on',
    preview.sender ? `${preview.sender}: ${preview.text}` : preview.text,
    !c.joined && joinLabel(c).toLowerCase(),
  ]
    .filter(Boolean)
    .join(', ');
}
