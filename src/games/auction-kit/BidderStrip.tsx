/*
 * Lays the bidders out in a row that scrolls sideways, each with a paddle, name, purse and count.
 * Colours follow the position in the list, not the bidder, so the list must keep its order for a
 * bidder to keep a colour. The texts arrive already formatted.
 */
import { memo } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { F } from '@/ui/tokens';
import { AUCTION, PADDLE_COLORS } from './auctionLook';
import { Paddle } from './Paddle';

export interface Bidder {
  id: string;
  photo?: string | null;
  up: boolean;
  bump: number;
  dim: boolean;
  name: string;
  purse: string;
  count: string;
}

/**
 * Spreading each bidder into plain props lets the memo on Column skip those who did not change,
 * even when the list is a new array.
 */
export const BidderStrip = memo(function BidderStrip({ bidders }: { bidders: readonly Bidder[] }) {
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
      {bidders.map((bidder, i) => (
        <Column key={bidder.id} {...bidder} color={PADDLE_COLORS[i % PADDLE_COLORS.length]!} />
      ))}
    </ScrollView>
  );
});

/**
 * Read out as one item. Leading takes precedence over having passed, so the label never gives
 * both. Declared below its user, which works because it is first needed at render.
 */
const Column = memo(function Column({ id, photo, up, bump, dim, name, purse, count, color }: Bidder & { color: string }) {
  return (
    <View accessible accessibilityLabel={`${name}, ${purse} left, ${count}${up ? ', leads' : dim ? ', passed' : ''}`} style={styles.column}>
      <Paddle id={id} photo={photo} up={up} bump={bump} color={color} dim={dim} />
      <Text numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.name}>
        {name}
      </Text>
      <Text numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.purse}>
        {purse}
      </Text>
      <Text numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.count}>
        {count}
      </Text>
    </View>
  );
});

const styles = StyleSheet.create({
  strip: { gap: 12, paddingTop: 16 },
  column: { width: 70, alignItems: 'center' },
  name: { fontFamily: F.heavy, fontSize: 12.5, lineHeight: 17, color: '#FFFFFF' },
  purse: { fontFamily: F.black, fontSize: 12.5, lineHeight: 16, color: AUCTION.gold },
  count: { fontFamily: F.bold, fontSize: 12, lineHeight: 16, color: AUCTION.dim },
});
