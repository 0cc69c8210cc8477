import { C } from '@/ui/tokens';

/** By the level of a group. */
export const JODI_COLORS = [C.yellow, C.green, C.blue, C.purple] as const;
