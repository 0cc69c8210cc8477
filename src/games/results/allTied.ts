export const TIED = 'Equal to the last point';

/** Nobody won: everybody holds the first place. */
export const allTied = (players: readonly { rank: number }[]): boolean => players.length > 1 && players.every(({ rank }) => rank === 1);

/** Whoever shares the first place with everybody wears a crown only if there was a point to it. */
export const isCrowned = (players: readonly { rank: number; score: string }[]): boolean => !allTied(players) || Number.parseFloat(players[0]!.score) !== 0;
