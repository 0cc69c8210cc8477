/*
 * Hands BeatRound to MiniShell as a component, under the id beat-drop.
 */
import { MiniShell } from '../minigames/MiniShell';
import { BeatRound } from './beat/BeatRound';

export const BeatDrop = () => <MiniShell id="beat-drop" Round={BeatRound} />;
