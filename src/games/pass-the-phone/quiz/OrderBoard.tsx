/*
 * Lets a player tap scrambled items into numbered slots and judges the order once the last slot is
 * filled. The board keeps only the tapped items; the verdict goes out through `onDone` and comes
 * back as `outcome`. That prop then closes the board: the pool disappears and the slots show the
 * right order.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { ZoomIn } from 'react-native-reanimated';
import { juice } from '@/motion/juice';
import { useShake } from '@/motion/useShake';
import { dense } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { C, F } from '@/ui/tokens';
import type { GameCard } from '../../catalogue/spec/GameSpec';
import { scrambleItems } from '../../catalogue/spec/quizAids';
import type { CardOutcome } from './CardOutcome';

interface OrderBoardProps {
  card: GameCard;
  /**
   * Passed to the scrambling together with the items.
   */
  seedKey: string;
  /**
   * Null while the card is being played.
   */
  outcome: CardOutcome | null;
  /**
   * Called when the last slot is filled, with whether the whole order was right.
   */
  onDone: (ok: boolean) => void;
  accent: string;
}

/** Things to be tapped into their order. */
export function OrderBoard({ card, seedKey, outcome, onDone, accent }: OrderBoardProps) {
  const { items = [] } = card;
  // The initializer runs once per mount, so the chips don't move when the board renders again. For
  // another card the board has to be mounted anew, or it would keep the old pool.
  const [pool] = useState(() => scrambleItems(items, seedKey));
  const [placed, setPlaced] = useState<readonly string[]>([]);
  const { style: shaking, shake } = useShake();

  const place = (item: string) => {
    // State set below isn't visible until the next render, so the check works on this local list.
    const now = [...placed, item];
    juice.select();
    setPlaced(now);
    // Nothing is judged before the last item. With A, B, C and the taps A, C, B, the first two
    // just fill slots; the third completes the list, place 1 holds C instead of B, and the board
    // shakes and reports false.
    if (now.length < items.length) return;
    const ok = now.every((each, i) => each === items[i]);
    if (!ok) shake(8);
    onDone(ok);
  };
  // Once there is an outcome the true order replaces the player's, also after a wrong answer or
  // when time ran out with slots still empty.
  const shown = outcome ? items : placed;
  // The accent marks filled slots during play; afterwards green or orange shows the verdict on all
  // of them.
  const edge = outcome ? (outcome.ok ? C.greenDark : C.orange) : accent;
  return (
    <Animated.View style={[styles.board, shaking]}>
      {items.map((_, i) => (
        <View key={i} style={[styles.slot, shown[i] === undefined ? styles.empty : { borderColor: edge }]}>
          <Text {...dense} style={styles.number}>
            {i + 1}
          </Text>
          {shown[i] === undefined ? (
            <Text {...dense} style={styles.hint}>
              tap below
            </Text>
          ) : (
            <Animated.Text key={shown[i]} entering={ZoomIn.duration(160)} numberOfLines={2} maxFontSizeMultiplier={1.2} style={styles.item}>
              {shown[i]}
            </Animated.Text>
          )}
        </View>
      ))}
      {!outcome && (
        <View style={styles.pool}>
          {pool.map((item) => {
            // Items are told apart by their text, here and in the `key`, so the texts on one card
            // must differ. Two equal ones would both go grey after one tap.
            const used = placed.includes(item);
            // A used chip is dimmed and disabled but stays in place, so the others don't shift
            // under the finger. Undo takes back the last item and thereby frees its chip.
            return (
              <PressScale key={item} feedback="none" accessibilityLabel={`Place ${item}`} disabled={used} onPress={() => place(item)} style={[styles.chip, { backgroundColor: accent }, used && styles.used]}>
                <Text {...dense} style={styles.chipText}>
                  {item}
                </Text>
              </PressScale>
            );
          })}
          {placed.length > 0 && (
            <PressScale feedback="tick" accessibilityLabel="Undo last" onPress={() => setPlaced(placed.slice(0, -1))} style={styles.chip}>
              <Text {...dense} style={styles.chipText}>
                ↩ Undo
              </Text>
            </PressScale>
          )}
        </View>
      )}
    </Animated.View>
  );
}

/**
 * `empty` and `used` are laid over `slot` and `chip`, so they hold only what differs. Chips are at
 * least 44 high to stay easy to tap.
 */
const styles = StyleSheet.create({
  board: { gap: 6 },
  slot: { minHeight: 38, flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 11, borderRadius: 12, borderWidth: 2, backgroundColor: C.white },
  empty: { borderStyle: 'dashed', borderColor: C.hare, backgroundColor: 'transparent' },
  number: { width: 16, fontFamily: F.black, fontSize: 14, textAlign: 'center', color: C.muted },
  hint: { fontFamily: F.semi, fontSize: 13.5, color: C.muted },
  item: { flex: 1, fontFamily: F.heavy, fontSize: 14.5, lineHeight: 18, color: C.ink },
  pool: { flexDirection: 'row', flexWrap: 'wrap', gap: 7, marginTop: 4 },
  chip: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 13, borderRadius: 14, backgroundColor: '#F2E3C4' },
  chipText: { fontFamily: F.heavy, fontSize: 14, color: C.ink },
  used: { opacity: 0.25 },
});
