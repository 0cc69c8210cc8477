/*
 * Draws the plain pieces of an auction's floor: headings, dim text, a waiting card with a gavel,
 * the list of bids and a row for a lot that somebody owns. None of them keeps state, and they take
 * finished text, so names and prices are formatted before they get here. The shared look comes
 * from `floor`; the styles below add spacing and the white of the newest bid.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { PopIn } from '@/motion/PopIn';
import { fitLines } from '@/ui/fitText';
import { floor } from './auctionLook';
import { Gavel } from './Gavel';

/** The small pieces of an auction's floor. */

export const SectionTitle = ({ children }: { children: ReactNode }) => (
  <Text accessibilityRole="header" maxFontSizeMultiplier={1.3} style={floor.section}>
    {children}
  </Text>
);

export const DimText = ({ children }: { children: ReactNode }) => <Text style={floor.dim}>{children}</Text>;

/**
 * `slam` goes straight on to the gavel, which swings when the number changes.
 */
export function WaitCard({ slam, title, sub }: { slam: number; title: string; sub?: string }) {
  return (
    <View style={[floor.card, styles.wait]}>
      <Gavel slam={slam} size={70} />
      <Text {...fitLines(2, 0.7)} style={[floor.title, styles.centred]}>
        {title}
      </Text>
      {!!sub && (
        <Text numberOfLines={1} style={floor.dim}>
          {sub}
        </Text>
      )}
    </View>
  );
}

/** The newest bid stands in front. */
export function BidHistory({ lines }: { lines: readonly { key: string; text: string }[] }) {
  // An empty list takes no room at all. Otherwise the first line gets the arrow and the white, so
  // `lines` must come newest first.
  if (!lines.length) return null;
  return (
    <View style={styles.history}>
      {lines.map(({ key, text }, i) => (
        <Text key={key} numberOfLines={1} maxFontSizeMultiplier={1.3} style={[floor.dim, i === 0 && styles.newest]}>
          {i === 0 ? '▲ ' : '   '}
          {text}
        </Text>
      ))}
    </View>
  );
}

interface OwnRowProps {
  thumb: ReactNode;
  title: string;
  price: string;
  /** Its place, for rows that pop in one after another. */
  index?: number;
}

export function OwnRow({ thumb, title, price, index }: OwnRowProps) {
  const row = (
    <View style={styles.row}>
      {thumb}
      <Text numberOfLines={1} style={[floor.strong, styles.name]}>
        {title}
      </Text>
      <Text style={floor.price}>{price}</Text>
    </View>
  );
  // The place is capped, so a row with index 9 gets the same place as one with 4. Without an index
  // the row doesn't pop in.
  return index === undefined ? row : <PopIn index={Math.min(4, index)}>{row}</PopIn>;
}

const styles = StyleSheet.create({
  wait: { alignItems: 'center', gap: 8, paddingVertical: 24 },
  centred: { textAlign: 'center' },
  history: { gap: 1, paddingHorizontal: 12 },
  newest: { color: '#FFFFFF' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 },
  name: { flex: 1, minWidth: 0 },
});
