import { onSignOutReset } from '@/core/session/signOutResets';
import type { TextAndCaret } from '../mentionRules';

/** Puts an emoji at the caret; a full text stays as it is. */
export function insertAt(text: string, emoji: string, caret: number | undefined, max: number): TextAndCaret {
  if (text.length + emoji.length > max) return { text, caret: caret ?? text.length };
  const at = caret === undefined || caret < 0 || caret > text.length ? text.length : caret;
  return { text: text.slice(0, at) + emoji + text.slice(at), caret: at + emoji.length };
}

const RECENT_MAX = 16;

export const pushRecent = (recent: readonly string[], emoji: string, limit = RECENT_MAX): string[] =>
  [emoji, ...recent.filter((other) => other !== emoji)].slice(0, limit);

/** Newest first, until the user leaves or the app ends. */
let recent: readonly string[] = [];
onSignOutReset(() => {
  recent = [];
});

export const recentEmoji = (): readonly string[] => recent;
export const rememberEmoji = (emoji: string): void => {
  recent = pushRecent(recent, emoji);
};
