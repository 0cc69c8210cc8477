/*
 * Shows one team's score and animates its changes. The score comes in as a prop, and an effect
 * compares it with the last one seen: a difference makes the figure jump, and a gain also sends up
 * a flying "+n". The figure's scale lives in a shared value, while the flying text is driven by
 * React state.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSequence, withSpring, withTiming } from 'react-native-reanimated';
import { Emoji } from '@/art/Emoji';
import { unitFor } from '@/core/play/pointsText';
import { FlyText } from '@/motion/feedback/FlyText';
import { useCalm } from '@/ui/calm';
import { fitOne } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';

interface ScoreCellProps {
  value: number;
  label: string;
  emoji: string;
  color: string;
  /** It's their turn. */
  active: boolean;
  /** Four cells side by side leave the name its whole line. */
  narrow?: boolean;
}

/** A team's points, which jump when they change. */
export function ScoreCell({ value, label, emoji, color, active, narrow = false }: ScoreCellProps) {
  const calm = useCalm();
  const scale = useSharedValue(1);
  // Starts at the first value, so a cell that mounts with points already scored does not animate
  // them. It is a ref because changing it must not cause a render.
  const before = useRef(value);
  // times counts the gains and is the trigger for the flying text. Two gains of 1 in a row have
  // the same by, and only the counter tells them apart.
  const [rise, setRise] = useState({ times: 0, by: 0 });

  useEffect(() => {
    const by = value - before.current;
    before.current = value;
    // The effect also runs when calm changes; without this return that would replay the jump.
    if (by === 0) return;
    if (!calm) scale.set(withSequence(withTiming(1.35, { duration: 100 }), withSpring(1, { damping: 11, mass: 1, stiffness: 320 })));
    // From 3 to 5 by is 2 and "+2" flies up. From 5 to 4 by is −1, so the figure jumps but no text
    // flies.
    if (by > 0) setRise(({ times }) => ({ times: times + 1, by }));
  }, [value, calm, scale]);
  const bumping = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));

  return (
    <View
      accessible
      accessibilityLabel={`Team ${label}: ${value} ${unitFor(value, 'points')}${active ? ', playing now' : ''}`}
      style={[styles.cell, active && { backgroundColor: color, borderColor: C.white }]}
    >
      <View style={styles.who}>
        {!narrow && <Emoji e={emoji} size={15} />}
        <Text {...fitOne(0.7)} style={[styles.name, active && styles.onColor]}>
          {label}
        </Text>
      </View>
      <Animated.Text allowFontScaling={false} style={[styles.points, active && styles.onColor, bumping]}>{value}</Animated.Text>
      {narrow && <Emoji e={emoji} size={18} style={styles.corner} />}
      <FlyText trigger={rise.times} text={`+${rise.by}`} size={22} rise={40} />
    </View>
  );
}

const styles = StyleSheet.create({
  cell: { flex: 1, minWidth: 0, height: 54, paddingHorizontal: 8, paddingTop: 4, borderWidth: 2.5, borderColor: 'transparent', borderRadius: 14, backgroundColor: 'rgba(255,255,255,0.1)' },
  who: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: { flexShrink: 1, fontFamily: F.heavy, fontSize: 11, lineHeight: 15, color: C.white },
  points: { alignSelf: 'flex-start', fontFamily: F.display, fontSize: 23, lineHeight: 27, fontVariant: ['tabular-nums'], color: C.white },
  corner: { position: 'absolute', right: 5, bottom: 5 },
  onColor: { color: C.ink },
});
