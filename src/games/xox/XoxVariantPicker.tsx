/*
 * Draws the variants as a group of radio tiles, each with a small board and its title. The choice
 * is the caller's: `value` marks one tile and a press reports the variant through `onPick`. The
 * layout sets the size of the boards, how much text a tile has and whether the tiles wrap.
 */
import { type StyleProp, StyleSheet, Text, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { dense, fitOne } from '@/ui/fitText';
import { C, F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { MiniBoard } from './MiniBoard';
import { XOX_META, XOX_VARIANTS, type XoxVariant } from './xoxVariants';

interface XoxVariantPickerProps {
  value: XoxVariant;
  onPick: (variant: XoxVariant) => void;
  disabled?: boolean;
  /** Four pages to choose from, four tiles among other settings, or one narrow row. */
  layout?: 'list' | 'grid' | 'row';
  style?: StyleProp<ViewStyle>;
}

export function XoxVariantPicker({ value, onPick, disabled = false, layout = 'list', style }: XoxVariantPickerProps) {
  // In the list a window up to 640 high gives boards of 84, one of 760 gives 84 + 120 / 2.4 = 134,
  // and from about 799 on the cap of 150 holds.
  const { height } = useWindowDimensions();
  // Whatever a taller phone has to spare goes to the boards.
  const preview = { list: Math.min(150, Math.max(84, 84 + (height - 640) / 2.4)), grid: 40, row: 40 }[layout];
  return (
    <View role="radiogroup" aria-label="Variant" style={[styles.group, layout !== 'row' && styles.wraps, style]}>
      {XOX_VARIANTS.map((v) => {
        const on = v === value;
        // In the list the label speaks the full rule although the tile shows the short text. While
        // disabled, the chosen tile keeps its full opacity, so that the choice can still be read.
        const { title, rule, short } = XOX_META[v];
        return (
          <PressScale
            key={v}
            role="radio"
            aria-checked={on}
            aria-disabled={disabled}
            aria-label={`${title}. ${layout === 'list' ? rule : short}`}
            disabled={disabled}
            feedback="tick"
            onPress={() => onPick(v)}
            style={[styles.item, styles[layout], on && styles.on, disabled && !on && { opacity: 0.55 }]}
          >
            <MiniBoard v={v} size={preview} />
            <View style={layout === 'grid' ? styles.words : styles.under}>
              <Text {...fitOne(0.6)} style={[styles.title, layout === 'row' && styles.small, layout !== 'grid' && styles.centred]}>
                {title}
              </Text>
              {layout !== 'row' && (
                <Text {...dense} numberOfLines={layout === 'grid' ? 2 : undefined} style={[styles.rule, layout === 'list' && styles.centred]}>
                  {short}
                </Text>
              )}
            </View>
          </PressScale>
        );
      })}
    </View>
  );
}

/**
 * Two tiles of 48.6% leave 2.8% of the width for the gap of 8, which is enough once the group is
 * about 286 wide; below that each tile takes its own row. The border is there from the start,
 * though transparent, so choosing a tile doesn't shift its content.
 */
const styles = StyleSheet.create({
  group: { flexDirection: 'row', gap: 8 },
  wraps: { flexWrap: 'wrap' },
  item: { borderRadius: radius.lg, borderWidth: 2, borderColor: 'transparent', backgroundColor: 'rgba(255,255,255,0.1)', padding: 8 },
  list: { width: '48.6%', flexGrow: 1, alignItems: 'center', gap: 6, paddingVertical: 10 },
  grid: { width: '48.6%', flexDirection: 'row', alignItems: 'center', gap: 8 },
  row: { flex: 1, alignItems: 'center', gap: 5, paddingHorizontal: 4 },
  on: { borderColor: C.pink, backgroundColor: 'rgba(245,76,155,0.24)' },
  words: { flex: 1, minWidth: 0 },
  under: { alignSelf: 'stretch' },
  title: { flexShrink: 1, fontFamily: F.black, fontSize: 16, lineHeight: 20, color: C.white },
  small: { fontSize: 12, lineHeight: 15 },
  centred: { textAlign: 'center' },
  rule: { fontFamily: F.semi, fontSize: 12.5, lineHeight: 16, color: 'rgba(255,255,255,0.85)' },
});
