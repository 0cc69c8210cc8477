import { firstLetters } from '@/core/firstLetters';

/** What may be typed: digits, a point and commas for numbers. */
export const typedAnswer = (text: string, numeric: boolean): string =>
  numeric ? text.replace(/[^\d.,]/g, '').slice(0, 14) : firstLetters(text, 40);

export const isAnswer = (text: string, numeric: boolean): boolean =>
  numeric ? /^\d[\d,]*(?:\.\d+)?$/.test(text.trim()) : text.trim() !== '';
