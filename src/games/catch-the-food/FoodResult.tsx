/*
 * Sums up a finished run in one strip: the foods caught with their counts on the left, the
 * distance and the next title on the right. It works from the score and the labelled stats alone,
 * and finds the distance by the label FoodRound gave it.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { fitLines, fitOne } from '@/ui/fitText';
import { C, F, radius } from '@/ui/tokens';
import { CATCH_FOOD_TIERS, catchFoodTier } from '../minigames/catchFoodTier';
import type { MiniStat } from '../minigames/miniRound';
import { FOOD_NAMES } from './foodKinds';
import { FoodIcon } from './foodPictures';
import { DISTANCE, foodStats } from './foodStats';
import { GOLD_TICKET, TICKET } from './foodWorld';

/** What was eaten, how far it went, and the next title. */
export const FoodResult = memo(function FoodResult({ score, stats }: { score: number; stats: readonly MiniStat[] }) {
  // The kind is a food's place in counts, so it is noted before the filter: counts of 0, 3, 2
  // leave kinds 1 and 2, not 0 and 1. Both sorts of ticket are left out, as this row is for food.
  const eaten = foodStats(stats)
    .counts.map((count, kind) => ({ count, kind }))
    .filter(({ count, kind }) => count > 0 && kind !== TICKET && kind !== GOLD_TICKET);
  // Already worded with its unit, such as "120 m". Without that stat the part is dropped from the
  // line.
  const ran = stats.find(({ label }) => label === DISTANCE)?.value;
  // Above the last tier there is no entry, and the line then names no next title.
  const next = CATCH_FOOD_TIERS[catchFoodTier(score).index + 1];
  // Spoken in place of the icons, which say nothing to a screen reader by themselves.
  const spoken = eaten.map(({ count, kind }) => `${count} ${FOOD_NAMES[kind]}`).join(', ') || 'nothing yet';
  return (
    <View style={styles.strip}>
      <View accessible accessibilityLabel={`Caught: ${spoken}`} style={styles.eaten}>
        {eaten.length === 0 && (
          <Text {...fitOne()} style={styles.nothing}>
            Nothing caught yet
          </Text>
        )}
        {eaten.map(({ count, kind }) => (
          <View key={kind} style={styles.food}>
            <FoodIcon kind={kind} size={20} />
            <Text {...fitOne(0.7)} style={styles.count}>
              {count}
            </Text>
          </View>
        ))}
      </View>
      <Text {...fitLines(3, 0.7)} style={styles.next}>
        {[ran && `Ran ${ran}`, next && `Next: ${next.title} at ${next.min}`].filter(Boolean).join(' · ')}
      </Text>
    </View>
  );
});

const styles = StyleSheet.create({
  strip: { alignSelf: 'stretch', minHeight: 40, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 8, paddingVertical: 4, borderRadius: radius.lg, backgroundColor: 'rgba(255,255,255,0.06)' },
  eaten: { flex: 1.3, flexDirection: 'row', flexWrap: 'wrap', gap: 4 },
  food: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  count: { fontFamily: F.display, fontSize: 13, color: C.white },
  nothing: { fontFamily: F.bold, fontSize: 13, color: 'rgba(255,255,255,0.8)' },
  next: { flex: 1, textAlign: 'right', fontFamily: F.bold, fontSize: 11.5, lineHeight: 15, color: 'rgba(255,255,255,0.8)' },
}); // prettier-ignore
