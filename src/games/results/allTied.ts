export const TIED = 'Equal to the last point';

/** Nobody won: everybody holds the first place. */
export const allTied = (players: readonly { rank: number }[]): boolean => players.length > 1 && players.every(({ rank }) => rank === 1);
