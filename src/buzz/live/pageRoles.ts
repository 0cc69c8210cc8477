/*
 * Answers what somebody may do on a page, from their staff role, their role there and whether they
 * host the session. Page roles are checked against the fixed list, so an unknown role gives no
 * rights.
 */
import { sameUser } from '@/core/records/post';

/** The crew of a Buzz page, and what each of them may do there. */
export const BUZZ_PAGE_ROLES = ['captain', 'vice_captain', 'class_rep', 'moderator', 'host'] as const;
export type BuzzPageRole = (typeof BUZZ_PAGE_ROLES)[number];

export const BUZZ_PAGE_ROLE_LABELS: Readonly<Record<BuzzPageRole, string>> = {
  captain: 'Captain',
  vice_captain: 'Vice Captain',
  class_rep: 'CR',
  moderator: 'Moderator',
  host: 'Host',
};

const SUPER_ADMIN = 'super_admin';
export const PAGE_ROLE_GRANTERS: readonly string[] = [SUPER_ADMIN];

export interface LiveActor {
  userId: string;
  staffRole: string | null;
  /** On this page. */
  pageRole: string | null;
}

export const isBuzzPageRole = (x: unknown): x is BuzzPageRole => BUZZ_PAGE_ROLES.some((role) => role === x);

/**
 * The check comes before the lookup, which keeps inherited names such as 'toString' out.
 */
export const pageRoleLabel = (x: unknown): string | null => (isBuzzPageRole(x) ? BUZZ_PAGE_ROLE_LABELS[x] : null);

export const canGrantPageRoles = (staffRole: string | null | undefined): boolean => !!staffRole && PAGE_ROLE_GRANTERS.includes(staffRole);

/**
 * A moderator is the one page role that can't start a live.
 */
export const canGoLive = ({ staffRole, pageRole }: LiveActor): boolean =>
  staffRole === SUPER_ADMIN || (isBuzzPageRole(pageRole) && pageRole !== 'moderator');

export const canCreateEvent = canGoLive;

/**
 * Staff rights come from PAGE_ROLE_GRANTERS here, so a role added to that list could also end
 * sessions. canSpeakLive compares with the super admin directly and wouldn't follow.
 */
export const canEndSession = ({ userId, staffRole, pageRole }: LiveActor, hostUserId: string | null | undefined): boolean =>
  sameUser(userId, hostUserId) || isBuzzPageRole(pageRole) || canGrantPageRoles(staffRole);

export const canSpeakLive = ({ userId, staffRole, pageRole }: LiveActor, hostUserId: string | null | undefined): boolean =>
  sameUser(userId, hostUserId) || staffRole === SUPER_ADMIN || isBuzzPageRole(pageRole);
