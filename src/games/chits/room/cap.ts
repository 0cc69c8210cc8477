/** For a name, or "you", that begins a sentence. */
export const cap = (text: string): string => text.slice(0, 1).toUpperCase() + text.slice(1);
