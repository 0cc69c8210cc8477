/**
 * Lists the reaction kinds once and derives from them the types and the guards that check untyped
 * values.
 */
export const POST_REACTIONS = ['love', 'laugh', 'like', 'wow', 'sad', 'angry', 'savage'] as const;
export const PRIVATE_ACTIONS = ['share', 'save'] as const;
export const ALL_REACTION_KINDS = [...POST_REACTIONS, ...PRIVATE_ACTIONS] as const;

export type PostReaction = (typeof POST_REACTIONS)[number];
export type PrivateAction = (typeof PRIVATE_ACTIONS)[number];
export type ReactionKind = (typeof ALL_REACTION_KINDS)[number];

/**
 * The cast is needed because `includes` on a typed list accepts only its own members. The match is
 * exact, with no conversion.
 */
const among = <T>(kinds: readonly T[], value: unknown): value is T => (kinds as readonly unknown[]).includes(value);

export const isPostReaction = (value: unknown): value is PostReaction => among(POST_REACTIONS, value);
export const isReactionKind = (value: unknown): value is ReactionKind => among(ALL_REACTION_KINDS, value);
