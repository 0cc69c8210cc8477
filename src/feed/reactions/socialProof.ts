/*
 * Turns a post's reactions into a short line and a label for screen readers. A total of zero ends
 * it with null; after that the viewer's own reaction leads, then the first previewed name that is
 * not the viewer's, and last a bare count. `rest` counts everybody but the one who leads.
 */
import { myPostReaction, reactionTotal } from '@/core/posts/reactionRules';
import type { Post } from '@/core/records/post';
import { MOST_COUNTED } from '@/ui/format';

/**
 * Largest first, because `find` stops at the first size that fits: with K in front, 3,000,000
 * would become 3000K.
 */
const UNITS: [number, string][] = [
  [1e9, 'B'],
  [1e6, 'M'],
  [1e3, 'K'],
];

/** Rounded down: 999, 1.9K, 25K, 3M. */
export function formatCount(n: number): string {
  if (!Number.isFinite(n) || n <= 0) return '0';
  const whole = Math.floor(Math.min(n, MOST_COUNTED));
  const unit = UNITS.find(([size]) => whole >= size);
  if (!unit) return String(whole);
  const [size, letter] = unit;
  // Below ten units one decimal stays, cut off and not rounded: 1999 / 100 is 19.99, floored to
  // 19, which gives 1.9K.
  return whole < 10 * size ? `${Math.floor(whole / (size / 10)) / 10}${letter}` : `${Math.floor(whole / size)}${letter}`;
}

export function truncateName(name: string, max = 18): string {
  // Splits by code point, so the cut cannot leave half of an emoji's surrogate pair.
  const letters = Array.from(name);
  return letters.length > max ? `${letters.slice(0, max - 1).join('')}…` : name;
}

interface SocialProof {
  lead: string;
  rest: string;
  /** The lead names a person. */
  person: boolean;
  /** The whole sentence, for screen readers. */
  label: string;
}

/** Who reacted, in a few words; null when nobody did. */
export function socialProof(
  post: Pick<Post, 'reactions' | 'mine' | 'reactors_preview'>,
  meName?: string | null,
): SocialProof | null {
  const total = reactionTotal(post.reactions);
  if (total === 0) return null;
  const others = total - 1;
  const rest = others > 0 ? ` and ${formatCount(others)} ${others === 1 ? 'other' : 'others'}` : '';
  if (myPostReaction(post.mine)) return { lead: 'You', rest, person: true, label: `Reacted by you${rest}` };

  const me = meName?.toLowerCase() ?? '';
  const known = post.reactors_preview.find(({ username }) => username && username.toLowerCase() !== me);
  if (known) return { lead: truncateName(known.username), rest, person: true, label: `Reacted by ${known.username}${rest}` };
  const lead = `${formatCount(total)} ${total === 1 ? 'reaction' : 'reactions'}`;
  return { lead, rest: '', person: false, label: lead };
}
