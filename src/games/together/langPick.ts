import { storage } from '@/platform/storage';
import { defaultLangForDeck, isLangPick, type LangPick } from './langPacks';

const KEY = 'pref.contentLang';

/** One language for all team games, once somebody has chosen. */
export function readLangPick(deckId: string): LangPick {
  try {
    const stored = storage.getItem(KEY);
    if (isLangPick(stored)) return stored;
  } catch {
    // The deck's own language will do.
  }
  return defaultLangForDeck(deckId);
}

export function writeLangPick(lang: LangPick): void {
  try {
    storage.setItem(KEY, lang);
  } catch {
    // It is asked for again next time.
  }
}
