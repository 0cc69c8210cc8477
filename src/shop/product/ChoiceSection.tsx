/*
 * Draws the picker card of a product page: colour swatches, size chips and a quantity stepper,
 * each left out when there is nothing to pick. It keeps no selection of its own: values come from
 * the choice object and presses go back through its setters, so the next render shows the new
 * state. The size chips are worked out afresh for the chosen colour and share one width taken from
 * the window.
 */
import type { ReactNode } from 'react';
import { Text, useWindowDimensions, View } from 'react-native';
import { clamp } from '@/core/clamp';
import type { ShopProduct } from '@/core/records/shopProduct';
import { makeStyles } from '@/ui/theme';
import { PressScale } from '@/ui/touch/PressScale';
import { radius, typo } from '@/ui/tokens';
import { SizeChip, Stepper, Swatch } from './choicePieces';
import { sizeChips } from './choices';
import type { Choice } from './useChoice';

/**
 * The sizes style uses the same gap, so the width worked out below agrees with the layout.
 */
const GAP = 8;
/** Left and right of the chips. */
const BESIDE = 72;

/** Up to five in a row. */
const chipWidth = (window: number, count: number) => {
  // BESIDE is the page's padding of 20 plus the card's 16, on both sides. In a window of 390,
  // seven sizes make a row of five: (390 - 72 - 32) / 5 is 57.2, so 57 each. Rounding up instead
  // could push the fifth chip onto the next row. Three sizes would get 100 each and are held at
  // 64.
  const row = Math.min(5, count);
  return clamp(Math.floor((window - BESIDE - GAP * (row - 1)) / row), 44, 64);
};

interface ChoiceSectionProps {
  p: ShopProduct;
  choice: Choice;
  /**
   * Null leaves the size guide link out.
   */
  onSizeGuide: (() => void) | null;
}

/** Colour, size and how many. */
export function ChoiceSection({ p, choice, onSizeGuide }: ChoiceSectionProps) {
  const styles = useStyles();
  const width = chipWidth(useWindowDimensions().width, p.sizes.length);
  const { color, size, quantity, max, soldOut, colorIsOut, setColor, setSize, setQuantity } = choice;
  // The stepper is hidden when sold out, so without colours and sizes the card would be empty. The
  // return stands after the hooks because React needs them to run in the same order on each
  // render.
  if (soldOut && p.colors.length + p.sizes.length === 0) return null;
  return (
    <View style={styles.card}>
      {p.colors.length > 0 && (
        <Part title="Colour" chosen={color}>
          <View role="radiogroup" aria-label="Colour" style={styles.swatches}>
            {p.colors.map(({ name, hex }) => (
              <Swatch key={name} hex={hex} name={name} active={name === color} out={colorIsOut(name)} onPress={() => setColor(name)} />
            ))}
          </View>
        </Part>
      )}
      {p.sizes.length > 0 && (
        <Part
          title="Size"
          chosen={size}
          side={
            onSizeGuide && (
              <PressScale role="button" aria-label="Size guide" hitSlop={14} onPress={onSizeGuide}>
                <Text style={styles.guide}>Size guide</Text>
              </PressScale>
            )
          }
        >
          <View role="radiogroup" aria-label="Size" style={styles.sizes}>
            {sizeChips(p.sizes, p.variants, color, p.colors.length > 0, p.stock, p.lowStockThreshold).map((entry) => (
              <SizeChip
                key={entry.size}
                label={entry.size}
                hint={entry.label}
                active={entry.size === size}
                disabled={entry.disabled}
                width={width}
                onPress={() => setSize(entry.size)}
              />
            ))}
          </View>
        </Part>
      )}
      {!soldOut && (
        <View style={styles.row}>
          <Text style={styles.title}>Quantity</Text>
          <Stepper value={quantity} min={1} max={max} onChange={setQuantity} />
        </View>
      )}
    </View>
  );
}

/**
 * The title takes the free width, which pushes side to the right edge. The chosen value is nested
 * in the title's Text so that both wrap as one line of words.
 */
function Part({ title, chosen, side, children }: { title: string; chosen: string | null; side?: ReactNode; children: ReactNode }) {
  const styles = useStyles();
  return (
    <View style={styles.part}>
      <View style={styles.row}>
        <Text style={[styles.title, styles.fill]}>
          {title}
          {chosen !== null && <Text style={styles.chosen}> · {chosen}</Text>}
        </Text>
        {side}
      </View>
      {children}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  card: { gap: 16, padding: 16, borderRadius: radius.lg, backgroundColor: c.surface },
  part: { gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  fill: { flex: 1 },
  title: { ...typo.headline, color: c.text },
  chosen: { ...typo.caption, fontSize: 15, color: c.textMuted },
  guide: { ...typo.captionStrong, color: c.link },
  swatches: { flexDirection: 'row', flexWrap: 'wrap', gap: 4, marginLeft: -6 },
  sizes: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP },
}));
