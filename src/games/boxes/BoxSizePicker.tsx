/*
 * Offers the sizes of the ladder as one radio group and reports a press through onPick. It keeps
 * no state: the chosen size and the progress come from the caller. With a preview height each
 * choice shows a small board, without one a plain tile with its number.
 */
import { StyleSheet, Text, View } from 'react-native';
import { fitOne } from '@/ui/fitText';
import { C, F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { BOX_LADDER, boxSizeLabel, ladderNext } from './boxGrid';
import { BoxPreview } from './BoxPreview';

/**
 * Keyed by size, so a size new to the ladder needs a name here too, or its tile shows none.
 */
const NAMES: Record<number, string> = { 9: 'Quick', 12: 'Warm-up', 16: 'Classic', 20: 'Epic' };

interface BoxSizePickerProps {
  value: number;
  /** The largest size that was finished; left out where nobody climbs. */
  ladder?: number;
  disabled?: boolean;
  /** Shows each board this high. */
  preview?: number;
  onPick: (size: number) => void;
}

export function BoxSizePicker({ value, ladder, disabled = false, preview, onPick }: BoxSizePickerProps) {
  return (
    <View role="radiogroup" aria-label="Board" style={[styles.row, preview !== undefined && styles.wraps]}>
      {BOX_LADDER.map((size) => {
        const on = size === value;
        // Every size up to the largest finished one counts as cleared: a ladder of 12 ticks both 9
        // and 12. Without a ladder there are no badges at all.
        const cleared = ladder !== undefined && size <= ladder;
        // At most one size is next, and never one that is cleared, so a tile carries a single
        // badge.
        const next = ladder !== undefined && !cleared && size === ladderNext(ladder);
        const label = boxSizeLabel(size);
        // When disabled, only the sizes not chosen fade, so the current one stays easy to read.
        // The chosen style comes after the page style, because both set the border and the
        // background and the later one wins.
        return (
          <PressScale
            key={size}
            role="radio"
            aria-checked={on}
            aria-disabled={disabled}
            disabled={disabled}
            aria-label={`${size} boxes, ${label}${cleared ? ', cleared' : next ? ', next up' : ''}`}
            feedback="tick"
            sound="tap"
            onPress={() => onPick(size)}
            style={[styles.size, preview !== undefined && styles.page, on && (preview === undefined ? styles.on : styles.chosen), disabled && !on && { opacity: 0.55 }]}
          >
            {preview === undefined ? (
              <>
                <Text allowFontScaling={false} style={styles.number}>
                  {size}
                </Text>
                <Text {...fitOne(0.7)} style={styles.name}>
                  {label}
                </Text>
                <Text {...fitOne(0.7)} style={styles.name}>
                  {NAMES[size]}
                </Text>
              </>
            ) : (
              <>
                <BoxPreview n={size} height={preview} />
                <Text {...fitOne(0.7)} style={styles.title}>
                  {size} · {NAMES[size]}
                </Text>
              </>
            )}
            {(cleared || next) && (
              <Text allowFontScaling={false} style={[styles.badge, next && styles.next]}>
                {cleared ? '✓' : 'NEXT'}
              </Text>
            )}
          </PressScale>
        );
      })}
    </View>
  );
}

/**
 * Two pages of 47% fit in a row and a third wraps, with the last 6% left for the gap. Pages keep a
 * transparent border, so choosing one colours it without a shift. The badge hangs over the corner
 * through its negative top and right.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  size: {
    flex: 1,
    alignItems: 'center',
    paddingVertical: 10,
    paddingHorizontal: 3,
    borderRadius: radius.lg,
    borderWidth: 2,
    borderColor: 'rgba(255,255,255,0.18)',
    backgroundColor: 'rgba(255,255,255,0.08)',
  },
  on: { borderColor: C.green, backgroundColor: '#1D3319' },
  wraps: { flexWrap: 'wrap' },
  page: { flexBasis: '47%', gap: 4, borderColor: 'transparent', backgroundColor: 'rgba(255,255,255,0.1)' },
  chosen: { borderColor: C.blue, backgroundColor: 'rgba(36,147,242,0.28)' },
  title: { fontFamily: F.black, fontSize: 15, lineHeight: 20, color: C.white },
  number: { fontFamily: F.display, fontSize: 28, lineHeight: 34, color: C.white },
  name: { fontFamily: F.heavy, fontSize: 11, lineHeight: 15, color: 'rgba(255,255,255,0.8)' },
  badge: {
    position: 'absolute',
    top: -8,
    right: -4,
    overflow: 'hidden',
    paddingHorizontal: 6,
    paddingVertical: 1,
    borderRadius: 9,
    fontFamily: F.black,
    fontSize: 10.5,
    color: C.white,
    backgroundColor: C.greenDark,
  },
  next: { color: C.ink, backgroundColor: C.yellow },
});
