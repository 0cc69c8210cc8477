/*
 * Keeps the last eight things opened to play in stored JSON. Reading drops broken entries and
 * fills gaps, and recording goes through that same reading, so a damaged store is mended by the
 * next play.
 */
import { isRecord } from '@/core/records/readers';
import { readJson, writeJson } from '@/core/storedJson';

/** Something that the user opened to play, of any kind. */
export interface RecentPlay {
  /**
   * Identifies a play: opening the same href again replaces the earlier entry.
   */
  href: string;
  title: string;
  emoji: string;
  color: string;
  at: number;
}

export const RECENT_PLAYS = 'qz.play.recent';
const MAX = 8;

const text = (value: unknown, fallback: string) => (typeof value === 'string' && value ? value : fallback);

/** The newest first. */
export function loadRecent(): RecentPlay[] {
  const stored = readJson(RECENT_PLAYS);
  if (!Array.isArray(stored)) return [];
  return stored
    .flatMap((play: unknown): RecentPlay[] => {
      if (!isRecord(play) || typeof play.href !== 'string') return [];
      const { href, title, emoji, color, at } = play;
      return [{ href, title: text(title, 'Game'), emoji: text(emoji, '🎮'), color: text(color, '#FFFFFF'), at: typeof at === 'number' ? at : 0 }];
    })
    .slice(0, MAX);
}

export function recordPlay(play: Omit<RecentPlay, 'at'>): void {
  // Removed before the new one goes in front, so a replay moves up instead of appearing twice.
  const earlier = loadRecent().filter(({ href }) => href !== play.href);
  writeJson(RECENT_PLAYS, [{ ...play, at: Date.now() }, ...earlier].slice(0, MAX));
}
