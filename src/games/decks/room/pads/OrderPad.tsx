/*
 * Lets a player tap options into an order and hands that order over as indexes into options. Each
 * tap adds an index to placed, which is kept under cardKey; once nothing is left to place, the
 * order goes out through the lock button or, failing that, through useLastMoment at until. As soon
 * as mine is set or the card is revealed, the pad turns into a read-only list, which marks each
 * row right or wrong when both orders are known.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { FadeInDown, LinearTransition } from 'react-native-reanimated';
import { useLastMoment } from '@/games/rooms/stage/useLastMoment';
import { juice } from '@/motion/juice';
import { Button3D } from '@/ui/Button3D';
import { useCalm } from '@/ui/calm';
import { dense } from '@/ui/fitText';
import { C, F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { useKeyedState } from '@/ui/useKeyedState';
import { RIGHT, WRONG } from './padLook';

interface OrderPadProps {
  /**
   * mine, order and onSubmit speak of positions in this list, not of its words. The words serve as
   * React keys, so they must differ from each other.
   */
  options: readonly string[];
  /** The own order, once it is locked. */
  mine: readonly number[] | null;
  /** The right one, once it is out. */
  order: readonly number[] | null;
  revealed: boolean;
  /**
   * Blocks the rows, both buttons and the hand-over at the last moment.
   */
  disabled: boolean;
  cardKey: string;
  /** When an order counts as it is, in the phone's time. */
  until: number;
  onSubmit: (order: number[]) => void;
}

const moving = LinearTransition.duration(180);

/** Things to be tapped into their order. */
export const OrderPad = memo(function OrderPad({ options, mine, order, revealed, disabled, cardKey, until, onSubmit }: OrderPadProps) {
  const calm = useCalm();
  const [placed, setPlaced] = useKeyedState<readonly number[]>(cardKey, []);
  const left = options.length - placed.length;
  // Only a full order goes out here. With two of three placed, left is 1 and nothing is sent; with
  // mine set, the order is already locked and must not go out twice.
  useLastMoment(until, () => !mine && !revealed && !disabled && left === 0 && onSubmit([...placed]));
  if (mine || revealed) {
    // Once revealed, the right order comes first; without one, the player's own stands in, and
    // with neither the list is empty.
    const shown = (revealed && order) || mine || [];
    const judged = revealed && !!order && !!mine;
    return (
      <View style={styles.list}>
        {judged && (
          <Text {...dense} style={styles.head}>
            Right order · your slot in brackets
          </Text>
        )}
        {shown.map((item, i) => {
          // The slot where the player had put this item. With order [1, 0, 2] and mine [0, 1, 2],
          // the first row is item 1 and own is 1 instead of 0, so the row is coloured wrong and
          // shows (2).
          const own = judged ? mine.indexOf(item) : i;
          const color = judged ? (own === i ? RIGHT.face : WRONG.face) : undefined;
          return (
            <Animated.View key={item} entering={calm ? undefined : FadeInDown.delay(50 * i)} style={[styles.row, color !== undefined && { backgroundColor: color }]}>
              <Text {...dense} style={styles.number}>
                {i + 1}
              </Text>
              <Text {...dense} numberOfLines={2} style={styles.text}>
                {options[item]}
              </Text>
              {judged && (
                <Text {...dense} style={styles.number}>
                  {own === i ? '✓' : `(${own + 1})`}
                </Text>
              )}
            </Animated.View>
          );
        })}
      </View>
    );
  }
  return (
    <View style={styles.list}>
      <Text {...dense} style={styles.head}>
        Tap in order, first to last
      </Text>
      {options.map((option, index) => {
        // indexOf gives -1 for an option not yet tapped, so 0 means unplaced. With placed [2, 0],
        // option 0 gets 2 and option 1 gets 0.
        const place = placed.indexOf(index) + 1;
        return (
          <Animated.View key={option} layout={calm ? undefined : moving}>
            <PressScale
              feedback="none"
              disabled={disabled || place > 0}
              accessibilityLabel={place ? `${option}, placed number ${place}` : `${option}, tap to place number ${placed.length + 1}`}
              onPress={() => {
                juice.select();
                // A tapped row is disabled from then on, so no index gets in twice. Undo cuts the
                // last one off and frees its row.
                setPlaced([...placed, index]);
              }}
              style={[styles.row, place > 0 && styles.placed]}
            >
              <Text {...dense} style={[styles.ring, place > 0 && styles.ringOn]}>
                {place || ''}
              </Text>
              <Text {...dense} numberOfLines={2} style={styles.text}>
                {option}
              </Text>
            </PressScale>
          </Animated.View>
        );
      })}
      <View style={styles.dock}>
        <Button3D tone="ghost" label="Undo" accessibilityLabel="Undo last pick" disabled={disabled || !placed.length} onPress={() => setPlaced(placed.slice(0, -1))} style={styles.undo} />
        <Button3D label={left ? `${left} to go` : 'Lock it in 🔒'} disabled={disabled || left > 0} onPress={() => onSubmit([...placed])} style={styles.lock} />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  list: { gap: 7 },
  head: { fontFamily: F.heavy, fontSize: 13.5, textAlign: 'center', color: 'rgba(255,255,255,0.82)' },
  row: { minHeight: 46, flexDirection: 'row', alignItems: 'center', gap: 11, paddingHorizontal: 12, paddingVertical: 6, borderRadius: radius.md, backgroundColor: '#24343C' },
  placed: { backgroundColor: '#3B3268' },
  number: { minWidth: 20, fontFamily: F.black, fontSize: 15, textAlign: 'center', color: C.white },
  ring: { width: 28, height: 28, overflow: 'hidden', borderRadius: 14, borderWidth: 2, borderColor: 'rgba(255,255,255,0.6)', fontFamily: F.black, fontSize: 15, lineHeight: 24, textAlign: 'center', color: C.ink },
  ringOn: { borderColor: C.yellow, backgroundColor: C.yellow },
  text: { flex: 1, fontFamily: F.heavy, fontSize: 15, lineHeight: 19, color: C.white },
  dock: { flexDirection: 'row', gap: 10, marginTop: 3 },
  undo: { width: 104 },
  lock: { flex: 1 },
});
