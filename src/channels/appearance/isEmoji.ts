/*
 * Tells emoji from other text by quick tests on length and characters, then by counting graphemes;
 * plain digits and letters are refused even inside a longer sequence.
 */
import { splitGraphemes } from '@/motion/splitGraphemes';

const MAX_UNITS = 16;
const NEVER = /[A-Za-z0-9<>&"'`\s\\/]/;
const PICTURE = /[\p{Extended_Pictographic}\p{Regional_Indicator}]/u;

/** One emoji, or two side by side. */
export const isEmoji = (value: unknown): value is string =>
  typeof value === 'string' &&
  value.length <= MAX_UNITS &&
  !NEVER.test(value) &&
  PICTURE.test(value) &&
  splitGraphemes(value).length <= 2;
