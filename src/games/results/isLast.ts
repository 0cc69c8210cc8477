/** Nobody stands below. Whoever shares the last place is last, even when its number sounds like a podium. */
export const isLast = (place: number, players: readonly { rank: number }[]): boolean => place > 1 && players.every(({ rank }) => rank <= place);
