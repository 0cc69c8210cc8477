/*
 * Keeps the set-up of a party, meaning settings and teams, in storage and repairs it on the way
 * in. `loadSetup` accepts anything it finds there and fills the gaps with defaults, so the rest of
 * the code gets a complete set-up. Names may be blank while somebody edits them: `teamOf` covers
 * that for display, and `withNames` settles it for good.
 */
import { firstLetters } from '@/core/firstLetters';
import { objectOf } from '@/core/records/readers';
import { readJson, writeJson } from '@/core/storedJson';
import { C } from '@/ui/tokens';
import type { GameSpec } from '../catalogue/spec/GameSpec';
import { AVATARS, finalizeRoster, type RosterEntry } from '../roster/rosterRules';
import { normalizeSettings, type PartySettings } from './matchSettings';

/** Four places, also when fewer teams play: a team that comes back finds its name. */
export interface PartyTeams {
  names: readonly string[];
  emojis: readonly string[];
}

export interface PartySetup {
  settings: PartySettings;
  teams: PartyTeams;
}

export const MAX_TEAMS = 4;
export const TEAM_NAME_MAX = 14;
/**
 * The length of this list and the next decides how many places `normalizeTeams` returns, so both
 * need `MAX_TEAMS` entries.
 */
export const DEFAULT_TEAM_NAMES = ['MASALA', 'TADKA', 'CHUTNEY', 'ACHAAR'] as const;
export const DEFAULT_TEAM_EMOJIS = ['🌶️', '🔥', '🌿', '🥭'] as const;
export const TEAM_COLORS = [C.orange, C.green, C.blue, C.purple] as const;
export const EMOJI_CHOICES = AVATARS.slice(0, 16);

/** One set-up for all games of this kind. */
const KEY = 'qz.party.setup.v1';

/**
 * Anything that isn't a list reads as an empty one, so each place falls back to its default.
 */
const listOf = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);

export function normalizeTeams(value: unknown): PartyTeams {
  const { names, emojis } = objectOf(value);
  return {
    names: DEFAULT_TEAM_NAMES.map((otherwise, i) => {
      const name = listOf(names)[i];
      // Spaces are tidied before the cut, so they don't use up the allowed length. An empty result
      // is falsy and gives the default name.
      return (typeof name === 'string' && firstLetters(name.replace(/\s+/g, ' ').trim(), TEAM_NAME_MAX)) || otherwise;
    }),
    emojis: DEFAULT_TEAM_EMOJIS.map((otherwise, i) => {
      const emoji = listOf(emojis)[i];
      // `length` counts UTF-16 units and not visible signs: a single emoji often takes 2, and
      // joined ones more. The limit of 8 leaves room for those.
      return typeof emoji === 'string' && emoji.trim() && emoji.length <= 8 ? emoji : otherwise;
    }),
  };
}

export function loadSetup(spec: Pick<GameSpec, 'rounds' | 'roundSeconds'>): PartySetup {
  const stored = readJson(KEY);
  const saved = objectOf(stored);
  // The settings depend on the deck for their defaults, the teams don't, so one stored set-up can
  // serve different decks.
  return { settings: normalizeSettings(spec, saved.settings), teams: normalizeTeams(saved.teams) };
}

export const saveSetup = (setup: PartySetup): void => void writeJson(KEY, setup);

export const teamNumber = (i: number): string => `TEAM ${i + 1}`;

/**
 * Blank or missing entries get a numbered name and a general emoji here, not the defaults of
 * `normalizeTeams`, so a field being cleared doesn't jump back to an old name. Colours repeat
 * after the fourth team.
 */
export const teamOf = ({ names, emojis }: PartyTeams, i: number): RosterEntry => ({
  name: names[i]?.trim() || teamNumber(i),
  emoji: emojis[i]?.trim() || '🎉',
  color: TEAM_COLORS[i % TEAM_COLORS.length]!,
});

/** The same set-up with a good name for every team, also where somebody was still typing one. */
export function withNames({ settings, teams }: PartySetup): PartySetup {
  // Handles all places together, also those of teams that don't play, because a name is judged
  // against the others.
  const all = finalizeRoster(teams.names.map((_, i) => teamOf(teams, i)), teamNumber, TEAM_NAME_MAX);
  // Only the names are taken back; the emojis stay as they were, blanks included.
  return { settings, teams: { ...teams, names: all.map(({ name }) => name) } };
}
