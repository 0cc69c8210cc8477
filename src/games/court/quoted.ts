/** In quotation marks; a quotation inside takes the single ones. */
export const quoted = (text: string): string => `“${text.replace(/[“"]([^“”"]*)[”"]/g, '‘$1’')}”`;
