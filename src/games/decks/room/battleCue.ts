/*
 * Turns a change of room state into one cue for the player, or null when nothing new happened. The
 * caller keeps the last phase and card key and passes them in, so the function itself holds no
 * state.
 */
import type { DeckRoom } from '../live/deckRoomView';

export interface Seen {
  phase: DeckRoom['phase'];
  key: string;
}

export type BattleCue = 'card' | 'right' | 'combo' | 'shown' | 'wrong' | 'won' | 'lost';

/**
 * Rounds start over in a new game, so the game count is part of the key: round 3 after one game is
 * "1:3".
 */
export const cardKeyOf = ({ games, round }: Pick<DeckRoom, 'games' | 'round'>): string => `${games}:${round}`;

/** What the step from `before` to this state feels like. `before` is null when the screen has just opened. */
export function battleCue(before: Seen | null, room: DeckRoom, me: string): BattleCue | null {
  const { phase, card, last, mine, players, round } = room;
  // On the final page a changed key alone is no news, so the ending is not announced twice.
  const isNew = before?.phase !== phase || (phase !== 'final' && before.key !== cardKeyOf(room));
  const player = players.find(({ id }) => id === me);
  if (!isNew) return null;
  // Comes before the null check, so a screen opening on round 2 still gets its card cue, while one
  // opening on a result stays silent.
  if (phase === 'question') return round > 1 ? 'card' : null;
  if (!before) return null;
  if (phase === 'final') return player && player.rank >= 1 && player.rank <= 3 ? 'won' : 'lost';
  if (phase !== 'reveal') return null;
  if (last?.right[me]) return (player?.streak ?? 0) >= 3 ? 'combo' : 'right';
  // A vote has no wrong side, so being outvoted feels the same as not answering.
  return mine === null || card?.t === 'vote' ? 'shown' : 'wrong';
}
