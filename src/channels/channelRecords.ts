/*
 * Shapes server answers about groups, members, requests, links and bans into typed records, and
 * decides the label of a group's join button. Each reader takes raw data and fills in or nulls
 * what is missing, so screens needn't check again. Flags are true only for a real true. Ids of
 * people are lowercased, while ids of requests and links keep their spelling.
 */
import { CHANNEL_INVITE_RE } from '@/core/chat/inviteCard';
import { type ChannelFacts, toChannelFacts } from '@/core/records/channel';
import { type ChannelRole, toChannelRole } from '@/core/records/channelKinds';
import { list, numeric, objectOf, type Raw, strOrNull, text } from '@/core/records/readers';

// What most screens of a group need of the rules and of the records below them.
export { toInviteCard, type InviteCard } from '@/core/chat/inviteCard';
export { toSystemMeta, type SystemMeta } from '@/core/chat/systemMeta';
export { channelCan as can, isChannelStaff as staff } from './channelRules';

export interface ChannelInfo extends ChannelFacts {
  community_name: string | null;
  owner_id: string | null;
  owner_username: string | null;
  archived: boolean;
}

/**
 * Also the list that toInvitePreview checks against, so the type and the check can't drift apart.
 */
const INVITE_STATES = ['member', 'pending', 'can_join', 'can_request'] as const;

/** What an invite code opens. */
export interface InvitePreview {
  channel: ChannelInfo;
  code: string;
  skipApproval: boolean;
  state: (typeof INVITE_STATES)[number];
  full: boolean;
}

export interface ChannelMember {
  id: string;
  username: string;
  avatar_url: string | null;
  role: ChannelRole;
  joined_at: string | null;
  verified: boolean;
}

export interface JoinRequest {
  id: string;
  /**
   * The person who asks; id above is the request itself.
   */
  user_id: string;
  username: string;
  avatar_url: string | null;
  created_at: string;
  via_code: string | null;
}

export interface InviteLink {
  id: string;
  code: string;
  url: string;
  skipApproval: boolean;
  isDefault: boolean;
  /** Null for no limit. */
  maxUses: number | null;
  uses: number;
  expiresAt: string | null;
  createdBy: string | null;
}

export interface ChannelBan {
  /** The blocked person. */
  id: string;
  username: string;
  avatar_url: string | null;
  reason: string | null;
  created_at: string;
  banned_by_username: string | null;
}

/**
 * The words shown differ from the stored roles: "owner" is shown as Admin and "mod" as Co-admin.
 */
export const ROLE_LABEL: Record<ChannelRole, string> = { owner: 'Admin', mod: 'Co-admin', member: 'Member' };

/**
 * One spelling for the ids of people, so that they can be compared with ===.
 */
const lower = (value: unknown) => text(value).toLowerCase();

export function toChannelInfo(value: unknown): ChannelInfo {
  const raw = objectOf(value);
  return {
    ...toChannelFacts(raw),
    community_name: strOrNull(raw.community_name),
    owner_id: strOrNull(raw.owner_id),
    owner_username: strOrNull(raw.owner_username),
    archived: raw.archived === true,
  };
}

/**
 * An unknown state becomes "can_request", so a state this code doesn't know never reads as
 * membership or free entry.
 */
export function toInvitePreview(value: unknown): InvitePreview {
  const raw = objectOf(value);
  return {
    channel: toChannelInfo(raw.channel),
    code: text(raw.code),
    skipApproval: raw.skipApproval === true,
    state: INVITE_STATES.find((state) => state === raw.state) ?? 'can_request',
    full: raw.full === true,
  };
}

/**
 * The name and picture shared by members, requests and bans. "roaster" is the fallback handed over
 * for the username.
 */
const face = (raw: Raw) => ({ username: text(raw.username, 'roaster'), avatar_url: strOrNull(raw.avatar_url) });

/**
 * An unreadable role falls back to "member", the role with the fewest rights.
 */
export const toMembers = (value: unknown): ChannelMember[] =>
  list(value, (raw) => ({
    id: lower(raw.id),
    ...face(raw),
    role: toChannelRole(raw.role) ?? 'member',
    joined_at: strOrNull(raw.joined_at),
    verified: raw.verified === true,
  }));

export const toRequests = (value: unknown): JoinRequest[] =>
  list(value, (raw) => ({
    id: text(raw.id),
    user_id: lower(raw.user_id),
    ...face(raw),
    created_at: text(raw.created_at),
    via_code: strOrNull(raw.via_code),
  }));

/**
 * Exported for a single link as well; toLinks runs it over a list.
 */
export const toLink = (raw: Raw): InviteLink => ({
  id: text(raw.id),
  code: text(raw.code),
  url: text(raw.url),
  skipApproval: raw.skipApproval === true,
  isDefault: raw.isDefault === true,
  maxUses: raw.maxUses === undefined || raw.maxUses === null ? null : numeric(raw.maxUses),
  uses: numeric(raw.uses),
  expiresAt: strOrNull(raw.expiresAt),
  createdBy: strOrNull(raw.createdBy),
});

export const toLinks = (value: unknown): InviteLink[] => list(value, toLink);

export const toBans = (value: unknown): ChannelBan[] =>
  list(value, (raw) => ({
    id: lower(raw.id),
    ...face(raw),
    reason: strOrNull(raw.reason),
    created_at: text(raw.created_at),
    banned_by_username: strOrNull(raw.banned_by_username),
  }));

/**
 * The cases are tried in order, and the first that fits decides the label.
 */
export type JoinLabel = 'OPEN' | 'REQUESTED' | 'FULL' | 'INVITE ONLY' | 'REQUEST' | 'JOIN';

/** Serves the groups of a list as well as one group's details. */
export function joinLabel(
  channel: Pick<ChannelInfo, 'joined' | 'pending' | 'member_cap' | 'member_count' | 'visibility' | 'approval_required'>,
): JoinLabel {
  // Membership goes first, so a member of a full or private group still sees OPEN.
  if (channel.joined) return 'OPEN';
  if (channel.pending) return 'REQUESTED';
  // A cap of 0 or less is treated as no cap. With a cap of 200, the 200th member makes the group
  // FULL, and that also hides INVITE ONLY.
  if (channel.member_cap > 0 && channel.member_count >= channel.member_cap) return 'FULL';
  if (channel.visibility === 'private') return 'INVITE ONLY';
  return channel.approval_required ? 'REQUEST' : 'JOIN';
}

/**
 * Accepts lowercase codes too, but uppercases for the test only; the caller's value keeps its
 * spelling.
 */
export const isInviteCode = (value: unknown): value is string =>
  typeof value === 'string' && CHANNEL_INVITE_RE.test(value.toUpperCase());
