/** Another one every day, until all had their turn. */
export const bonusFor = <Game,>(games: readonly Game[], day: number): Game | null =>
  games.length === 0 ? null : games[(((7 * day) % games.length) + games.length) % games.length]!;
