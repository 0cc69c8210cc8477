/*
 * Hands ChaiRound to MiniShell as a component, under the id chai-chase.
 */
import { MiniShell } from '../minigames/MiniShell';
import { ChaiRound } from './chai/ChaiRound';

export const ChaiChase = () => <MiniShell id="chai-chase" Round={ChaiRound} />;
