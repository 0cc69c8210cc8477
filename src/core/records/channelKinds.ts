/**
 * Lists the channel types and roles; an unlisted type such as 'voice' becomes 'chat', while an
 * unlisted role becomes null, so no rights are assumed.
 */
export const CHANNEL_TYPES = ['chat', 'audio', 'video', 'meme', 'game'] as const;
const CHANNEL_ROLES = ['owner', 'mod', 'member'] as const;

export type ChannelType = (typeof CHANNEL_TYPES)[number];
export type ChannelRole = (typeof CHANNEL_ROLES)[number];

export const toChannelType = (value: unknown): ChannelType => CHANNEL_TYPES.find((known) => known === value) ?? 'chat';
export const toChannelRole = (value: unknown): ChannelRole | null => CHANNEL_ROLES.find((known) => known === value) ?? null;
