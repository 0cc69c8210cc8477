/*
 * Reads, saves and extends the list of past searches, at most eight. Extending returns a new list
 * and stores nothing, so the caller has to save the result.
 */
import { readJson, writeJson } from '@/core/storedJson';

const KEY = 'play.search.recent.v1';
const MAX = 8;

export function loadRecentSearches(): string[] {
  const stored = readJson(KEY);
  return Array.isArray(stored) ? stored.filter((item) => typeof item === 'string').slice(0, MAX) : [];
}

export function saveRecentSearches(list: readonly string[]): void {
  writeJson(KEY, list.slice(0, MAX));
}

/** The newest first, each once, however it was spelled. */
export function withSearch(list: readonly string[], query: string): string[] {
  // Trimmed before comparing; a blank search adds nothing.
  const text = query.trim();
  if (!text) return [...list];
  return [text, ...list.filter((item) => item.toLowerCase() !== text.toLowerCase())].slice(0, MAX);
}
