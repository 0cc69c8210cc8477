import { isSeated } from './isSeated';

/** What whoever leaves a match of just enough people is told. */
export const endsWithout = (me: string, seated: readonly { id: string }[] = [], least = 2): string | undefined =>
  seated.length <= least && isSeated(me, seated) ? 'Without you there are too few to play, and the game ends.' : undefined;
