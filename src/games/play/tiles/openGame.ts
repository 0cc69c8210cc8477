/*
 * Pushes a game's route, then records the play with the title, emoji and colour it was given. The
 * result of pushOnce is not looked at, so a repeated tap reaches recordPlay as well.
 */
import type { Href } from 'expo-router';
import { pushOnce } from '@/nav/pushOnce';
import { recordPlay } from '../../catalogue/recentPlays';

interface Opened {
  title: string;
  emoji: string;
  color: string;
}

/** Opens a game and remembers it. */
export function openGame(href: string, { title, emoji, color }: Opened): void {
  pushOnce(href as Href);
  recordPlay({ href, title, emoji, color });
}
