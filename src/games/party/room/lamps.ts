import type { PartyModeId } from '../partyModes';

/** The light in which each game is played. */
export const LAMPS: Record<PartyModeId, string> = {
  npat: '#1F5C7A',
  imposter: '#6B2F6B',
  doodle: '#7A5A1E',
  topten: '#2F3F86',
  transify: '#7A3A1E',
  bomb: '#7A2430',
};
