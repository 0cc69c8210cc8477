/*
 * Draws the card of the lot that is up: its art beside a kicker, a title, some lines and a base
 * price, with a footer below. The outer wrapper plays the entrance, the glow inside it follows
 * `war`, and the card itself only lays out what it is handed.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { enter } from '@/games/rooms/entry/entrances';
import { PulseGlow } from '@/motion/PulseGlow';
import { dense, fitLines } from '@/ui/fitText';
import { radius } from '@/ui/tokens';
import { AUCTION, floor } from './auctionLook';

interface LotCardProps {
  /**
   * It is the React key of the whole card: a new value mounts a new card and plays the entrance
   * again, so it has to stay the same as long as the lot does.
   */
  lotKey: string | number;
  /** Many bids in a row. */
  war: boolean;
  art: ReactNode;
  kicker: string;
  title: string;
  /**
   * Empty entries are skipped, so a caller can put conditions right into the list. Each text is
   * also its own React key, so the texts of one card have to differ.
   */
  lines: readonly (string | false | null | undefined)[];
  base?: string;
  footer?: ReactNode;
  artTop?: boolean;
}

/** What is under the hammer. */
export function LotCard({ lotKey, war, art, kicker, title, lines, base, footer, artTop = false }: LotCardProps) {
  return (
    <Animated.View key={lotKey} entering={enter()}>
      <PulseGlow active={war} color={AUCTION.red} radius={26} spread={8}>
        <View style={[floor.card, styles.card, war && styles.war]}>
          <View style={[styles.row, artTop && styles.top]}>
            {art}
            <View style={styles.words}>
              <Text {...dense} style={floor.kicker}>
                {kicker}
              </Text>
              <Text {...fitLines(3, 0.65)} accessibilityRole="header" style={floor.title}>
                {title}
              </Text>
              {lines.map(
                (line) =>
                  !!line && (
                    <Text key={line} numberOfLines={2} {...dense} style={floor.line}>
                      {line}
                    </Text>
                  ),
              )}
              {!!base && (
                <Text {...dense} style={floor.price}>
                  {base}
                </Text>
              )}
            </View>
          </View>
          {footer}
        </View>
      </PulseGlow>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 8, borderRadius: radius.xl, borderWidth: 2 },
  war: { borderColor: AUCTION.red },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  top: { alignItems: 'flex-start' },
  words: { flex: 1, minWidth: 0, gap: 3 },
});
