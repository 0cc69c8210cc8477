import type { MessageReaction } from '@/core/records/message';
import { DM_REACTIONS, sameId } from './dmRules';

/** Emoji on messages: each person has at most one on a message. */

const CHANNEL_REACTIONS_EXTRA = ['🤣', '💀', '😍', '🙏', '👏', '💯', '🤯', '😭', '🫡', '👀', '🥲', '😤'] as const;
export const CHANNEL_REACTIONS = [...DM_REACTIONS, ...CHANNEL_REACTIONS_EXTRA] as const;

interface EmojiChip {
  emoji: string;
  n: number;
  mine: boolean;
}

export const isChannelReaction = (value: unknown): value is string =>
  (CHANNEL_REACTIONS as readonly unknown[]).includes(value);

/** One chip an emoji, the most used first. */
export function reactionChips(reactions: readonly MessageReaction[] = [], myId?: string | null): EmojiChip[] {
  const chips = new Map<string, EmojiChip>();
  for (const { emoji, userId } of reactions) {
    if (!emoji) continue;
    const chip = chips.get(emoji) ?? { emoji, n: 0, mine: false };
    chips.set(emoji, { emoji, n: chip.n + 1, mine: chip.mine || (!!myId && sameId(userId, myId)) });
  }
  return [...chips.values()].sort((a, b) => b.n - a.n);
}

/** Puts the emoji in the place of that person's last one; none takes it back. */
export function applyReaction(
  reactions: readonly MessageReaction[] = [],
  userId: string,
  emoji?: string | null,
): MessageReaction[] {
  const others = reactions.filter((reaction) => !sameId(reaction.userId, userId));
  return emoji ? [...others, { userId: userId.toLowerCase(), emoji }] : others;
}
