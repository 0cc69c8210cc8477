/**
 * Finds the word for a combo; the steps must descend, since find takes the first match.
 */
const WORDS = [
  [15, 'BHAGWAN MODE 👑'],
  [10, 'RUKNA MANA HAI ⚡'],
  [7, 'AAG LAGA DI 🔥'],
  [5, 'ON FIRE 🔥'],
  [3, 'BADHIYA! ✨'],
  [2, 'NICE!'],
] as const;

export const comboWord = (combo: number): string => WORDS.find(([from]) => combo >= from)?.[1] ?? '';
