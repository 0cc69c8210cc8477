/*
 * Lays a small dark label over the lower left corner of a picture, telling how many entries one
 * item brings and, once the giveaway has some, how many are in. It is memoised, so it draws again
 * when it is handed another giveaway object.
 */
import { memo } from 'react';
import { StyleSheet, Text } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { dense } from '@/ui/fitText';
import { C, F, radius } from '@/ui/tokens';
import { entriesWord, tileBadge } from '../drops/productDropRules';
import { type Giveaway, isRunning } from './giveaway';

/** On the picture of a product that brings entries. */
export const GiveawayBadge = memo(function GiveawayBadge({ g }: { g: Giveaway }) {
  // Nothing is mounted until the giveaway runs, so the fade plays when the badge first appears.
  if (!isRunning(g)) return null;
  const { entriesPerItem: n, prize, totalEntries } = g;
  return (
    <Animated.View
      accessible
      aria-label={`Drop item: includes ${n} ${entriesWord(n)} to win ${prize.title}. ${totalEntries} entries so far`}
      entering={FadeIn.duration(220)}
      style={styles.badge}
    >
      <Text {...dense} numberOfLines={1} style={styles.title}>
        {tileBadge(n)}
      </Text>
      {totalEntries > 0 && (
        <Text {...dense} numberOfLines={1} style={styles.count}>
          {totalEntries.toLocaleString('en-IN')} in
        </Text>
      )}
    </Animated.View>
  );
});

/**
 * The badge is placed absolutely, so it needs the picture's box as its parent. With pointerEvents
 * off, a tap goes through to what lies beneath.
 */
const styles = StyleSheet.create({
  badge: { position: 'absolute', left: 8, bottom: 8, maxWidth: '86%', paddingHorizontal: 9, paddingVertical: 4, borderRadius: radius.sm, backgroundColor: 'rgba(8,18,22,0.82)', pointerEvents: 'none' },
  title: { fontFamily: F.black, fontSize: 11.5, lineHeight: 15, color: '#FFC800' },
  count: { fontFamily: F.bold, fontSize: 10.5, lineHeight: 14, color: C.white },
});
