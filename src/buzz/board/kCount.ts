import { compactCount } from '../buzzLabels';
import { wholeCount } from '../buzzReaders';

/** The counts of Buzz rows and panels: 999, 1.2K, 1.5L. */
export const kCount = (n: number): string => compactCount(wholeCount(n)).replace(/k$/, 'K');
