import { isObject, numeric, strOrNull, text } from '../records/readers';

/** Eight characters that nobody mistakes for one another: no I, O, 0 or 1. */
export const CHANNEL_INVITE_RE = /^[A-HJ-NP-Z2-9]{8}$/;

/** An invitation to a group channel, inside a message or a post. */
export interface InviteCard {
  channelId: string;
  code: string;
  name: string;
  icon: string | null;
  type: string;
  visibility: 'public' | 'private';
  approvalRequired: boolean;
  members: number;
}

export function toInviteCard(raw: unknown): InviteCard | null {
  if (!isObject(raw) || typeof raw.name !== 'string') return null;
  if (typeof raw.code !== 'string' || !CHANNEL_INVITE_RE.test(raw.code)) return null;
  return {
    channelId: text(raw.channelId),
    code: raw.code,
    name: raw.name,
    icon: strOrNull(raw.icon),
    type: text(raw.type, 'chat'),
    visibility: raw.visibility === 'private' ? 'private' : 'public',
    approvalRequired: raw.approvalRequired === true,
    members: numeric(raw.members),
  };
}
