import { type Href, router } from 'expo-router';
import { recordPlay } from '../../catalogue/recentPlays';

interface Opened {
  title: string;
  emoji: string;
  color: string;
}

const DOUBLE_TAP_MS = 700;
let last = { href: '', at: 0 };

/** Opens a game and remembers it; a second tap on the way there opens no second table. */
export function openGame(href: string, { title, emoji, color }: Opened): void {
  // Not the time of day: a clock that is set back would keep the game shut.
  const at = performance.now();
  if (last.href === href && at - last.at < DOUBLE_TAP_MS) return;
  last = { href, at };
  recordPlay({ href, title, emoji, color });
  router.push(href as Href);
}
