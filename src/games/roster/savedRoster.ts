/*
 * Stores the last roster under a key for each game and mode, and checks every entry on reading,
 * since stored text may have any shape. Broken entries are skipped one by one and the others kept.
 */
import { firstLetters } from '@/core/firstLetters';
import { isRecord } from '@/core/records/readers';
import { readJson, writeJson } from '@/core/storedJson';
import { NAME_MAX, type RosterEntry } from './rosterRules';

export type RosterMode = 'players' | 'teams';

const keyOf = (game: string, mode: RosterMode) => `qz.roster.${game}.${mode}.v1`;

/** Who played last time; nothing where nobody is remembered. */
export function loadRoster(game: string, mode: RosterMode): RosterEntry[] | null {
  const stored = readJson(keyOf(game, mode));
  const entries = (Array.isArray(stored) ? stored : []).flatMap((entry: unknown): RosterEntry[] => {
    if (!isRecord(entry)) return [];
    const { name, emoji, color } = entry;
    if (typeof name !== 'string' || typeof emoji !== 'string' || typeof color !== 'string') return [];
    // The limits are applied again here, because saving writes the entries as they are.
    return [{ name: firstLetters(name.trim(), NAME_MAX), emoji: emoji.slice(0, 8), color }];
  });
  return entries.length > 0 ? entries : null;
}

export function saveRoster(game: string, mode: RosterMode, entries: readonly RosterEntry[]): void {
  writeJson(keyOf(game, mode), entries);
}
