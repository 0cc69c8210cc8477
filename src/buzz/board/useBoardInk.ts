import { makeThemed } from '@/ui/theme';
import { ORANGE } from './boardColors';

/** The orange of Buzz where it must be read: in words and lines, and as a fill under white words. */
export const useBoardInk = makeThemed((c, scheme) => ({ ink: scheme === 'light' ? c.orange : ORANGE, fill: c.orange }));
