/*
 * Hands MemoryRound to MiniShell as a component, under the id memory-masala.
 */
import { MiniShell } from '../minigames/MiniShell';
import { MemoryRound } from './memory/MemoryRound';

export const MemoryMasala = () => <MiniShell id="memory-masala" Round={MemoryRound} />;
