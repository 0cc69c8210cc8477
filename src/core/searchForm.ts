/** A text as searches compare it: phones curl the apostrophe of D'Souza, and write one Indian letter in different ways. */
export const searchForm = (text: string): string => text.toLowerCase().normalize('NFC').replaceAll('’', "'");
