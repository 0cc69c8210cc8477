/*
 * Works out how reactions change a post and how they are summed up for display. The user's own
 * list mixes public reactions with the private share and save, so the functions split it by
 * isPostReaction and change one side while keeping the other. A tap is applied locally through
 * withMyReaction or withPrivate, and reconcile later lays the server's public numbers over the
 * result. These three never alter the post they are given, and they return that same object when
 * nothing changes, so callers can compare by identity.
 */
import { deepEqualJson } from '../cache/equality';
import type { Post, ReactionCounts } from '../records/post';
import { isPostReaction, POST_REACTIONS, type PostReaction, type PrivateAction, type ReactionKind } from '../records/reactionKinds';
import { num } from '../records/readers';

export {
  ALL_REACTION_KINDS,
  isPostReaction,
  isReactionKind,
  POST_REACTIONS,
  PRIVATE_ACTIONS,
  type PostReaction,
  type PrivateAction,
  type ReactionKind,
} from '../records/reactionKinds';

/** What a tap or a double tap adds. */
export const DEFAULT_REACTION: PostReaction = 'love';

interface ReactionMeta {
  label: string;
  color: string;
  /** The mascot picture that stands for the kind. */
  mascot: string;
  emoji: string;
}

/**
 * The label can differ from the key: like reads "Fire" and laugh reads "LOL". Text for users has
 * to come from here, not from the kind.
 */
export const REACTION_META: Readonly<Record<PostReaction, ReactionMeta>> = {
  love: { label: 'Love', color: '#FF4B8B', mascot: '04-affectionate', emoji: '😍' },
  laugh: { label: 'LOL', color: '#58A700', mascot: '07-laughing', emoji: '😂' },
  like: { label: 'Fire', color: '#FF7A00', mascot: '19-bold-happy', emoji: '🔥' },
  wow: { label: 'Wow', color: '#E59A00', mascot: '12-surprised', emoji: '😮' },
  sad: { label: 'Sad', color: '#1CB0F6', mascot: '08-sad', emoji: '😢' },
  angry: { label: 'Angry', color: '#FF4B4B', mascot: '09-angry', emoji: '😡' },
  savage: { label: 'Savage', color: '#9B5CFF', mascot: '06-cool', emoji: '😎' },
};

/**
 * Keyed by every ReactionKind, unlike the table above, so share and save need a weight too.
 */
export const REACTION_WEIGHT: Readonly<Record<ReactionKind, number>> = {
  like: 1,
  love: 2,
  laugh: 1.5,
  wow: 1.5,
  sad: 1,
  angry: 0.8,
  savage: 1.8,
  share: 2.5,
  save: 1.2,
};

type Counts = Partial<ReactionCounts> | null | undefined;

/**
 * A count below zero reads as 0, so it can't lower a total or bring a kind into the top list.
 */
const countOf = (reactions: Counts, kind: ReactionKind) => Math.max(0, num(reactions?.[kind]));

/** The user's public reaction. */
export const myPostReaction = (mine: readonly ReactionKind[] | null | undefined): PostReaction | null =>
  POST_REACTIONS.find((kind) => mine?.includes(kind)) ?? null;

/**
 * Share and save are left out, because only the kinds in POST_REACTIONS are added up.
 */
export const reactionTotal = (reactions: Counts): number =>
  POST_REACTIONS.reduce((total, kind) => total + countOf(reactions, kind), 0);

/** The kinds with the highest counts. */
export const topReactions = (reactions: Counts, n = 3): PostReaction[] =>
  POST_REACTIONS.filter((kind) => countOf(reactions, kind) > 0)
    .sort((a, b) => countOf(reactions, b) - countOf(reactions, a))
    .slice(0, n);

export interface ReactionSummary {
  top: PostReaction[];
  total: number;
  mine: PostReaction | null;
}

export const summaryOf = ({ reactions, mine }: Pick<Post, 'reactions' | 'mine'>): ReactionSummary => ({
  top: topReactions(reactions, 3),
  total: reactionTotal(reactions),
  mine: myPostReaction(mine),
});

/** The post with this public reaction of the user, or with none. The same post when nothing changes. */
export function withMyReaction(post: Post, kind: PostReaction | null): Post {
  const mine = post.mine.filter(isPostReaction);
  // The first half is needed because every() is true for an empty list: without it, setting love
  // on a post with no reaction would pass for no change.
  if (mine.length > 0 === (kind !== null) && mine.every((own) => own === kind)) return post;
  const reactions = { ...post.reactions };
  // All old public reactions are taken off, even if the list holds several. The floor keeps a
  // stale count of 0 from becoming -1.
  for (const old of mine) reactions[old] = Math.max(0, countOf(reactions, old) - 1);
  // Reads the copy after the subtraction: if the user had love and laugh and wants love, love goes
  // down and up again while laugh loses one.
  if (kind) reactions[kind] = countOf(reactions, kind) + 1;
  const others: ReactionKind[] = post.mine.filter((own) => !isPostReaction(own));
  return { ...post, reactions, mine: kind ? [...others, kind] : others };
}

/** The post with the share or save of the user set or cleared. The same post when nothing changes. */
export function withPrivate(post: Post, action: PrivateAction, on: boolean): Post {
  // Already in the wanted state, so a repeated call doesn't count the user twice.
  if (post.mine.includes(action) === on) return post;
  const count = Math.max(0, countOf(post.reactions, action) + (on ? 1 : -1));
  return {
    ...post,
    reactions: { ...post.reactions, [action]: count },
    mine: on ? [...post.mine, action] : post.mine.filter((own) => own !== action),
  };
}

/**
 * A part that is missing or null leaves that side of the post alone. An empty `mine` is an answer
 * too: it clears the user's public reaction.
 */
export interface ReactResult {
  reactions?: Counts;
  mine?: readonly ReactionKind[] | null;
}

/** Takes the public reactions from the server's answer. The private ones have requests of their own. */
export function reconcile(post: Post, { reactions: counted, mine: sent }: ReactResult): Post {
  const reactions = { ...post.reactions };
  if (counted) for (const kind of POST_REACTIONS) reactions[kind] = countOf(counted, kind);
  const mine = sent ? [...post.mine.filter((own) => !isPostReaction(own)), ...sent.filter(isPostReaction)] : post.mine;
  // The copy of the counts is a new object each time, so only a comparison by content can tell
  // that nothing changed.
  const same = deepEqualJson(reactions, post.reactions) && deepEqualJson(mine, post.mine);
  return same ? post : { ...post, reactions, mine };
}
