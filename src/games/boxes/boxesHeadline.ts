/*
 * Chooses the line of text under a result by seat, by victory and by whether the game ended in a
 * forfeit.
 */
import type { LiveBase } from '../arcade/live/liveBase';
import type { BoxesRoom } from './boxesRoomRecord';

/** What the result says of the game that has just ended. */
export function boxesHeadline({ end, seats, seated }: Pick<BoxesRoom, 'end' | 'seats'> & Pick<LiveBase, 'seated'>, me: string): string {
  if (!seats.includes(me)) return seated.some(({ id }) => id === me) ? 'You’re next' : 'Who is next?';
  const abandoned = end?.reason === 'forfeit';
  // With no `end` nobody counts as a winner.
  if (end?.winners.includes(me)) return abandoned ? 'Last one at the board' : 'Box by box';
  return abandoned ? 'Out before the last line' : 'One line too many';
}
