/*
 * Waits for paintStreet before it returns the lease and the draw function, so no round is drawn
 * before that has finished; if it fails, so does loadCatch.
 */
import { paintStreet } from '../frames/street/paintStreet';
import type { MiniRoundProps } from '../minigames/miniRound';
import { store } from '../minigames/progress';
import { catchArt } from './art/catchArt';
import { FoodRound } from './FoodRound';
import { pickRunner } from './skater';

export async function loadCatch() {
  await paintStreet(catchArt, () => pickRunner(store.get));
  return { lease: catchArt.lease, draw: (props: MiniRoundProps) => <FoodRound {...props} /> };
}
