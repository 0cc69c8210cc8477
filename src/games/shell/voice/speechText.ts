import { cutAt } from '@/core/cutAt';

const MOST = 600;

/** What is read: stage directions in brackets are not. */
export const spokenText = (text: string): string => cutAt(text.replaceAll(/\[[^\]]*\]/g, ' ').replaceAll(/\s+/g, ' ').trim(), MOST);

export type SpeechLang = 'te' | 'ta' | 'hi' | 'en' | 'hinglish';

const LANGS: readonly string[] = ['en', 'hi', 'te', 'ta', 'hinglish'] satisfies SpeechLang[];
const NAMES = [['hindi', 'hi'], ['telugu', 'te'], ['tamil', 'ta'], ['english', 'en']] as const; // prettier-ignore

export function detectLang(text: string): SpeechLang {
  if (/[\u0C00-\u0C7F]/.test(text)) return 'te';
  if (/[\u0B80-\u0BFF]/.test(text)) return 'ta';
  return /[\u0900-\u097F]/.test(text) ? 'hi' : 'en';
}

export const isSpeechLang = (lang: string): lang is SpeechLang => LANGS.includes(lang);

/** The player's own choice first, then the game's, then what the letters say. */
export function resolveLang(text: string, hint: string | undefined, preferred: string): string {
  if (preferred !== 'auto') return preferred;
  const asked = (hint ?? '').toLowerCase();
  if (isSpeechLang(asked)) return asked;
  return NAMES.find(([name]) => asked.startsWith(name))?.[1] ?? detectLang(text);
}
