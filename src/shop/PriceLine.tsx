/*
 * Lays out a price with its crossed-out full price and the saving. `priceBlock` prepares the texts
 * and the label for screen readers, `SIZES` supplies the measurements, and the component joins the
 * two.
 */
import { memo } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { dense } from '@/ui/fitText';
import { makeStyles } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { priceBlock } from './prices';

/**
 * The names don't run in order of size: `md` has the smallest figures of the three, with a price
 * of 15 against 17 for `sm`.
 */
const SIZES = {
  sm: { price: 17, mrp: 12, gap: 5 },
  md: { price: 15, mrp: 11.5, gap: 4 },
  lg: { price: 26, mrp: 16, gap: 8 },
};

interface PriceLineProps {
  price: number | string;
  mrp?: number | null;
  size?: keyof typeof SIZES;
  priceColor?: string;
  style?: StyleProp<ViewStyle>;
}

/** The price, what it would be, and what that saves; read out as one. */
export const PriceLine = memo(function PriceLine({ price, mrp, size = 'sm', priceColor, style }: PriceLineProps) {
  const styles = useStyles();
  // `full` and `off` may be null independently of each other, and each is then left out. The outer
  // view is a single accessible element, so `a11y` has to say everything that the separate texts
  // show.
  const { price: pays, mrp: full, off, a11y } = priceBlock(price, mrp);
  // The line height of the price follows its font size: 26 gives 33.8.
  const { price: large, mrp: small, gap } = SIZES[size];
  return (
    <View accessible accessibilityRole="text" aria-label={a11y} style={[styles.line, { columnGap: gap }, style]}>
      <Text {...dense} numberOfLines={1} style={[styles.price, { fontSize: large, lineHeight: large * 1.3 }, priceColor !== undefined && { color: priceColor }]}>
        {pays}
      </Text>
      {full !== null && (
        <Text {...dense} numberOfLines={1} style={[styles.mrp, { fontSize: small }]}>
          {full}
        </Text>
      )}
      {off !== null && (
        <Text {...dense} numberOfLines={1} style={[styles.off, { fontSize: small }]}>
          {off}
        </Text>
      )}
    </View>
  );
});

const useStyles = makeStyles((c) => ({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline' },
  price: { fontFamily: F.black, fontVariant: ['tabular-nums'], color: c.text },
  mrp: { fontFamily: F.semi, textDecorationLine: 'line-through', color: c.textMuted },
  off: { fontFamily: F.heavy, color: c.success },
}));
