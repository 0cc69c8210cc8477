/** A text in the languages that it was written in; English always. */
export type Texts<Lang extends string = string> = { en: string } & Partial<Record<Lang, string>>;

/** The text in that language, or else in English. */
export const t = (map: Readonly<Partial<Record<string, string>>> & { en: string }, lang: string): string =>
  (Object.hasOwn(map, lang) && map[lang]) || map.en;

/** The languages of the after-dark cards, in their own letters. */
export const LANGS = [
  { id: 'en', label: 'English' },
  { id: 'hi', label: 'Hinglish' },
  { id: 'te', label: 'తెలుగు' },
  { id: 'ta', label: 'தமிழ்' },
] as const;

export type AfterDarkLang = (typeof LANGS)[number]['id'];

export const isAfterDarkLang = (value: unknown): value is AfterDarkLang => LANGS.some(({ id }) => id === value);

/** The languages of the other cards, all in Latin letters. */
export const C2_LANGS = [
  { id: 'en', label: 'English' },
  { id: 'hi', label: 'Hinglish' },
  { id: 'tg', label: 'Tenglish' },
] as const;

export type C2Lang = (typeof C2_LANGS)[number]['id'];

export const isC2Lang = (value: unknown): value is C2Lang => C2_LANGS.some(({ id }) => id === value);

/** The games whose cards are written in each language's own letters; all others use Latin ones. */
export const hasOwnLetters = (game: string): boolean => game === 'envelope' || game === 'cups' || game === 'fantasy';

/** Those in which a game's cards are written. */
export const langsOf = (game: string): readonly { id: string; label: string }[] =>
  hasOwnLetters(game) ? LANGS : game === 'futuremap' || game === 'heartbeat' ? C2_LANGS : C2_LANGS.slice(0, 1);

export const latinLang = (lang: string): C2Lang => (lang === 'hi' ? 'hi' : lang === 'te' ? 'tg' : 'en');
export const ownLettersLang = (lang: C2Lang): AfterDarkLang => (lang === 'tg' ? 'te' : lang);

/** The language of a game's own texts for two who have chosen that one: all of them speak as the cards do. */
export const gameLang = (game: string, lang: AfterDarkLang): AfterDarkLang | C2Lang =>
  hasOwnLetters(game) ? lang : langsOf(game).length > 1 ? latinLang(lang) : 'en';

export const c2t = t;

interface LangHints {
  saved?: unknown;
  afterDark?: unknown;
  profileLangs?: readonly unknown[];
}

/** The language that somebody chose, here or anywhere else in the app. */
export function c2DefaultLang({ saved, afterDark, profileLangs = [] }: LangHints): C2Lang {
  if (isC2Lang(saved)) return saved;
  if (afterDark === 'hi') return 'hi';
  if (afterDark === 'te') return 'tg';
  const spoken = new Set(profileLangs.map((lang) => (typeof lang === 'string' ? lang.toLowerCase() : '')));
  if (spoken.has('telugu') || spoken.has('te')) return 'tg';
  return spoken.has('hindi') || spoken.has('hi') ? 'hi' : 'en';
}
