/**
 * Turns a question into a short id by which the bank and the import recognise repeats. Prompt and
 * answer are reduced to bare words, joined with category and language just as given, and mixed
 * into two 32-bit numbers.
 */
type Hashed = { [field in 'category' | 'language' | 'prompt' | 'answer']?: string | number | null };

const plain = (value: string | number | null | undefined): string =>
  String(value ?? '')
    .normalize('NFKD')
    .toLowerCase()
    .replace(/[\u0300-\u036F]/g, '')
    .replace(/[!-/:-@[-`{-~‘’“”…–—]/g, ' ')
    .replace(/\s+/g, ' ')
    .trim();

const hex = (word: number): string => word.toString(16).padStart(8, '0');

/** The same for a question however it is spelled: capitals, accents and punctuation don't count. */
export function qbHash({ category, language, prompt, answer }: Hashed): string {
  const key = [category ?? '', language ?? '', plain(prompt), plain(answer)].join('|');
  let h1 = 0xdeadbeef;
  let h2 = 0x41c6ce57;
  for (let i = 0; i < key.length; i += 1) {
    const code = key.charCodeAt(i);
    h1 = Math.imul(h1 ^ code, 2_654_435_761);
    h2 = Math.imul(h2 ^ code, 1_597_334_677);
  }
  h1 = Math.imul(h1 ^ (h1 >>> 16), 2_246_822_507) ^ Math.imul(h2 ^ (h2 >>> 13), 3_266_489_909);
  h2 = Math.imul(h2 ^ (h2 >>> 16), 2_246_822_507) ^ Math.imul(h1 ^ (h1 >>> 13), 3_266_489_909);
  // 21 bits of h2 padded to eight digits, then h1: a q and sixteen digits. Without `>>> 0` h1
  // could print a minus sign.
  return `q${hex(h2 & 0x1f_ffff)}${hex(h1 >>> 0)}`;
}
