/*
 * Draws one theme as a radio card: a preview, a row with icon, label and check mark, and a hint.
 * The parent says whether it is selected and receives the press; the card keeps nothing. Styles
 * come in two sets: layout holds what is the same in every scheme, and useStyles what takes its
 * colours from the theme.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Icon, type IconName } from '@/art/Icon';
import { fitLines } from '@/ui/fitText';
import { haptic } from '@/ui/touch/haptic';
import { makeStyles, THEME_LABEL, type ThemeMode, useColors } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { Mini } from './Mini';

interface ThemeCardProps {
  mode: ThemeMode;
  icon: IconName;
  hint: string;
  selected: boolean;
  /**
   * Matters to the system card alone, whose second half shows Night when this is true and Dark
   * otherwise.
   */
  nightForSystem: boolean;
  onPress: () => void;
}

/** A way to colour the app, shown as it will look. */
export function ThemeCard({ mode, icon, hint, selected, nightForSystem, onPress }: ThemeCardProps) {
  const styles = useStyles();
  const { accent, textInverse, textMuted } = useColors();
  const label = THEME_LABEL[mode];
  return (
    <Pressable
      role="radio"
      aria-checked={selected}
      aria-selected={selected}
      aria-label={`${label}. ${hint}`}
      onPress={() => {
        // The chosen theme stays quiet: no tick, and no second call for the same mode.
        if (selected) return;
        haptic.tick();
        onPress();
      }}
      style={({ pressed }) => [styles.card, selected && styles.selected, pressed && layout.pressed]}
    >
      <View style={layout.preview}>
        {mode === 'system' ? (
          <>
            <Mini scheme="light" />
            <Mini scheme={nightForSystem ? 'night' : 'dark'} />
          </>
        ) : (
          <Mini scheme={mode} />
        )}
      </View>
      <View style={layout.row}>
        <Icon name={icon} size={18} active={mode === 'night'} color={selected ? accent : textMuted} />
        <Text {...fitLines(2)} style={styles.label}>
          {label}
        </Text>
        <View style={[styles.mark, selected && styles.marked]}>
          {selected && <Icon name="check" size={12} weight="bold" color={textInverse} />}
        </View>
      </View>
      <Text {...fitLines(2)} style={styles.hint}>
        {hint}
      </Text>
    </Pressable>
  );
}

/**
 * The Minis bring no height of their own beyond flexing, so the preview fixes one for them to
 * fill.
 */
const layout = StyleSheet.create({
  pressed: { opacity: 0.85 },
  preview: { height: 132, flexDirection: 'row', borderRadius: radius.xs, overflow: 'hidden' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 5, marginTop: 8 },
});

/**
 * Two cards fit in a row: twice 47.5% is 95%, and the 5% left holds the gap of 12 from a width of
 * 240 up. The border is 2 wide in both states, so selecting a card changes its colour and moves
 * nothing.
 */
const useStyles = makeStyles((c) => ({
  card: {
    flexGrow: 1,
    flexBasis: '47.5%',
    minWidth: '47.5%',
    gap: 4,
    padding: 8,
    borderRadius: radius.lg,
    borderWidth: 2,
    borderColor: c.border,
    backgroundColor: c.surface,
  },
  selected: { borderColor: c.accent },
  label: { flex: 1, minWidth: 0, fontFamily: F.black, fontSize: 13, color: c.text },
  hint: { fontFamily: F.semi, fontSize: 12, color: c.textMuted },
  mark: { width: 22, height: 22, alignItems: 'center', justifyContent: 'center', borderRadius: 11, borderWidth: 2, borderColor: c.borderStrong },
  marked: { borderColor: c.accent, backgroundColor: c.accent },
}));
