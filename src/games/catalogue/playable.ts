const playable = new Set<string>();

/** The shell says at start which games this version holds. */
export function setPlayableGames(ids: Iterable<string>): void {
  playable.clear();
  for (const id of ids) playable.add(id);
}

/** Whether a game can be played to the end; only then it has a tile. */
export const isPlayable = (id: string): boolean => playable.has(id);
