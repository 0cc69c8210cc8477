/*
 * Leaves a puzzle through `goBack`, which is given the hub's route.
 */
import { goBack } from '@/ui/goBack';

export const toPuzzlesHub = (): void => goBack('/puzzles');
