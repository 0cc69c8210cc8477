import { StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn, FadeInDown } from 'react-native-reanimated';
import { SquashPop } from '@/motion/feedback/SquashPop';
import { useCalm } from '@/ui/calm';
import { fitLines } from '@/ui/fitText';
import { F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';

interface ChoicePadProps {
  options: readonly string[];
  picked: number | null;
  disabled: boolean;
  onPick: (index: number) => void;
}

/** Deep enough for white words; green stays with the button that does things. */
const LOOKS = [
  { fill: '#1B69BE', edge: '#0E3F78', glyph: '▲' },
  { fill: '#7B49C9', edge: '#4A2786', glyph: '●' },
  { fill: '#BC2C70', edge: '#741643', glyph: '■' },
  { fill: '#0C7772', edge: '#054A47', glyph: '◆' },
] as const;

export function ChoicePad({ options, picked, disabled, onPick }: ChoicePadProps) {
  const calm = useCalm();
  return (
    <View style={styles.grid}>
      {options.map((option, i) => {
        const { fill, edge, glyph } = LOOKS[i % LOOKS.length]!;
        const on = picked === i;
        return (
          <Animated.View
            key={`${i} ${option}`}
            entering={(calm ? FadeIn : FadeInDown).delay(80 + 50 * i).duration(calm ? 160 : 220)}
            style={styles.cell}
          >
            <SquashPop trigger={on} peak={on ? 1.08 : 1} style={[styles.cellFill, picked !== null && !on && styles.dim]}>
              <PressScale
                aria-label={option}
                aria-selected={on}
                aria-disabled={disabled}
                disabled={disabled}
                onPress={() => onPick(i)}
                style={[styles.option, { backgroundColor: fill, borderBottomColor: edge }, on && styles.on]}
              >
                <Text aria-hidden allowFontScaling={false} style={styles.glyph}>
                  {on ? '✓' : glyph}
                </Text>
                <Text {...fitLines(3, 0.7)} style={[styles.text, option.length > 26 && styles.long]}>
                  {option}
                </Text>
              </PressScale>
            </SquashPop>
          </Animated.View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  cell: { flexGrow: 1, flexBasis: '46%', minHeight: 84 },
  cellFill: { flex: 1 },
  dim: { opacity: 0.35 },
  option: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 12,
    paddingTop: 18,
    paddingBottom: 8,
    borderRadius: radius.md,
    borderBottomWidth: 4,
  },
  on: { borderWidth: 3, borderBottomWidth: 4, borderColor: '#FFFFFF', borderBottomColor: '#FFFFFF' },
  glyph: { position: 'absolute', top: 7, left: 11, fontFamily: F.black, fontSize: 13, color: 'rgba(255,255,255,0.85)' },
  text: { fontFamily: F.heavy, fontSize: 17, lineHeight: 21, textAlign: 'center', color: '#FFFFFF' },
  long: { fontSize: 14.5, lineHeight: 18 },
});
