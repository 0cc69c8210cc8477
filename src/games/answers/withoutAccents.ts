/** Without what people leave out or write in two ways: accents, the dots below Indian letters, invisible joiners, and ँ for ं. */
export const withoutAccents = (text: string): string =>
  text
    .normalize('NFKD')
    .replace(/[\u0300-\u036f\u093c\u09bc\u0a3c\u0abc\u0b3c\u0cbc\u200c\u200d]/g, '')
    .replaceAll('\u0901', '\u0902');
