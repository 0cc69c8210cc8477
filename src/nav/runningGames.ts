type Ask = () => Promise<boolean>;

const games = new Set<Ask>();

/** A running game has its own question. Returns the release. */
export function asksBeforeLeaving(ask: Ask): () => void {
  games.add(ask);
  return () => void games.delete(ask);
}

/** Before somebody goes on from a page over their game to another one. False when they stay. */
export async function leaveRunningGames(): Promise<boolean> {
  for (const ask of games) if (!(await ask())) return false;
  return true;
}
