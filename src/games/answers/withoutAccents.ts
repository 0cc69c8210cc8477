/** Without what people leave out or write in two ways: accents, the dots below Indian letters, what is unseen in emoji, and ँ for ं. */
export const withoutAccents = (text: string): string =>
  text
    .normalize('NFKD')
    .replace(/[\u0300-\u036f\u093c\u09bc\u0a3c\u0abc\u0b3c\u0cbc]|[\u200c-\u200d]|\ufe0f/g, '')
    .replaceAll('\u0901', '\u0902');
