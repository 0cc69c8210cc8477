import { readText, writeText } from '@/core/storedJson';
import { defaultLangForDeck, isLangPick, type LangPick } from './langPacks';

const KEY = 'pref.contentLang';

/** One language for all team games, once somebody has chosen. */
export function readLangPick(deckId: string): LangPick {
  const stored = readText(KEY);
  return isLangPick(stored) ? stored : defaultLangForDeck(deckId);
}

export const writeLangPick = (lang: LangPick): void => void writeText(KEY, lang);
