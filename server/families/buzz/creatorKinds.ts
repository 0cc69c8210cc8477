/** How a page has come to be. */
export const BUZZ_CREATOR_KINDS = ['admin', 'user', 'seed', 'channel'] as const;
export type BuzzCreatorKind = (typeof BUZZ_CREATOR_KINDS)[number];

export const isBuzzCreatorKind = (value: unknown): value is BuzzCreatorKind => (BUZZ_CREATOR_KINDS as readonly unknown[]).includes(value);

/**
 * The Record type demands a label for each kind, so a kind added to the list fails to compile
 * until it has one here.
 */
export const BUZZ_CREATOR_LABEL: Readonly<Record<BuzzCreatorKind, string>> = {
  admin: 'Admin-created',
  user: 'User-created',
  seed: 'Seeded',
  channel: 'Mapped from channel',
};
