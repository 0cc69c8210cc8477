/**
 * Sorts games into solo, multiplayer or both, and words the result. The id is checked before the
 * players text, so 'ludo' is 'both' even if its tile says 'Solo'.
 */
export type PlayMode = 'solo' | 'multiplayer' | 'both';

/** Played alone as well as with others, whatever their tile says. */
const BOTH_MODE_GAMES = new Set(['xox', 'ludo', 'snakes', 'boxes', 'party-topten', 'snake-showdown', 'snake-showdown-live']);

export function gamePlayMode(id: string, players: string): PlayMode {
  if (id.startsWith('xox-') || BOTH_MODE_GAMES.has(id)) return 'both';
  return players === 'Solo' || players === '1' ? 'solo' : 'multiplayer';
}

export function playModeLabel(mode: PlayMode): string {
  if (mode === 'solo') return 'Solo';
  return mode === 'both' ? 'Solo + Friends' : 'Multiplayer';
}
