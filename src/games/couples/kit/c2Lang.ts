import { useState } from 'react';
import { useSession } from '@/core/session/SessionProvider';
import { type AfterDarkLang, type C2Lang, c2DefaultLang, isAfterDarkLang } from '../rules/languages';
import { store } from '../store';

const C2_KEY = 'couples.c2.lang';
const AFTER_DARK_KEY = 'couples.afterdark.lang';

/** The language of the cards in Latin letters, and how it is chosen. */
export function useC2Lang(): [C2Lang, (lang: C2Lang) => void] {
  const { me } = useSession();
  const [lang, setLang] = useState(() => c2DefaultLang({ saved: store.get(C2_KEY), afterDark: store.get(AFTER_DARK_KEY), profileLangs: me?.languages }));
  return [
    lang,
    (chosen) => {
      store.set(C2_KEY, chosen);
      setLang(chosen);
    },
  ];
}

export function loadLang(): AfterDarkLang {
  const saved = store.get(AFTER_DARK_KEY);
  return isAfterDarkLang(saved) ? saved : 'en';
}

export const saveLang = (lang: AfterDarkLang): void => store.set(AFTER_DARK_KEY, lang);
