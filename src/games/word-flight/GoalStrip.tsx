/*
 * Sums the flight up in a strip that opens the found words when pressed. The first row has a title
 * and a dot for each word of the goal; the second has the star, the counts by word length and the
 * number found. The phase decides which goal is shown: the words that end a fall or the words that
 * lead to the next tier.
 */
import { memo, useMemo } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { dense, fitOne } from '@/ui/fitText';
import { C, F, radius } from '@/ui/tokens';
import { bonusWords, FALL_WORDS, type FlightState, lengthCounts, MAX_TIER, tierGoal } from './flightRules';

const GOLD = '#FFD54A';
const GREEN = '#7CFFB2';
const RED = '#FF5A5A';

/** How far it is to the next tier, and what the rack still hides. */
export const GoalStrip = memo(function GoalStrip({ flight, onOpenFound }: { flight: FlightState; onOpenFound: () => void }) {
  const { tiles, used, phase, tier, fallWords } = flight;
  const falling = phase === 'falling';
  // A fall swaps goal and count together: with one fall word, one of the FALL_WORDS dots is lit,
  // however many words used holds.
  const goal = falling ? FALL_WORDS : tierGoal(tier);
  const done = falling ? fallWords : used.length;
  // The fall is tested first, so at the top tier too the title asks for the words that end it.
  const title = falling ? `FIND ${FALL_WORDS} WORDS TO REIGNITE` : tier >= MAX_TIER ? 'TOP TIER · FARM POINTS' : `FIND ${goal} WORDS TO CLIMB`;
  // Both memos compare by identity, so tiles and used have to be replaced when they change, not
  // altered in place. In return, a new flight with the same two costs no recount.
  const counts = useMemo(() => lengthCounts({ tiles, used }), [tiles, used]);
  // One bonus word is enough to light the star, even if the rack holds more.
  const whole = useMemo(() => bonusWords({ tiles }).some((word) => used.includes(word)), [tiles, used]);
  return (
    <Pressable
      role="button"
      aria-label={`${title}. ${done} of ${goal}. ${used.length} found on this rack. Tap to see found words.`}
      onPress={onOpenFound}
      style={[styles.strip, falling && { borderColor: RED }]}
    >
      <View style={styles.row}>
        <Text {...fitOne(0.7)} style={[styles.title, falling && { color: '#FFB0B0' }]}>
          {title}
        </Text>
        {Array.from({ length: goal }, (_, i) => (
          <View key={i} style={[styles.dot, i < done && { borderColor: 'transparent', backgroundColor: falling ? GREEN : GOLD }]} />
        ))}
      </View>
      <View style={styles.row}>
        <Text allowFontScaling={false} style={[styles.chip, whole && { color: C.ink, backgroundColor: GOLD }]}>
          ★ 7
        </Text>
        {counts.map(({ len, found, total }) => (
          <Text key={len} allowFontScaling={false} style={[styles.chip, found === total && { color: C.ink, backgroundColor: GREEN }]}>
            {len}·{found}/{total}
          </Text>
        ))}
        <Text {...dense} numberOfLines={1} style={styles.found}>
          FOUND {used.length} ›
        </Text>
      </View>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  strip: { gap: 5, marginHorizontal: 12, paddingVertical: 7, paddingHorizontal: 10, borderRadius: radius.md, borderWidth: 1.5, borderColor: 'rgba(255,255,255,0.22)', backgroundColor: 'rgba(8,16,33,0.62)' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  title: { flex: 1, fontFamily: F.black, fontSize: 12.5, lineHeight: 17, letterSpacing: 0.4, color: C.white },
  dot: { width: 11, height: 11, borderRadius: 6, borderWidth: 1.5, borderColor: 'rgba(255,255,255,0.6)' },
  chip: { overflow: 'hidden', paddingHorizontal: 5, paddingVertical: 1, borderRadius: 7, fontFamily: F.heavy, fontSize: 10.5, lineHeight: 14, color: C.white, backgroundColor: 'rgba(255,255,255,0.14)' },
  found: { flex: 1, fontFamily: F.black, fontSize: 11, lineHeight: 15, textAlign: 'right', color: GOLD },
});
