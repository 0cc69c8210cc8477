/** Where the last letter of a word stands, past blanks, digits and marks; -1 for none. */
export const markedAt = (word: string): number => word.search(/[a-z][^a-z]*$/i);
