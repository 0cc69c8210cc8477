/*
 * Lists the games under a heading for each kind, with order, wording and art taken from shared
 * tables. Each kind is a radio group of its own, though a single choice runs across all of them
 * and is held by the parent.
 */
import { Text, View } from 'react-native';
import { useSSheet } from '../kit/theme';
import { TG_META, type TgGame } from '../rules/togetherGames';
import { GameRow } from './GameRow';
import { TG_ART, TG_ORDER } from './togetherLook';

interface TogetherPickerProps {
  /**
   * With null no row is marked.
   */
  chosen: TgGame | null;
  /** Whether 18+ games are on offer. */
  adults: boolean;
  onChoose: (game: TgGame) => void;
}

/** All Together games, by kind. */
export function TogetherPicker({ chosen, adults, onChoose }: TogetherPickerProps) {
  const s = useSSheet();
  return TG_ORDER.map(({ title, games }) => (
    <View key={title} accessibilityRole="radiogroup" accessibilityLabel={title} style={{ gap: 8 }}>
      <Text style={s.kicker}>{title}</Text>
      {games.map((id) => {
        const { name, rule, adult } = TG_META[id];
        // Without adults an 18+ game stays in the list but locked. A tap on the chosen game is
        // swallowed, so onChoose always means a change.
        return <GameRow key={id} meta={{ name: adult ? `${name} · 18+` : name, line: rule, art: TG_ART[id] }} on={id === chosen} disabled={adult && !adults} onPress={() => id !== chosen && onChoose(id)} />;
      })}
    </View>
  ));
}
