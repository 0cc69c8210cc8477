import { useState } from 'react';
import { useSession } from '@/core/session/SessionProvider';
import { readText, writeText } from '@/core/storedJson';
import { type AfterDarkLang, type C2Lang, c2DefaultLang, isAfterDarkLang, latinLang, ownLettersLang } from '../rules/languages';

const C2_KEY = 'couples.c2.lang';
const AFTER_DARK_KEY = 'couples.afterdark.lang';

const latinCards = (profileLangs?: readonly unknown[]) => c2DefaultLang({ saved: readText(C2_KEY), afterDark: readText(AFTER_DARK_KEY), profileLangs });

/** The language of the cards in Latin letters, and how it is chosen. */
export function useC2Lang(): [C2Lang, (lang: C2Lang) => void] {
  const { me } = useSession();
  const [lang, setLang] = useState(() => latinCards(me?.languages));
  return [
    lang,
    (chosen) => {
      writeText(C2_KEY, chosen);
      setLang(chosen);
    },
  ];
}

export function loadLang(): AfterDarkLang {
  const saved = readText(AFTER_DARK_KEY);
  return isAfterDarkLang(saved) ? saved : 'en';
}

export const saveLang = (lang: AfterDarkLang): void => void writeText(AFTER_DARK_KEY, lang);

/** One choice for the whole corner, each game in the letters that it is written in. */
export function chooseLang(lang: AfterDarkLang): void {
  saveLang(lang);
  writeText(C2_KEY, latinLang(lang));
}

/** The language that was chosen anywhere in the corner, or else the one of the profile. */
export const cardLang = (profileLangs?: readonly unknown[]): AfterDarkLang =>
  isAfterDarkLang(readText(AFTER_DARK_KEY)) ? loadLang() : ownLettersLang(latinCards(profileLangs));

export function useCardLang(): [AfterDarkLang, (lang: AfterDarkLang) => void] {
  const { me } = useSession();
  return useState(() => cardLang(me?.languages));
}
