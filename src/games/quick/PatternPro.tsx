/*
 * Hands PatternRound to MiniShell as a component, under the id pattern-pro.
 */
import { MiniShell } from '../minigames/MiniShell';
import { PatternRound } from './pattern/PatternRound';

export const PatternPro = () => <MiniShell id="pattern-pro" Round={PatternRound} />;
