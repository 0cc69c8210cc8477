import type { MessageReactor } from '../ChatApi';
import { mascotFor, reactionLabel } from './mascotReactions';

export interface ReactorTab {
  /** "all", a kind of reaction, or an emoji that has none. */
  k: string;
  label: string;
  n: number;
  glyph?: string;
}

export const reactorGroup = (emoji: string): string => mascotFor(emoji) ?? emoji;

/** Everyone, then a tab for each reaction, the most used first. */
export function reactorTabs(users: readonly MessageReactor[]): ReactorTab[] {
  const groups = new Map<string, ReactorTab>();
  for (const { emoji } of users) {
    const k = reactorGroup(emoji);
    const group = groups.get(k) ?? { k, label: reactionLabel(emoji), n: 0, glyph: emoji };
    groups.set(k, { ...group, n: group.n + 1 });
  }
  return [{ k: 'all', label: 'All', n: users.length }, ...[...groups.values()].sort((a, b) => b.n - a.n)];
}
