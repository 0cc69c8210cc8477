import { type PostReaction, REACTION_META } from '@/core/posts/reactionRules';
import type { MessageReaction } from '@/core/records/message';
import { sameId } from '../messages/dmRules';

/** Emoji on messages, drawn and named like the reactions to posts. */

/** What is sent for each kind. */
export const MASCOT_REACTION_KEY: Readonly<Record<PostReaction, string>> = {
  love: '❤️',
  laugh: '😂',
  like: '🔥',
  wow: '😮',
  sad: '😢',
  angry: '😤',
  savage: '💀',
};

const KINDS: ReadonlyMap<string, PostReaction> = new Map([
  ['❤️', 'love'],
  ['\u2764', 'love'],
  ['😍', 'love'],
  ['😂', 'laugh'],
  ['🤣', 'laugh'],
  ['🔥', 'like'],
  ['😮', 'wow'],
  ['🤯', 'wow'],
  ['😢', 'sad'],
  ['😭', 'sad'],
  ['🥲', 'sad'],
  ['😤', 'angry'],
  ['😡', 'angry'],
  ['💀', 'savage'],
  ['😎', 'savage'],
]);

export const DM_MASCOT_TRAY: readonly PostReaction[] = ['love', 'laugh', 'like', 'wow', 'sad'];
export const CHANNEL_MASCOT_TRAY: readonly PostReaction[] = [...DM_MASCOT_TRAY, 'angry', 'savage'];

/** Null for an emoji that stands for itself. */
export const mascotFor = (emoji: string | null | undefined): PostReaction | null => KINDS.get(emoji ?? '') ?? null;

export function reactionLabel(emoji: string): string {
  const kind = mascotFor(emoji);
  return kind ? REACTION_META[kind].label : emoji;
}

export const isMyMascot = (myEmoji: string | null | undefined, kind: PostReaction): boolean => mascotFor(myEmoji) === kind;

export interface ReactionChip {
  /** The kind, or the emoji that has none. */
  id: string;
  mascot: PostReaction | null;
  /** What a tap sends. */
  sendKey: string;
  n: number;
  mine: boolean;
}

/** One chip a kind, the most used first. */
export function mascotChips(reactions: readonly MessageReaction[] = [], me?: string | null): ReactionChip[] {
  const chips = new Map<string, ReactionChip>();
  for (const { emoji, userId } of reactions) {
    if (!emoji) continue;
    const mascot = mascotFor(emoji);
    const id = mascot ?? emoji;
    const chip = chips.get(id) ?? { id, mascot, sendKey: mascot ? MASCOT_REACTION_KEY[mascot] : emoji, n: 0, mine: false };
    chips.set(id, { ...chip, n: chip.n + 1, mine: chip.mine || sameId(userId, me ?? '') });
  }
  return [...chips.values()].sort((a, b) => b.n - a.n);
}
