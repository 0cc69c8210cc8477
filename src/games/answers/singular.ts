/** One of many, as everybody writes it: snakes, butterflies, boxes. Glasses aren't a glass. */
export const singular = (word: string): string =>
  word
    .replace(/ies$/, 'y')
    .replace(/(?<=\w{3}o|ch|sh|x)es$|(?<=[^su])s$/, '');
