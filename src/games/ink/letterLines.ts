/** The lines for a word's letters. A browser makes one space of several on a single line, and two words would look like one. */
export const letterLines = (mask: string): string => mask.replaceAll(' ', '\u00A0');
