/*
 * Paints the art before handing out its lease and the round's draw function, so a failed painting
 * rejects the load.
 */
import { paintStreet } from '../frames/street/paintStreet';
import type { MiniRoundProps } from '../minigames/miniRound';
import { dashArt } from './art/dashArt';
import { DashRound } from './DashRound';

export async function loadDash() {
  await paintStreet(dashArt);
  return { lease: dashArt.lease, draw: (props: MiniRoundProps) => <DashRound {...props} /> };
}
