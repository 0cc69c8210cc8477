import { StyleSheet, Text, View } from 'react-native';
import { Emoji } from '@/art/Emoji';
import { alpha, G, GR, GT } from '@/games/rooms/lobby/gameLook';
import { fitLines } from '@/ui/fitText';
import { sfx } from '@/ui/sound/sfx';
import { F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { DRAW_PACKS } from '../drawPacks';

interface CategoryGridProps {
  value: string;
  onPick: (id: string) => void;
  disabled?: boolean;
  label?: string;
}

const CATEGORIES = [{ id: 'mix', name: 'Mix', emoji: '🎲' }, ...Object.values(DRAW_PACKS)];

/** What the words are about. */
export function CategoryGrid({ value, onPick, disabled = false, label = 'CATEGORY' }: CategoryGridProps) {
  const pick = (id: string) => {
    haptic.tick();
    if (id !== value) sfx.play('tap');
    onPick(id);
  };
  return (
    <View role="radiogroup" aria-label="Category" style={styles.box}>
      <Text style={GT.label}>{disabled ? `${label} · HOST PICKS` : label}</Text>
      <View style={styles.grid}>
        {CATEGORIES.map(({ id, name, emoji }) => (
          <PressScale
            key={id}
            role="radio"
            aria-label={name}
            aria-checked={id === value}
            aria-disabled={disabled}
            disabled={disabled}
            feedback="none"
            onPress={() => pick(id)}
            style={[styles.cell, id === value && styles.on, disabled && id !== value && styles.off]}
          >
            <Emoji e={emoji} size={26} />
            <Text {...fitLines(2, 0.8)} style={styles.name}>
              {name}
            </Text>
          </PressScale>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: 8 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  cell: {
    flexBasis: '30%',
    flexGrow: 1,
    minHeight: 72,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    paddingHorizontal: 4,
    borderRadius: GR.chip,
    borderWidth: 2,
    borderColor: 'transparent',
    backgroundColor: G.raised,
  },
  on: { borderColor: G.accent, backgroundColor: alpha(G.accent, 0.12) },
  off: { opacity: 0.55 },
  name: { fontFamily: F.heavy, fontSize: 12.5, lineHeight: 15, textAlign: 'center', color: G.text },
});
