/*
 * Holds the limits of groups and decides about rights, joining, succession and the lines shown in
 * the chat. The functions are pure: they get roles and flags as arguments and load or store
 * nothing, so callers must pass current values. channelCan is the way in for rights; it settles
 * what needs no target and leaves the rest to mayActOn.
 */
import type { ChannelRole, ChannelType } from '@/core/records/channelKinds';

/** Who may do what in a group. The phone and the server read the same table. */

/** Voice rooms are made by the Quipzy team. */
export const USER_CHANNEL_TYPES = ['chat', 'meme', 'game'] as const;
export const CHANNEL_VISIBILITIES = ['public', 'private'] as const;

export type ChannelVisibility = (typeof CHANNEL_VISIBILITIES)[number];

export const CHANNEL_TYPE_LABEL: Record<ChannelType, string> = {
  chat: 'Chat',
  audio: 'Voice',
  video: 'Video',
  meme: 'Meme dump',
  game: 'Game room',
};

/**
 * The minimum and maximum values are themselves allowed. Name and description lengths are counted
 * in code points, unlike iconMax.
 */
export const CHANNEL_LIMITS = {
  nameMin: 3,
  nameMax: 30,
  descriptionMax: 160,
  maxOwned: 3,
  maxCap: 200,
  minCap: 2,
  defaultCap: 200,
  /** In UTF-16 code units; one emoji can take many. */
  iconMax: 16,
  maxBatch: 20,
  maxLinks: 10,
} as const;

/**
 * For these the role alone decides, with no look at a target.
 */
const STAFF_ACTIONS = ['edit', 'view_requests', 'decide_requests', 'manage_links', 'add_members', 'view_bans', 'unblock'] as const;

export type ChannelAction =
  | (typeof STAFF_ACTIONS)[number]
  | 'invite'
  | 'archive'
  | 'promote'
  | 'demote'
  | 'transfer'
  | 'remove'
  | 'block';

/** The person acted upon; no role for somebody outside the group. */
export interface ChannelTarget {
  self: boolean;
  /**
   * Null is a person without a role in the group, which differs from giving no target at all.
   */
  role: ChannelRole | null;
}

export const isVoiceChannel = ({ type }: { type: string }): boolean => type === 'audio' || type === 'video';

export const isChannelStaff = (role: ChannelRole | null | undefined): boolean => role === 'owner' || role === 'mod';

/**
 * Relies on channelCan having ruled out plain members as actors, and oneself and the owner as
 * targets.
 */
function mayActOn(action: ChannelAction, role: ChannelRole, target: ChannelRole | null): boolean {
  const owns = role === 'owner';
  switch (action) {
    case 'promote':
      return owns && target === 'member';
    case 'demote':
      return owns && target === 'mod';
    case 'transfer':
      return owns && target !== null;
    case 'remove':
      // The owner may remove co-admins and members, a co-admin only members. Nobody can remove a
      // person who isn't in the group.
      return owns ? target !== null : target === 'member';
    case 'block':
      // People outside can be blocked too, which keeps them from joining later. One co-admin can't
      // block another.
      return owns || target !== 'mod';
    default:
      return false;
  }
}

export function channelCan(
  action: ChannelAction,
  role: ChannelRole | null | undefined,
  target?: ChannelTarget | null,
  channel?: { visibility?: ChannelVisibility } | null,
): boolean {
  if (!role) return false;
  // Members may invite unless the group is known to be private; without a channel given, they may.
  if (action === 'invite') return isChannelStaff(role) || channel?.visibility !== 'private';
  if ((STAFF_ACTIONS as readonly string[]).includes(action)) return isChannelStaff(role);
  // Must come before the next check, which refuses a missing target.
  if (action === 'archive') return role === 'owner' && !target;
  if (!isChannelStaff(role) || !target || target.self || target.role === 'owner') return false;
  return mayActOn(action, role, target.role);
}

type JoinDecision = 'banned' | 'member' | 'archived' | 'join' | 'request' | 'invite_only';

/**
 * The order is the rule: a ban beats everything, and an archived group takes nobody new, not even
 * by link.
 */
export function joinDecision(
  channel: { archived: boolean; visibility: ChannelVisibility; approvalRequired: boolean },
  viewer: { banned: boolean; member: boolean },
  link?: { skipApproval: boolean } | null,
): JoinDecision {
  if (viewer.banned) return 'banned';
  if (viewer.member) return 'member';
  if (channel.archived) return 'archived';
  // Stands before the visibility check, so a link opens a private group. If approval is required
  // and the link doesn't skip it, the result is still "request".
  if (link) return link.skipApproval || !channel.approvalRequired ? 'join' : 'request';
  if (channel.visibility === 'private') return 'invite_only';
  return channel.approvalRequired ? 'request' : 'join';
}

interface Heir {
  user_id: string;
  role: ChannelRole;
  joined_at?: string | null;
}

/** Who runs the group when its admin leaves: the co-admin who has been there longest, else the member. */
export function pickSuccessor(members: readonly Heir[], leavingUserId: string): string | null {
  const leaving = leavingUserId.toLowerCase();
  // No join date counts as Infinity and sorts after every real date.
  const since = ({ joined_at }: Heir) => (joined_at ? Date.parse(joined_at) : Infinity);
  // filter makes a new array, so sorting doesn't reorder the caller's members.
  const heirs = members
    .filter(({ user_id, role }) => user_id.toLowerCase() !== leaving && role !== 'owner')
    // Equal or unreadable times make no number that counts.
    .sort((a, b) => since(a) - since(b) || a.user_id.localeCompare(b.user_id));
  // The list is sorted by now, so the first co-admin found is the longest-serving one. Null means
  // nobody is left to take over.
  return (heirs.find(({ role }) => role === 'mod') ?? heirs[0])?.user_id ?? null;
}

/**
 * Each line may use the actor, the target and the group's name, in that order. The keys are the
 * event names, so adding a line also extends ChannelEvent.
 */
const SYSTEM_LINES = {
  created: (actor) => `${actor} created this channel`,
  joined: (actor) => `${actor} joined`,
  left: (actor) => `${actor} left`,
  added: (actor, target) => `${actor} added ${target}`,
  approved: (actor, target) => `${actor} approved ${target}`,
  removed: (actor, target) => `${actor} removed ${target}`,
  promoted: (actor, target) => `${actor} made ${target} a co-admin`,
  demoted: (actor, target) => `${actor} removed ${target} as co-admin`,
  owner: (actor, target) => `${actor} made ${target} the channel admin`,
  renamed: (actor, _, name) => `${actor} renamed the channel to #${name}`,
  settings: (actor) => `${actor} changed the channel settings`,
  archived: (actor) => `${actor} archived this channel`,
  restored: (actor) => `${actor} restored this channel`,
} satisfies Record<string, (actor: string, target: string, name: string) => string>;

export type ChannelEvent = keyof typeof SYSTEM_LINES;

/**
 * An empty name counts as missing too, because of || instead of ??.
 */
const at = (name?: string | null) => `@${name || 'someone'}`;

/** The line in the chat about what happened to the group. */
export function systemText(event: string, actor?: string | null, target?: string | null, name?: string | null): string | null {
  // Looks at own keys only, or a name like "toString" would find an inherited function.
  if (!Object.hasOwn(SYSTEM_LINES, event)) return null;
  if (event === 'owner' && !actor) return `${at(target)} is now the channel admin`;
  return SYSTEM_LINES[event as ChannelEvent](at(actor), at(target), name ?? '');
}
