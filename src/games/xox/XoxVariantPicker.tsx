import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { dense, fitOne } from '@/ui/fitText';
import { C, F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { MiniBoard } from './MiniBoard';
import { XOX_META, XOX_VARIANTS, type XoxVariant } from './xoxVariants';

interface XoxVariantPickerProps {
  value: XoxVariant;
  onPick: (variant: XoxVariant) => void;
  disabled?: boolean;
  layout?: 'list' | 'grid' | 'row';
  style?: StyleProp<ViewStyle>;
}

const PREVIEW = { list: 44, grid: 34, row: 24 };

export function XoxVariantPicker({ value, onPick, disabled = false, layout = 'list', style }: XoxVariantPickerProps) {
  return (
    <View role="radiogroup" aria-label="Variant" style={[layout !== 'list' && styles.across, layout === 'grid' && styles.wraps, styles.group, style]}>
      {XOX_VARIANTS.map((v) => {
        const on = v === value;
        const { title, rule, short, tag } = XOX_META[v];
        const words = layout === 'list' ? rule : short;
        return (
          <PressScale
            key={v}
            role="radio"
            aria-checked={on}
            aria-disabled={disabled}
            aria-label={`${title}. ${words}`}
            disabled={disabled}
            feedback="tick"
            onPress={() => onPick(v)}
            style={[styles.item, styles[layout], on && styles.on, disabled && !on && { opacity: 0.55 }]}
          >
            <MiniBoard v={v} size={PREVIEW[layout]} on={on} />
            <View style={layout !== 'row' && styles.words}>
              <View style={styles.head}>
                <Text {...fitOne(0.6)} style={[styles.title, layout === 'row' && styles.small, on && styles.light]}>
                  {title}
                </Text>
                {layout === 'list' && (
                  <Text allowFontScaling={false} style={[styles.tag, on && styles.tagOn]}>
                    {tag}
                  </Text>
                )}
              </View>
              {layout !== 'row' && (
                <Text {...dense} numberOfLines={layout === 'list' ? 3 : 2} style={[styles.rule, on && styles.soft]}>
                  {words}
                </Text>
              )}
            </View>
          </PressScale>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  group: { gap: 8 },
  across: { flexDirection: 'row' },
  wraps: { flexWrap: 'wrap' },
  item: { borderRadius: radius.lg, borderWidth: 2, borderColor: C.white, backgroundColor: C.white, padding: 8 },
  list: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  grid: { width: '48.6%', flexDirection: 'row', alignItems: 'center', gap: 8 },
  row: { flex: 1, alignItems: 'center', gap: 5, paddingHorizontal: 4 },
  on: { borderColor: C.pink, backgroundColor: C.ink },
  words: { flex: 1, minWidth: 0 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flexShrink: 1, fontFamily: F.black, fontSize: 16, lineHeight: 20, color: C.ink },
  small: { fontSize: 12, lineHeight: 15 },
  light: { color: C.white },
  tag: {
    overflow: 'hidden',
    paddingHorizontal: 7,
    paddingVertical: 2,
    borderRadius: 9,
    fontFamily: F.black,
    fontSize: 10.5,
    color: C.ink2,
    backgroundColor: C.polar,
  },
  tagOn: { color: C.white, backgroundColor: C.pink },
  rule: { fontFamily: F.semi, fontSize: 12.5, lineHeight: 16, color: C.ink2 },
  soft: { color: 'rgba(255,255,255,0.85)' },
});
