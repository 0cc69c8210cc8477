/*
 * Shows one award as a card: a large emoji beside the award's label, who won it and a line of
 * detail. The card sits in PopIn, which receives the row's index, so a list of awards should pass
 * each row its position.
 */
import { StyleSheet, Text, View } from 'react-native';
import { PopIn } from '@/motion/PopIn';
import { dense } from '@/ui/fitText';
import { F, radius } from '@/ui/tokens';
import { AUCTION, floor } from './auctionLook';

interface AwardRowProps {
  index: number;
  emoji: string;
  label: string;
  name: string;
  detail: string;
}

export const AwardRow = ({ index, emoji, label, name, detail }: AwardRowProps) => (
  <PopIn index={index}>
    <View style={styles.row}>
      <Text allowFontScaling={false} style={styles.emoji}>
        {emoji}
      </Text>
      <View style={styles.words}>
        <Text {...dense} style={floor.kicker}>
          {label.toUpperCase()}
        </Text>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <Text numberOfLines={2} style={floor.dim}>
          {detail}
        </Text>
      </View>
    </View>
  </PopIn>
);

/**
 * The fixed emoji width lines up the text of stacked rows. The zero minimum width lets the text
 * column shrink, so a long name is cut short rather than widening the card.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 10, borderRadius: radius.md, backgroundColor: AUCTION.card },
  emoji: { width: 44, fontSize: 32, lineHeight: 42, textAlign: 'center' },
  words: { flex: 1, minWidth: 0 },
  name: { fontFamily: F.heavy, fontSize: 16, lineHeight: 21, color: '#FFFFFF' },
});
