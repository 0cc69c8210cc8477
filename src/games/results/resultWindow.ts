import { createContext } from 'react';

/** How much of a result is in sight at once, where it scrolls above a dock. */
export const ResultWindow = createContext(Infinity);
