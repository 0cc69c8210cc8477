/*
 * Lets the host choose what the boards are about, and shows everybody else the choice as plain
 * text. The chosen value is owned by the caller: a press reports an id through `onPick`, and the
 * pill lights up when `value` comes back changed. Both views read the same list of options, so
 * their labels cannot drift apart.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { P } from '@/games/rooms/stage/stageLook';
import { TT_CATEGORIES, TT_CATEGORY_LABELS, type TtCategory } from '@/games/top-ten/topTenCategories';
import { F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';

interface TopTenCategoryPickerProps {
  /** Null takes any. */
  value: TtCategory | null;
  /**
   * Decides between the row of pills and the single line of text.
   */
  isHost: boolean;
  onPick: (id: TtCategory | null) => void;
}

/**
 * The entry with null must stay first, because the text view falls back on it. `misc` is left out,
 * so it cannot be picked by hand.
 */
const OPTIONS: readonly { id: TtCategory | null; label: string }[] = [
  { id: null, label: '🎲 Surprise me' },
  ...TT_CATEGORIES.filter((id) => id !== 'misc').map((id) => ({ id, label: TT_CATEGORY_LABELS[id] })),
];

/** What the boards of Top Ten are about. */
export function TopTenCategoryPicker({ value, isHost, onPick }: TopTenCategoryPickerProps) {
  // A value that is not among the options, such as `misc`, reads as “Surprise me”.
  if (!isHost) {
    return (
      <Text style={styles.label}>
        BOARDS · <Text style={styles.chosen}>{(OPTIONS.find(({ id }) => id === value) ?? OPTIONS[0]!).label}</Text>
      </Text>
    );
  }
  // The pills act as one radio group: `aria-checked` tells a screen reader what the colours tell
  // the eye. They are keyed by label, since one id is null, so labels must differ.
  return (
    <View style={styles.box}>
      <Text style={styles.label}>BOARDS</Text>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} role="radiogroup" aria-label="Boards" contentContainerStyle={styles.row}>
        {OPTIONS.map(({ id, label }) => (
          <PressScale
            key={label}
            role="radio"
            aria-checked={id === value}
            feedback="tick"
            onPress={() => onPick(id)}
            style={[styles.pill, id === value && styles.on]}
          >
            <Text style={[styles.text, id === value && styles.chosen]}>{label}</Text>
          </PressScale>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: 6 },
  label: { fontFamily: F.black, fontSize: 11, letterSpacing: 0.9, color: P.dim },
  row: { gap: 6 },
  pill: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 13,
    borderRadius: radius.pill,
    borderWidth: 1.5,
    borderColor: 'transparent',
    backgroundColor: P.card2,
  },
  on: { borderColor: P.accent, backgroundColor: '#1F3A17' },
  text: { fontFamily: F.heavy, fontSize: 13.5, color: P.dim },
  chosen: { color: '#FFFFFF' },
});
