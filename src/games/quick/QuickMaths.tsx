/*
 * Hands MathRound to MiniShell as a component, under the id quick-maths.
 */
import { MiniShell } from '../minigames/MiniShell';
import { MathRound } from './maths/MathRound';

export const QuickMaths = () => <MiniShell id="quick-maths" Round={MathRound} />;
