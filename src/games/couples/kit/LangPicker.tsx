/*
 * Radio chips for the language of the cards, in two sets: the after-dark languages and the smaller
 * choice for other games. Callers speak AfterDarkLang throughout; GameLangPicker picks the set for
 * a game and converts on the way in and on the way out. Each choice is stored through chooseLang
 * before the caller hears of it.
 */
import { View } from 'react-native';
import { type AfterDarkLang, type C2Lang, C2_LANGS, hasOwnLetters, LANGS, langsOf, latinLang, ownLettersLang } from '../rules/languages';
import { chooseLang } from './c2Lang';
import { Chip } from './Chip';
import { useSSheet } from './theme';

interface PickerProps<Lang> {
  lang: Lang;
  onChange: (lang: Lang) => void;
}

/**
 * Holds no choice of its own: the chip that is on follows `lang`, so the caller has to pass the
 * new value back.
 */
function Languages<Lang extends string>({ langs, lang, onChange }: PickerProps<Lang> & { langs: readonly { id: Lang; label: string }[] }) {
  const s = useSSheet();
  return (
    <View accessibilityRole="radiogroup" accessibilityLabel="Language" style={s.wrap}>
      {langs.map(({ id, label }) => (
        <Chip key={id} radio label={label} on={id === lang} onPress={() => onChange(id)} />
      ))}
    </View>
  );
}

const C2LangPicker = (props: PickerProps<C2Lang>) => <Languages {...props} langs={C2_LANGS} />;

/** Of the after-dark cards; it remembers the choice by itself. */
export function LangPicker({ lang, onChange }: PickerProps<AfterDarkLang>) {
  const choose = (chosen: AfterDarkLang) => {
    chooseLang(chosen);
    onChange(chosen);
  };
  return <Languages langs={LANGS} lang={lang} onChange={choose} />;
}

/** The languages of a game's cards, where there is more than one. */
export function GameLangPicker({ game, lang, onChange }: PickerProps<AfterDarkLang> & { game: string }) {
  if (hasOwnLetters(game)) return <LangPicker lang={lang} onChange={onChange} />;
  // With one language or none there is nothing to choose, so no row is drawn.
  if (langsOf(game).length < 2) return null;
  // The chips answer with a C2Lang, while the store and the caller expect an AfterDarkLang, so
  // both get the converted value.
  const choose = (chosen: C2Lang) => {
    chooseLang(ownLettersLang(chosen));
    onChange(ownLettersLang(chosen));
  };
  return <C2LangPicker lang={latinLang(lang)} onChange={choose} />;
}
