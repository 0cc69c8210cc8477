/** In quotation marks, unless whoever wrote it has set them; a quotation inside takes the single ones. */
export const quoted = (text: string): string =>
  /^[“"][^“”"]*[”"]$/.test(text) ? text : `“${text.replace(/[“"]([^“”"]*)[”"]/g, '‘$1’')}”`;
