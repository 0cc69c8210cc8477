/*
 * Reads the notices about a user and their groups, words them and finds the screen each one opens.
 * toNotices drops entries of unknown kinds, so noticeText and noticeTarget can rely on the fixed
 * list of kinds.
 */
import { list, objectOf, strOrNull, text } from '@/core/records/readers';
import { route } from '@/core/rest/route';

/**
 * Serves both as the run-time check and as the source of the type, so a new kind is added here and
 * then needs a case in noticeText.
 */
const NOTICE_KINDS = [
  'approved',
  'declined',
  'added',
  'invited',
  'removed',
  'blocked',
  'promoted',
  'demoted',
  'owner',
  'request',
] as const;

export type ChannelNoticeKind = (typeof NOTICE_KINDS)[number];

/** What happened between the user and a group. */
export interface ChannelNotice {
  id: string;
  kind: ChannelNoticeKind;
  channel_id: string | null;
  channel_name: string | null;
  channel_icon: string | null;
  /** Who did it. */
  actor: string | null;
  /** An invite code. */
  code: string | null;
  read: boolean;
  created_at: string;
}

const invite = route`/channel-invite/${'code'}`;
const chat = route`/channel/${'id'}`;
const manage = route`/channel-manage/${'id'}`;

/**
 * An unknown kind makes the callback give undefined, which the filter at the end removes. The
 * group's name and the actor come from the row itself first and from its meta second. A notice
 * counts as read once read_at holds something.
 */
export const toNotices = (value: unknown): ChannelNotice[] =>
  list(value, (raw) => {
    const kind = NOTICE_KINDS.find((known) => known === raw.kind);
    const meta = objectOf(raw.meta);
    return (
      kind && {
        id: text(raw.id),
        kind,
        channel_id: strOrNull(raw.channel_id),
        channel_name: strOrNull(raw.channel_name) ?? strOrNull(meta.channelName),
        channel_icon: strOrNull(raw.channel_icon),
        actor: strOrNull(raw.actor_username) ?? strOrNull(meta.username),
        code: strOrNull(meta.code),
        read: !!raw.read_at,
        created_at: text(raw.created_at),
      }
    );
  }).filter((notice) => notice !== undefined);

export function noticeText({ kind, channel_name, actor }: ChannelNotice): string {
  const group = channel_name ? `#${channel_name}` : 'a group';
  const admin = actor ? `@${actor}` : 'An admin';
  switch (kind) {
    case 'approved':
      return `You're in! ${admin} approved your request to join ${group}`;
    case 'declined':
      return `Your request to join ${group} wasn't approved`;
    case 'added':
      return `${admin} added you to ${group}`;
    case 'invited':
      return `${admin} invited you to ${group}`;
    case 'removed':
      return `You were removed from ${group}`;
    case 'blocked':
      return `You can't join ${group} any more`;
    case 'promoted':
      return `${admin} made you a co-admin of ${group}`;
    case 'demoted':
      return `You're no longer a co-admin of ${group}`;
    case 'owner':
      return `You're now the admin of ${group}`;
    case 'request':
      // The actor here is the person asking, so the fallback "An admin" would be wrong.
      return `${actor ? admin : 'Someone'} wants to join ${group}`;
  }
}

/** The screen that the notice opens; null for none. */
export function noticeTarget({ kind, code, channel_id }: ChannelNotice): string | null {
  // Comes before the channel_id check because the code alone is enough. An invitation without a
  // code falls through to the chat.
  if (kind === 'invited' && code) return invite(code);
  // After these three kinds the user isn't in the group, so there is no chat to open.
  if (!channel_id || kind === 'removed' || kind === 'blocked' || kind === 'declined') return null;
  return kind === 'request' ? `${manage(channel_id)}?tab=requests` : chat(channel_id);
}
