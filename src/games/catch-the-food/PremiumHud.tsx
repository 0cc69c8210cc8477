/*
 * Shows score, combo, distance, tickets and three chosen foods as plain React views over the 3D
 * street. It keeps no state: everything comes from one state object, and memo skips the render
 * while that object is the same one. A change must therefore arrive as a new object. The canvas
 * still draws hearts and timers on the right, so this HUD keeps to the left.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { dense, fitOne } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { FoodIcon } from './foodPictures';
import { comboMult } from './foodRules';
import { BIRYANI, CHAI, FRIES } from './foodWorld';

export interface FoodHudState {
  score: number;
  combo: number;
  /** Whole metres. */
  distance: number;
  tickets: number;
  /** Before this round; 0 when there is none. */
  best: number;
  /** By the kind of food. */
  counts: readonly number[];
}

/**
 * Kind and spoken name, in the order shown. A kind with no entry in counts reads as 0.
 */
const SHOWN = [
  [BIRYANI, 'Biryani'],
  [CHAI, 'Chai'],
  [FRIES, 'Fries'],
] as const;

/** What a player has, over the 3D street. It takes no touches. */
export const PremiumHud = memo(function PremiumHud({ state }: { state: FoodHudState }) {
  const { score, combo, distance, tickets, best, counts } = state;
  const times = comboMult(combo);
  // A best of 0 means there is none to beat, so a first round is never called a new best. An equal
  // score doesn't count either: with a best of 100, 100 still shows the old best and 101 beats it.
  const beaten = best > 0 && score > best;
  // The combo pill appears from 2 on. It shows the bare count while the multiplier is 1 and the
  // multiplier after that, and turns red from 3.
  return (
    <View style={styles.hud}>
      <View style={styles.row}>
        <View accessible accessibilityLabel={`${score} points`} style={[styles.pill, styles.score]}>
          <Icon name="coin" size={22} color={GOLD} weight="fill" />
          <Text {...fitOne(0.6)} style={styles.points}>
            {score}
          </Text>
        </View>
        {combo >= 2 && (
          <View accessible accessibilityLabel={`${combo} combo, multiplier ${times}`} style={[styles.pill, times >= 3 && styles.hot]}>
            <Icon name="star" size={18} color={GOLD} weight="fill" />
            <Text {...dense} style={styles.combo}>
              {times > 1 ? `×${times}` : combo}
            </Text>
          </View>
        )}
      </View>
      <View style={styles.row}>
        <View style={[styles.chip, beaten && styles.beaten]}>
          <Text {...dense} style={styles.small}>
            {distance} m{beaten ? '  NEW BEST!' : best > 0 ? `  best ${best} pts` : ''}
          </Text>
        </View>
        {tickets > 0 && (
          <View style={styles.chip}>
            <Icon name="ticket" size={13} color={GOLD} weight="fill" />
            <Text {...dense} style={styles.small}>
              {tickets}
            </Text>
          </View>
        )}
      </View>
      <View style={[styles.row, styles.foods]}>
        {SHOWN.map(([kind, name]) => (
          <View key={kind} accessible accessibilityLabel={`${name} ${counts[kind] ?? 0}`} style={styles.chip}>
            <FoodIcon kind={kind} size={18} />
            <Text {...dense} style={styles.small}>
              {counts[kind] ?? 0}
            </Text>
          </View>
        ))}
      </View>
    </View>
  );
});

const GOLD = '#F5C542';
const PAPER = '#FFF6DE';
const NIGHT = 'rgba(22,34,72,0.9)';
/**
 * The right inset of 112 clears the heart plate of drawHud, which reaches 12 + 92 = 104 in from
 * the edge with a shield. The place of the coin follows from these numbers, and food flies to it:
 * 64 + 2 + 12 + 11 = 89 across and 12 + 21 = 33 down. Move the pill, and COIN_X and COIN_Y in
 * drawGlass must follow.
 */
const styles = StyleSheet.create({
  hud: { position: 'absolute', top: 12, left: 64, right: 112, gap: 6, pointerEvents: 'none' },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
  foods: { flexWrap: 'nowrap' },
  pill: { flexDirection: 'row', alignItems: 'center', gap: 6, height: 42, paddingHorizontal: 12, borderRadius: 21, borderWidth: 2, borderColor: GOLD, backgroundColor: NIGHT },
  score: { flexShrink: 1, minWidth: 96 },
  points: { flexShrink: 1, fontFamily: F.black, fontSize: 21, fontVariant: ['tabular-nums'], color: PAPER },
  hot: { backgroundColor: 'rgba(200,52,40,0.92)' },
  combo: { fontFamily: F.black, fontSize: 18, color: GOLD },
  chip: { flexDirection: 'row', alignItems: 'center', gap: 4, height: 24, paddingHorizontal: 8, borderRadius: 12, borderWidth: 1, borderColor: 'rgba(245,197,66,0.6)', backgroundColor: NIGHT },
  beaten: { borderColor: GOLD, backgroundColor: 'rgba(255,150,0,0.95)' },
  small: { fontFamily: F.bold, fontSize: 11, fontVariant: ['tabular-nums'], color: PAPER },
}); // prettier-ignore
