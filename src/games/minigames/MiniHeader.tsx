/*
 * Draws the bar at the top of a mini game: a close button, a title with a smaller line below it,
 * and a pill on the right. The pill shows the seconds left unless the caller brings its own clock
 * or asks for none. The countdown is a component of its own, so the clock is read there and not in
 * the bar, and is not read at all when the pill is replaced.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { ReactNode } from 'react';
import Animated from 'react-native-reanimated';
import { Icon } from '@/art/Icon';
import { unitFor } from '@/core/play/pointsText';
import { useSquashPop } from '@/motion/feedback/useSquashPop';
import { dense, fitOne } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';
import { useMiniClock } from './miniClock';

interface MiniHeaderBarProps {
  label: string;
  sub: string;
  /**
   * Called by the close button, which a screen reader announces as 'Pause or quit'; the bar itself
   * ends nothing.
   */
  onClose: () => void;
  /** In place of the seconds left; false shows neither. */
  clock?: ReactNode;
}

/**
 * In seconds, and inclusive: at 11 the pill is still yellow, at 10 it turns red.
 */
const HURRY = 10;

/** The frame's own head: the way out, what this is, how long it lasts. */
export function MiniHeader({ label, sub, onClose, clock }: MiniHeaderBarProps) {
  // `clock` is compared with undefined because false has its own meaning: undefined draws the
  // seconds, false or null draws nothing, and a node goes into the pill.
  return (
    <View style={styles.head}>
      <Pressable accessibilityRole="button" accessibilityLabel="Pause or quit" onPress={onClose} style={styles.close}>
        <Icon name="close" size={24} color={C.white} weight="bold" />
      </Pressable>
      <View style={styles.words}>
        <Text {...fitOne()} role="heading" style={styles.title}>
          {label}
        </Text>
        <Text {...fitOne()} style={styles.sub}>
          {sub}
        </Text>
      </View>
      {clock === undefined ? <SecondsLeft /> : clock && <View style={styles.pill}>{clock}</View>}
    </View>
  );
}

/**
 * The clock supplies both the number and the pulse, and the pulse drives the pop.
 */
function SecondsLeft() {
  const { seconds, pulse } = useMiniClock();
  const popping = useSquashPop(pulse, 1.25);
  const hurry = seconds <= HURRY;
  // `accessible` makes the pill one element, so a screen reader hears the number with its unit and
  // not an icon and a bare digit.
  return (
    <Animated.View accessible accessibilityLabel={`${seconds} ${unitFor(seconds, 'seconds')} left`} style={[styles.pill, hurry && styles.hurry, popping]}>
      <Icon name="clock" size={16} color={hurry ? C.white : C.yellow} weight="bold" />
      <Text {...dense} style={[styles.seconds, hurry && styles.hurried]}>
        {seconds}
      </Text>
    </Animated.View>
  );
}

/**
 * The words may shrink to nothing (`minWidth` 0), so a long title can't push the pill out of the
 * row. Tabular figures are equally wide, which keeps the pill steady while the seconds change.
 */
const styles = StyleSheet.create({
  head: { height: 48, flexDirection: 'row', alignItems: 'center', gap: 4, paddingHorizontal: 4, paddingRight: 12, zIndex: 5 },
  close: { width: 44, height: 48, alignItems: 'center', justifyContent: 'center' },
  words: { flex: 1, minWidth: 0 },
  title: { fontFamily: F.display, fontSize: 20, lineHeight: 24, letterSpacing: -0.4, color: C.white },
  sub: { fontFamily: F.heavy, fontSize: 11.5, lineHeight: 15, color: 'rgba(255,255,255,0.72)' },
  pill: {
    minWidth: 66,
    height: 34,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 5,
    paddingHorizontal: 11,
    borderRadius: 17,
    borderWidth: 1.5,
    borderColor: 'rgba(255,194,26,0.6)',
    backgroundColor: 'rgba(8,18,22,0.82)',
  },
  hurry: { borderColor: C.red, backgroundColor: C.redDark },
  seconds: { fontFamily: F.display, fontSize: 18, color: C.yellow, fontVariant: ['tabular-nums'] },
  hurried: { color: C.white },
});
