/** At most so many characters, an emoji counting as one. */
export const firstLetters = (text: string, max: number): string => Array.from(text).slice(0, max).join('');
