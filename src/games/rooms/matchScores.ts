import type { Player } from './LiveGame';

/** Points by player, and who has to be waited for: the same in every party game. */
export type Points = Record<string, number>;

export const noPoints = (players: readonly Player[]): Points => Object.fromEntries(players.map(({ id }) => [id, 0]));

export const plus = (points: Points, id: string, more: number): Points => ({ ...points, [id]: (points[id] ?? 0) + more });

export const sum = (a: Points, b: Points): Points => Object.entries(b).reduce((all, [id, more]) => plus(all, id, more), a);

/** Best first. */
export const scores = ({ score }: { score: Points }) =>
  Object.entries(score)
    .map(([id, points]) => ({ id, score: points }))
    .sort((a, b) => b.score - a.score);

/** Whoever comes in the middle starts from nothing. */
export const seated = <State extends { score: Points }>(state: State, who: string): State => ({ ...state, score: { [who]: 0, ...state.score } });

/** Whoever waits for the next round has no place before it has begun. */
export const dealtIn = (score: Points, players: readonly Player[]): Points => ({ ...noPoints(players), ...score });

/** Nobody waits for those who are away. */
export const allIn = (players: readonly Player[], done: readonly string[]): boolean => players.every(({ id, away }) => away || done.includes(id));

/** Whether the others could play on, if only this one's turn were over. Who is alone rather waits. */
export const holdsUp = (players: readonly Player[], who: string | null): boolean =>
  players.some(({ id, lost }) => id === who && lost) && players.filter(({ away }) => !away).length > 1;

/** Whoever has left is counted nowhere, though what they did still stands. */
export const stillHere = (ids: readonly string[], players: readonly Player[]): string[] => ids.filter((who) => players.some(({ id }) => id === who));

/** The turns that are still to come, without those of somebody who has left. */
export const turnsWithout = (drawers: readonly string[], turn: number, who: string): string[] => drawers.filter((id, i) => i < turn || id !== who);

/** The turns in the order in which they can go on: whoever has dropped out is up last. Null when nobody is left who may still come. */
export function withNextUp(drawers: readonly string[], turn: number, players: readonly Player[]): string[] | null {
  const ahead = drawers.slice(turn);
  const find = (may: (player: Player) => boolean) => ahead.findIndex((who) => players.some((player) => player.id === who && may(player)));
  const here = find(({ away }) => !away);
  const next = here < 0 ? find(({ lost }) => !lost) : here;
  return next < 0 ? null : [...drawers.slice(0, turn), ahead[next]!, ...ahead.filter((_, i) => i !== next)];
}

/** Those who play, with their points and places; the best first if asked. Whoever waits for the next round stands before nobody. */
export function placed(score: Points, players: readonly Player[], bestFirst: boolean) {
  const all = players.map(({ id }) => ({ id, score: score[id] ?? 0 }));
  const ranked = all.map((player) => ({ ...player, rank: 1 + all.filter((other) => other.id in score && other.score > player.score).length }));
  return bestFirst ? ranked.sort((a, b) => a.rank - b.rank) : ranked;
}
