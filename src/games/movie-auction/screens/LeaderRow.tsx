/*
 * Draws one line of a ranking: place, name with details, and score. With onPress the head becomes
 * a button with an arrow that tells whether the row is open; without it the same content is plain.
 * The row keeps no state, so the parent decides through expanded whether the children show.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { floor } from '@/games/auction-kit/auctionLook';
import { dense } from '@/ui/fitText';
import { F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { MA } from './maLook';

interface LeaderRowProps {
  /**
   * Position in the list, used only to time the entrance. It is separate from rank, so rows that
   * share a rank still come in one after another.
   */
  index: number;
  rank: number;
  name: string;
  meta: string;
  score: string;
  onPress?: () => void;
  /**
   * Shows the children even when there is no onPress, so a row can be fixed open.
   */
  expanded?: boolean;
  children?: ReactNode;
}

export function LeaderRow({ index, rank, name, meta, score, onPress, expanded = false, children }: LeaderRowProps) {
  // Built once and placed in either head, so the pressable and the plain row cannot drift apart.
  const line = (
    <>
      <Text {...dense} style={styles.rank}>
        {rank}
      </Text>
      <View style={styles.words}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <Text numberOfLines={2} style={floor.dim}>
          {meta}
        </Text>
      </View>
      <Text {...dense} style={styles.score}>
        {score}
        {onPress && (expanded ? ' ▴' : ' ▾')}
      </Text>
    </>
  );
  // Rows enter 30 ms apart after a first wait of 200 ms: index 0 starts at 200 and index 3 at 290.
  return (
    <Animated.View entering={FadeIn.duration(220).delay(200 + 30 * index)} style={styles.leader}>
      {onPress ? (
        <PressScale role="button" aria-expanded={expanded} aria-label={`${rank}. ${name}, ${score}. ${meta}`} onPress={onPress} style={styles.head}>
          {line}
        </PressScale>
      ) : (
        <View style={styles.head}>{line}</View>
      )}
      {expanded && children}
    </Animated.View>
  );
}

/**
 * The words take the space that rank and score leave; minWidth 0 lets a long name shrink and be
 * cut instead of pushing the score out.
 */
const styles = StyleSheet.create({
  words: { flex: 1, minWidth: 0 },
  name: { fontFamily: F.heavy, fontSize: 16, lineHeight: 21, color: '#FFFFFF' },
  leader: { borderRadius: radius.md, backgroundColor: MA.card },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 56, paddingHorizontal: 12, paddingVertical: 6 },
  rank: { width: 22, fontFamily: F.display, fontSize: 20, color: MA.gold },
  score: { fontFamily: F.black, fontSize: 15, color: '#FFFFFF' },
});
