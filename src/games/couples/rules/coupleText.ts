import type { TextCheck } from './textCheck';

export const NON_EXPLICIT_HINT = 'Keep it flirty, sweet or funny — nothing explicit, no alcohol, nothing that could hurt.';

/**
 * Up to three letters: a word of its own. Four: how a word begins. Longer ones are found anywhere, also across spaces, so some are
 * cut to four letters on purpose: "who reads", "open is" and "a bit cheesy" are innocent.
 */
export const COUPLE_BANNED_WORDS: readonly string[] = [
  'sex', 'cum', 'porn', 'nude', 'nake', 'dick', 'boob', 'tits', 'peni', 'rape',
  'pussy', 'vagina', 'blowjob', 'handjob', 'orgasm', 'masturbate', 'horny', 'clitoris', 'erection', 'ejaculate', 'lingerie', 'vibrator', 'genitals',
  'intercourse', 'foreplay', 'striptease', 'pornhub',
  'fuck', 'slut', 'bitc', 'whor', 'bastard', 'asshole', 'motherfucker', 'faggot',
  'mc', 'bc', 'lund', 'laud', 'lavd', 'lanj', 'bhos', 'lodu',
  'madarchod', 'behenchod', 'bhenchod', 'bahenchod', 'chutiya', 'chootiya', 'gandu', 'gaandu', 'haramzada', 'haramkhor', 'bhadwa',
  'thevdiya', 'thevidiya', 'pundai', 'koothi', 'thayoli', 'erripuka',
  'drunk', 'vodka', 'whisky', 'beer', 'shots', 'weed', 'drug',
  'knife', 'choke', 'slap', 'hurt', 'blood',
]; // prettier-ignore

const SIGNS: Partial<Record<string, string>> = { '@': 'a', '4': 'a', '3': 'e', '1': 'i', '!': 'i', '|': 'i', '0': 'o', $: 's', '5': 's', '7': 't' };

function holdsBanned(text: string): boolean {
  const plain = text.toLowerCase().replace(/[@431!|0$57]/g, (sign) => SIGNS[sign] ?? sign);
  const tokens = plain.split(/[^\u0900-\u0DFFa-z]+/);
  const letters = plain.replace(/[^a-z]/g, '');
  return COUPLE_BANNED_WORDS.some((word) => {
    if (word.length <= 3) return tokens.includes(word);
    return tokens.some((token) => token.startsWith(word)) || (word.length >= 5 && letters.includes(word));
  });
}

/** What one partner writes for the other; send the text that comes back, never what was typed. */
export function checkCoupleText(typed: string, max = 120): TextCheck {
  const text = typed.replace(/\s+/g, ' ').trim();
  const reason = refusal(text, max);
  return reason ? { ok: false, reason } : { ok: true, text };
}

function refusal(text: string, max: number): string | null {
  if (text.length < 4) return 'Write a little more (4+ characters).';
  if (text.length > max) return `Keep it under ${max} characters.`;
  if (/https?:|www\.|\.com\b|@\w/i.test(text)) return 'No links or handles, please.';
  if (/\d{6}/.test(text)) return 'No phone numbers, please.';
  return holdsBanned(text) ? `That one is too spicy for this deck. ${NON_EXPLICIT_HINT}` : null;
}
